/*
 * Lets an employer add optional requirements to a job post, in sections that are opened with
 * chips. Which sections are open is kept in the shared `FormController`, while options, choices
 * and the order of the sections are in an `AdditionalInfoPage` made for this screen. Choices reach
 * the job post only when the update button calls `saveChoices`, and `updateAdditionalInfo` has to
 * come after that. Skipping, by button or back key, opens the next page without this copy. If the
 * options of all sections failed to load, only retrying and skipping remain.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import type { Id } from '@/api/endpoint';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { openNextPage, type NextPage } from '@/core/navigation/openNextPage';
import type { StackParams } from '@/core/navigation/routeParams';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { onBackKey } from '@/platform/backKey';
import { useStableCallback } from '@/platform/useStableCallback';
import type { SectionKey } from '@/stores/jobForm/AdditionalInfoConstants';
import { FormController } from '@/stores/jobForm/FormController';
import { getStringFromSelectionList, moveSelectedItemsToTop } from '@/stores/jobForm/optionLists';
import { BaseViewV2 } from '@/ui/frames/BaseViewV2';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { column } from '@/ui/theme/column';
import { useOnMount } from '@/ui/useOnMount';
import { AppTextInput } from '@/ui/widgets/AppTextInput';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';
import { Chips } from '@/ui/widgets/Chips';
import { PageScroll } from '@/ui/widgets/PageScroll';
import { Progress } from '@/ui/widgets/Progress';
import { topOf } from '../fields/FormPage';
import { ChipGroupWithIcon } from '../skills/ChipGroupWithIcon';
import { AdditionalInfoPage } from './AdditionalInfoPage';
import { AgeInputs } from './AgeInputs';
import { DetailSection, type SectionTexts } from './DetailSection';
import { SideSelectionBottomSheet } from './SideSelectionBottomSheet';

interface AdditionalInfoRouteParams {
  showBack?: boolean;
  jobId?: Id;
  /**
   * Where the employer goes after skipping or updating. Without it, a page with a null `className`
   * is passed on instead.
   */
  navigateTo?: NextPage;
  /**
   * Goes into the analytics attributes, where a missing value also counts as `new_user: false`.
   */
  fromCreateUser?: boolean;
  fromBottomBar?: boolean;
  fromEdit?: boolean;
}

/**
 * Merges this route into the app's shared parameter types, so that `useRoute` below knows its
 * params. The `undefined` allows opening the page with none, which is why they are read with
 * `params?.`.
 */
declare module '@/core/navigation/routeParams' {
  interface RouteParameters {
    AdditionalInfo: AdditionalInfoRouteParams | undefined;
  }
}

const events = FeatureAnalyticsEvents.additonal_info_page;

/**
 * The `Record` type makes the compiler demand texts for a newly added section key. The help is
 * optional, and the industry section has none.
 */
const texts: Record<SectionKey, SectionTexts> = {
  age: { title: 'Age', help: 'Add the Age bracket of candidates you want to hire' },
  language: { title: 'Preferred Language', help: 'Add all the Language required from candidate for this job role' },
  asset: { title: 'Assets', help: 'Add all the Asset candidates should possess' },
  degree_and_specialization: {
    title: 'Degree and Specialisation',
    helpTitle: 'Course and Specialisation',
    help: 'Add all the Degree/Specilisation details of candidates you want to hire',
  },
  work_industry: { title: 'Preferred Industry' },
  certification: {
    title: 'Certification',
    help: 'Add all the Certification details of candidates you want to hire',
  },
};

/** Sections whose options are chosen in a bottom sheet, with the sheet's name in analytics events. */
const sheetNames = {
  degree_and_specialization: 'course_and_specialisation',
  certification: 'certification',
  work_industry: 'work_industry',
} as const;
/**
 * Age, language and asset are left out, as they are typed or chosen with chips. This lets the
 * compiler reject opening a sheet for them.
 */
type SheetKey = keyof typeof sheetNames;

/**
 * Placeholder blocks for the time of loading: a tall one and four lower ones.
 */
const Loader = () => (
  <View accessibilityLabel={AppStrings.loading} style={styles.loader}>
    {[200, 100, 100, 100, 100].map((height, position) => (
      <View key={position} style={[styles.block, { height }]} />
    ))}
  </View>
);

const Approval = () => (
  <View style={styles.approval}>
    <MaterialCommunityIcons name="check-circle-outline" size={20} color={Colors.txt_green} />
    <AppTextView style={styles.approvalText}>Job sent to approval</AppTextView>
  </View>
);

