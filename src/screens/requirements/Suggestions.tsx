/*
 * Shows the suggested requirement changes for one job post and lets the employer update the post
 * or decline. A RequirementSuggestions store, created once per mounted screen, holds the loading
 * state, the rows, the choices and the sending state. The components are observers that read the
 * store and pass each choice back to it. Update hands over to the store, which may open the salary
 * warning through isSalaryWarningOpen.
 */
import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { navigation } from '@/core/navigation/navigation';
import { suggestionsParams } from '@/core/navigation/routeParams';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { LoginModel } from '@/core/session/LoginModel';
import { AppStrings } from '@/core/strings/AppStrings';
import { type RequirementRow, RequirementSuggestions } from '@/stores/requirements/RequirementSuggestions';
import { BaseViewV2 } from '@/ui/frames/BaseViewV2';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { column } from '@/ui/theme/column';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';
import { ErrorState } from '@/ui/widgets/ErrorState';
import { PageScroll } from '@/ui/widgets/PageScroll';
import { RadioButtonGroup } from '@/ui/widgets/RadioButtonGroup';
import { rowStyles } from './rowStyles';
import { SalarySuggestionSelectionGroup } from './SalarySuggestionSelectionGroup';
import { SalaryWarningSheet } from './SalaryWarningSheet';

const events = FeatureAnalyticsEvents.suggestions;

/**
 * Placeholder blocks for the loading page. The blocks don't shrink: heights of 80 + 4 × 140, four
 * gaps of 40 and 40 of padding make 840, and overflow hides what a shorter screen can't hold.
 * Positions can serve as keys because the list is fixed.
 */
const Loader = () => (
  <View accessibilityLabel={AppStrings.loading} accessibilityRole="progressbar" style={styles.loader}>
    {[80, 140, 140, 140, 140].map((height, position) => (
      <View key={position} style={[styles.block, { height }]} />
    ))}
  </View>
);

/**
 * Number and title form a single string such as "1) Salary", so they are read out as one header.
 */
const Row = ({ position, title, children }: { position: number; title: string; children: ReactNode }) => (
  <View style={styles.row}>
    <AppTextView accessibilityRole="header" style={styles.rowTitle}>{`${position}) ${title}`}</AppTextView>
    {children}
  </View>
);

/**
 * Radio buttons for one requirement, with the choice kept in the store under that requirement. The
 * second option is the preselected one, so a row needs at least two options and their order
 * matters. A selection reported without a key reaches the store as an empty string. Locations are
 * laid out vertically, the other requirements are not.
 */
const RadioRow = observer(function RadioRow({
  suggestions,
  row: { requirement, options },
}: {
  suggestions: RequirementSuggestions;
  row: RequirementRow;
}) {
  return (
    <RadioButtonGroup
      options={options}
      preselected={options[1].key}
      disabled={suggestions.isSending}
      selection={suggestions.selectionIn(requirement)}
      setSelection={(key = '') => suggestions.select(requirement, key)}
      scrollable={false}
      vertical={requirement === 'jobLocationFilter'}
      selectedStyle={styles.option}
      notSelectedStyle={styles.option}
      selectedTextStyle={[rowStyles.selectedLabel, styles.optionText]}
      notSelectedTextStyle={[rowStyles.label, styles.optionText]}
    />
  );
});

/**
 * Reads the store in an observer of its own, so that a change of these values redraws the rows
 * without depending on the page around them.
 */
const Rows = observer(function Rows({ suggestions }: { suggestions: RequirementSuggestions }) {
  const { salary, rows } = suggestions;
  // Salary takes number 1 if it is there, so the other rows begin at 2 and the third of them is 4.
  // Without a salary they begin at 1.
  const first = salary ? 2 : 1;
  return (
    <>
      {salary && (
        <Row position={1} title="Salary">
          <SalarySuggestionSelectionGroup
            salary={salary}
            disabled={suggestions.isSending}
            setSelection={(selection) => suggestions.selectSalary(selection)}
          />
        </Row>
      )}
      {rows.map((row, position) => (
        <Row key={row.requirement} position={first + position} title={row.title}>
          <RadioRow suggestions={suggestions} row={row} />
        </Row>
      ))}
    </>
  );
});

