/*
 * Chooses between nothing, a plain amber bar and a banner with a button, all from the rejection
 * card in the last list response of the page's store. As an observer, it follows each new
 * response.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { AppConstants } from '@/core/AppConstants';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { CTABanner } from '@/ui/widgets/CTABanner';
import { useDatabase } from './DatabaseContext';

/** Says why the employer can't unlock these candidates, with a button that leads to the remedy if there is one. */
export const DatabaseNotice = observer(function DatabaseNotice() {
  // The empty object lets the destructuring work before the first response and for responses
  // without a card. The text is then undefined, and nothing is shown.
  const { text, button_text, show_app_cta, activity_open } =
    useDatabase().lastListResponse?.rejection_reason_card ?? {};
  if (!text) return null;
  // The button needs both the flag and a target. With the flag set but no target, the text still
  // appears, in the bar. Past this line the target is known to be a non-empty value.
  if (!show_app_cta || !activity_open) return <DatabaseWarningBar text={text} />;
  return (
    <CTABanner
      content={text}
      ctaText={button_text ?? ''}
      ctaPosition="right"
      ctaAction={activity_open}
      paymentSource={AppConstants.PAYMENT_FROM_VC_PAGE_BANNER}
      mainContainerStyle={styles.banner}
    />
  );
});

const AMBER = '#EFAD57';

const DatabaseWarningBar = ({ text }: { text: string }) => (
  <View style={[styles.banner, styles.bar]}>
    <MaterialCommunityIcons name="alert-circle-outline" size={20} color={AMBER} />
    <AppTextView style={styles.text}>{text}</AppTextView>
  </View>
);

const styles = StyleSheet.create({
  banner: { width: '90%', alignSelf: 'center', marginBottom: 15 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 8,
    borderWidth: 1,
    borderColor: AMBER,
    borderRadius: 4,
    backgroundColor: '#FCF1E1',
  },
  text: { fontSize: 12, color: Colors.greyNew },
});