const Failure = ({ onRetry }: { onRetry: () => void }) => (
  <>
    <AppTextView accessibilityLiveRegion="polite" style={styles.failure}>
      {AppStrings.something_went_wrong}
    </AppTextView>
    <ButtonV2 type="primary" title="Retry" width="56%" onPress={onRetry} />
  </>
);

/** Content of an open section: the age fields, chips, or a field that opens the bottom sheet with the options. */
const SectionContent = observer(function SectionContent({
  page,
  section,
  onOpen,
}: {
  page: AdditionalInfoPage;
  section: SectionKey;
  onOpen: (sheet: SheetKey) => void;
}) {
  // The age has to be handled first, because it has no entry in `page.lists`. After the checks
  // below, the compiler knows that `section` is a sheet key, as `onOpen` requires.
  if (section === 'age') return <AgeInputs page={page} />;
  // Certifications can also be typed, so that section works without its options.
  if (section !== 'certification' && page.missing.includes(section) && !page.lists[section].length) {
    // Reached only when there is nothing to choose from. If the request failed but the job post
    // had choices of its own, those fill the list and the section is shown as usual.
    return <Failure onRetry={() => void page.loadMissing()} />;
  }
  if (section === 'language' || section === 'asset') {
    return <Chips data={page.lists[section]} fontSize={12} marginTop={0} />;
  }
  // Derived from the list on each render, so the field follows what was submitted in the sheet.
  const summary = getStringFromSelectionList(page.lists[section]);
  return (
    <AppTextInput
      label={texts[section].title}
      placeholder="Type here to search"
      borderStyle="BORDER"
      inputHeight={44}
      value={summary}
      onPress={() => onOpen(section)}
    />
  );
});

/** Attributes that all analytics events of this page have. */
function getCommonParamsForLogging(
  { job_post_id, jobPostSessionId }: FormController,
  { fromCreateUser, fromBottomBar, fromEdit }: AdditionalInfoRouteParams = {},
) {
  const new_user = fromCreateUser ?? false;
  return { fromCreateUser, fromBottomBar, fromEdit, job_post_id, jobPostSessionId, new_user };
}

