/*
 * Draws the head card of the company profile, with logo, name, description and a bar for the
 * profile's progress. What is shown or typed here lives in CompanyProfileStore, except the
 * progress, which comes from LoginModel. The store's editBasicProfile flag switches the names
 * between text and input fields and gives the card's button its meaning, either start editing or
 * save. While skeletonLoad is set, grey placeholders stand in for the whole content.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { LoginModel } from '@/core/session/LoginModel';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { CompanyProfileStore } from '@/stores/companyProfile/CompanyProfileStore';
import { Colors } from '@/ui/theme/Colors';
import { AppTextInput } from '@/ui/widgets/AppTextInput';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Skeleton } from '@/ui/widgets/Skeleton';
import { EditButton } from './EditButton';
import { LOGO_SIZE, LogoPicker } from './LogoPicker';

/**
 * Counted in characters: a text of 149 is shown whole, and from 150 on the toggle appears.
 */
const SHORT_DESCRIPTION = 150;

const Description = observer(function Description() {
  const store = useStore(CompanyProfileStore);
  // Despite its name, a true showMoreCompanyDetails means that the text is cut and "show more" is
  // on offer. The toggle therefore passes the opposite of the current value.
  const { companyDescription: text, showMoreCompanyDetails: isShortened } = store;
  if (text.length < SHORT_DESCRIPTION) return <AppTextView style={styles.description}>{text}</AppTextView>;
  return (
    <AppTextView style={styles.description}>
      {isShortened ? `${text.slice(0, SHORT_DESCRIPTION)}...` : text}
      <AppTextView style={styles.more} onPress={() => store.toggleShowMoreCompanyDetails(!isShortened)}>
        {isShortened ? 'show more' : '  show less'}
      </AppTextView>
    </AppTextView>
  );
});

/**
 * Typing goes straight into the store's companyName and companyDescription, so saving needs no
 * values from here. The setters are passed without their store and must work when called that way.
 */
const Names = observer(function Names() {
  const store = useStore(CompanyProfileStore);
  const { companyName, companyDescription, editBasicProfile } = store;
  const { add_comany_name, add_company_description } = AppStrings;
  // Both "+" lines open the same edit mode as the card's button, but without logging the click
  // event.
  const edit = () => store.setEditBasicProfile(true);
  if (editBasicProfile) {
    return (
      <>
        <AppTextInput
          width={200}
          placeholder={add_comany_name}
          value={companyName}
          onChangeText={store.setCompanyName}
        />
        <View style={styles.wide}>
          <AppTextInput
            maxLenght={10_000}
            placeholder={add_company_description}
            value={companyDescription}
            onChangeText={store.setCompanyDescription}
          />
        </View>
      </>
    );
  }
  // An empty name or description is replaced by a "+" line that can be tapped, each decided on its
  // own. Description is thus mounted only for a text that isn't empty.
  return (
    <>
      {companyName ? (
        <AppTextView accessibilityRole="header" style={styles.name}>
          {companyName}
        </AppTextView>
      ) : (
        <AppTextView style={styles.missing} onPress={edit}>
          + {add_comany_name}
        </AppTextView>
      )}
      {companyDescription ? (
        <Description />
      ) : (
        <AppTextView style={styles.missing} onPress={edit}>
          + {add_company_description}
        </AppTextView>
      )}
    </>
  );
});

const Completion = observer(function Completion() {
  // Without profileInfo, or with an undefined progress, this falls back to 0. A progress of 40
  // gives the text "40%" and a bar 40% wide; at 100 the text goes and the full bar stays.
  const { progress = 0 } = LoginModel.data.profileInfo ?? {};
  return (
    <>
      {progress !== 100 && (
        <AppTextView style={styles.completion}>
          {progress}% {AppStrings.profile_complete}
        </AppTextView>
      )}
      <View aria-hidden style={styles.track}>
        <View style={[styles.progress, { width: `${progress}%` }]} />
      </View>
    </>
  );
});

/**
 * The circle has the logo's size and the same negative margin, so it sits where the logo appears
 * after loading.
 */
const Placeholders = () => (
  <View accessibilityLabel={AppStrings.loading} accessibilityRole="progressbar" style={styles.placeholders}>
    <Skeleton width={LOGO_SIZE} height={LOGO_SIZE} radius={LOGO_SIZE / 2} />
    <Skeleton width="70%" height={25} />
    <Skeleton width="85%" height={25} />
  </View>
);

/** Logo, name and description of the company, and how complete its profile is. */
export const CompanyBasicDetails = observer(function CompanyBasicDetails() {
  const store = useStore(CompanyProfileStore);
  const { skeletonLoad, editBasicProfile } = store;
  // One handler serves both states of the button. Saving doesn't clear editBasicProfile here;
  // leaving edit mode is up to the store.
  const press = () => {
    if (editBasicProfile) return void store.saveBasicProfile();
    // Logged only when editing starts, as the branch for saving has returned before.
    AppAnalytics.logEvent(AnalyticsEvents.CLICK_ON_EDIT_PROFILE);
    store.setEditBasicProfile(true);
  };
  return (
    <View style={styles.card}>
      {skeletonLoad ? (
        <Placeholders />
      ) : (
        <>
          <View style={styles.logo}>
            <LogoPicker />
          </View>
          <View style={styles.edit}>
            <EditButton isEdited={editBasicProfile} about={AppStrings.company_details} onPress={press} />
          </View>
          <View style={styles.content}>
            <Names />
          </View>
          <Completion />
        </>
      )}
    </View>
  );
});

/** Height (px) of the part of the logo that sticks out above the card. */
const ABOVE = 25;

/**
 * The card's top margin is 12 + 25 = 37, and the logo moves up by 25, so its upper edge ends 12
 * below whatever precedes the card. Change these margins only through ABOVE, or logo and
 * placeholder drift apart.
 */
const styles = StyleSheet.create({
  card: {
    marginTop: 12 + ABOVE,
    marginHorizontal: 10,
    borderRadius: 6,
    backgroundColor: Colors.white,
    boxShadow: '0 1px 3px rgba(0, 0, 0, 0.2)',
  },
  placeholders: { alignItems: 'center', gap: 10, marginTop: -ABOVE, paddingBottom: 14 },
  logo: { marginTop: -ABOVE },
  edit: { position: 'absolute', top: 10, right: 10 },
  content: { alignItems: 'center', gap: 8, padding: 14, paddingTop: 8 },
  name: { fontSize: 18, fontWeight: 'bold', textAlign: 'center', color: Colors.primary },
  description: { fontSize: 14, textAlign: 'center' },
  more: { fontSize: 12, color: Colors.primary },
  wide: { alignSelf: 'stretch' },
  missing: { paddingVertical: 10, textAlign: 'center' },
  completion: { marginBottom: 6, fontSize: 12, textAlign: 'center' },
  track: {
    height: 5,
    borderBottomLeftRadius: 6,
    borderBottomRightRadius: 6,
    overflow: 'hidden',
    backgroundColor: Colors.light_grey_bg,
  },
  progress: { height: 5, backgroundColor: Colors.green },
});