/** Page that suggests changes to a job post's requirements, to reach more candidates. */
export default observer(function Suggestions() {
  const { jpId: jobPostId } = useRouteParams(suggestionsParams);
  // React Navigation gives each screen instance its own route key, which tells apart two openings
  // of this page for the same job post.
  const { key } = useRoute();
  // The initializer runs on the first render only, so the choices survive later renders. A changed
  // job post id wouldn't reach a store that already exists.
  const [suggestions] = useState(() => new RequirementSuggestions(jobPostId, key));
  // The arrow function returns the result of open, so if that is a function, React runs it as the
  // cleanup on unmount.
  useEffect(() => suggestions.open(), [suggestions]);
  const { isLoading, isFilled } = suggestions;
  // Leaves the page without sending anything; the click is logged before the screen goes away.
  const decline = () => {
    suggestions.log(events.suggestions_page_no_thanks_cta_clicked);
    navigation.pop();
  };
  // There are three states: loading, filled and failed. The header with the back button appears
  // just in the failed one, as the filled page offers "No, thanks" as its way out. Retry is
  // offered only while the store says it can load. The button bar stands outside the scroll area
  // and so stays in view with many rows.
  return (
    <BaseViewV2
      pageName="Suggestions"
      showHeader={!isLoading && !isFilled}
      showBack
      isLoading={isLoading}
      Loader={Loader}
    >
      {isFilled ? (
        <View style={styles.page}>
          <PageScroll style={styles.page} contentContainerStyle={styles.content}>
            <AppTextView isPageTitle style={styles.greeting}>
              {`Hi, ${LoginModel.data.profileInfo?.company_name ?? ''}`}
            </AppTextView>
            <View style={styles.note}>
              <MaterialCommunityIcons name="information-outline" size={20} color={Colors.greyNew} />
              <AppTextView style={styles.noteText}>
                This job could be visible to upto 200+ more candidates on making the following changes.
              </AppTextView>
            </View>
            <Rows suggestions={suggestions} />
          </PageScroll>
          <View style={styles.barArea}>
            <View style={[column, styles.bar]}>
              <ButtonV2 type="secondary" title="No, thanks" width="40%" onPress={decline} />
              <ButtonV2
                type="primary"
                title="Update"
                width="40%"
                disabled={!suggestions.canUpdate}
                showLoader={suggestions.isSending}
                onPress={() => suggestions.update()}
              />
            </View>
          </View>
          {suggestions.isSalaryWarningOpen && <SalaryWarningSheet suggestions={suggestions} jobPostId={jobPostId} />}
        </View>
      ) : (
        <ErrorState
          errorType={suggestions.errorType}
          onRetryPress={suggestions.canLoad ? () => void suggestions.load() : undefined}
        />
      )}
    </BaseViewV2>
  );
});

/**
 * page is used for both the outer view and the scroll area: the first fills the frame, the second
 * takes the height that the button bar leaves.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: 16, padding: 16 },
  greeting: { fontSize: 20, fontWeight: '700', color: Colors.greyNew },
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 12,
    borderRadius: 8,
    backgroundColor: Colors.suggestionsPageHeaderBg,
  },
  noteText: { flex: 1, marginLeft: 10, fontSize: 14, lineHeight: 20, color: Colors.greyNew },
  row: { gap: 10, padding: 16, borderRadius: 8, backgroundColor: Colors.white },
  rowTitle: { fontSize: 16, fontWeight: '600', color: Colors.greyNew },
  option: { minHeight: 44 },
  optionText: { marginRight: 10 },
  barArea: { backgroundColor: Colors.white },
  bar: { flexDirection: 'row', justifyContent: 'space-evenly', paddingVertical: 12 },
  loader: { flex: 1, alignItems: 'center', gap: 40, paddingTop: 20, paddingBottom: 20, overflow: 'hidden' },
  block: { flexShrink: 0, width: '90%', borderRadius: 8, backgroundColor: Colors.light_grey_bg },
});