/** Page with optional requirements, which opens after a job was posted or edited. */
export default observer(function AdditionalInfo() {
  // `key` identifies this opened instance of the route, and is handed to `updateAdditionalInfo`
  // along with the next page.
  const { key, params } = useRoute<RouteProp<StackParams, 'AdditionalInfo'>>();
  const screen = useNavigation();
  const form = useStore(FormController);
  // One state object for as long as the screen is mounted. A new one on each render would lose the
  // loaded options and the choices.
  const [page] = useState(() => new AdditionalInfoPage(form));
  // The section whose bottom sheet is open, or undefined when there is none.
  const [sheet, setSheet] = useState<SheetKey>();
  // A single key, so opening the help of one section closes that of another.
  const [helped, setHelped] = useState<SectionKey>();
  const scroll = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const age = useRef<View>(null);

  const next = params?.navigateTo ?? { className: null };
  // The event's own attributes are spread last and win over common ones of the same name.
  const log = (event: string, attributes: object = {}) =>
    AppAnalytics.logEvent(event, { ...getCommonParamsForLogging(form, params), ...attributes });

  useOnMount(() => {
    log(events.land_on_additional_info_page);
    void page.load();
  });

  const performBack = () => {
    // The back key ends here too, so it is logged as a skip as well.
    log(events.clicked_on_skip_in_additional_info_page);
    openNextPage(undefined, next);
  };
  // The callback keeps its identity between renders, so the effect below doesn't subscribe again
  // each time, yet it sees the current `form` and `next`.
  const onBack = useStableCallback(() => {
    // If another screen has opened above this one, the back key is for that screen.
    if (!screen.isFocused()) return false;
    // During an update the key is still consumed, but does nothing, so the page isn't left in the
    // middle of the request.
    if (!form.isLoading) performBack();
    return true;
  });
  // The value returned by `onBackKey` becomes the effect's cleanup, which ends the subscription on
  // unmount.
  useEffect(() => onBackKey(onBack), [onBack]);

  // Measures the age section against the scrolled content, not the window, so the result is a
  // scroll offset. If the section isn't mounted, its ref is null and nothing moves.
  const showAge = async () => {
    if (age.current && content.current) scroll.current?.scrollTo({ y: await topOf(age.current, content.current) });
  };
  const updateJobPost = () => {
    log(events.clicked_on_update_job_post_in_additional_info_page);
    page.saveChoices();
    // Not awaited, yet the error is read right afterwards. This works only as long as the age is
    // checked before the first `await` inside that method.
    void form.updateAdditionalInfo(next, key);
    // The age is the only value that can be refused. Its section may be closed, or scrolled out of view.
    if (!form.formInputError.ageError) return;
    form.additionalDetailsConfig.age.selected = true;
    // Waits until React has rendered a section that was just opened. Before that, `age.current`
    // can be null and there would be nothing to scroll to.
    setTimeout(showAge, 0);
  };
  const onChipClick = (key: SectionKey) => {
    // Toggling comes before logging, so the event reports the new state: opening a closed section
    // logs `selected: true`.
    page.toggle(key);
    log(events.section_chips.clicked_on_additional_info_section_chips, {
      selected: form.additionalDetailsConfig[key].selected,
    });
  };
  const onCrossClick = (key: SectionKey) => {
    page.close(key);
    log(events.sections.clicked_on_cross_in_additional_info_sections, { sectionKey: key });
  };

  return (
    <BaseViewV2 pageName="AdditionalInfo" showHeader={false} isLoading={page.isLoading} Loader={Loader}>
      <PageScroll ref={scroll} style={styles.fill}>
        <View ref={content} style={styles.content}>
          {!form.isEdit && <Approval />}
          <AppTextView isPageTitle style={styles.heading}>
            Additonal details (optional)
          </AppTextView>
          {page.hasFailed ? (
            <Failure onRetry={() => void page.load()} />
          ) : (
            <>
              <AppTextView>
                Add additional candidate requirement so that we can filter and show right candidates
              </AppTextView>
              <ChipGroupWithIcon
                data={Object.values(form.additionalDetailsConfig)}
                endIcon={{ selectedIcon: 'check', unSelectedIcon: 'plus' }}
                onClick={({ key }) => onChipClick(key)}
              />
              {page.order
                .filter((key) => form.additionalDetailsConfig[key].selected)
                .map((key) => (
                  <DetailSection
                    key={key}
                    place={key === 'age' ? age : undefined}
                    {...texts[key]}
                    isHelpOpen={helped === key}
                    onHelp={(isOpen) => setHelped(isOpen ? key : undefined)}
                    onClose={() => onCrossClick(key)}
                  >
                    <SectionContent page={page} section={key} onOpen={setSheet} />
                  </DetailSection>
                ))}
            </>
          )}
        </View>
      </PageScroll>
      <View style={styles.buttonArea}>
        <View style={[column, styles.buttons]}>
          <ButtonV2 type="secondary" title="Skip" width="40%" onPress={performBack} />
          {!page.hasFailed && <ButtonV2 type="primary" title="Update job post" width="56%" onPress={updateJobPost} />}
        </View>
      </View>
      {sheet && (
        <SideSelectionBottomSheet
          key={sheet}
          title={texts[sheet].title}
          data={moveSelectedItemsToTop(page.lists[sheet])}
          customTextEnable={sheet === 'certification'}
          onBack={() => {
            log(events.bottom_sheet.back_pressed_on_additional_info_bottom_sheet, {
              bottom_sheet_name: sheetNames[sheet],
            });
            setSheet(undefined);
          }}
          onNext={(rows) => {
            log(events.bottom_sheet.submit_pressed_on_additional_info_bottom_sheet, {
              bottom_sheet_name: sheetNames[sheet],
            });
            // Only submitting stores the sheet's rows, which replace the section's whole list. The
            // other two ways out just close the sheet.
            page.lists[sheet] = rows;
            setSheet(undefined);
          }}
          outsideClickCallback={() => {
            log(events.bottom_sheet.clicked_outside_or_hardware_back_in_additional_info_sheet, {
              bottom_sheet_name: sheet,
            });
            setSheet(undefined);
          }}
        />
      )}
      {form.isLoading && <Progress isIntrusive loadingMsg="Updating job post" />}
    </BaseViewV2>
  );
});

/**
 * `fill` gives the scrolling part the height that the buttons leave over, so they stay in view
 * below a long list of sections.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { margin: 16 },
  approval: {
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: 14,
    padding: 10,
    borderRadius: 6,
    backgroundColor: Colors.offerGreenBg,
  },
  approvalText: { marginLeft: 8, color: Colors.txt_green },
  heading: { marginBottom: 6, fontSize: 16, fontWeight: '700', color: Colors.greyNew },
  failure: { marginVertical: 14 },
  buttonArea: { backgroundColor: Colors.white },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', padding: 12 },
  loader: { alignItems: 'center', paddingTop: 16 },
  block: { width: '90%', marginBottom: 6, borderRadius: 8, backgroundColor: Colors.light_grey_bg },
});
