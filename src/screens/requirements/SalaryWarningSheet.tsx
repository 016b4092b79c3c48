/*
 * Shows a bottom sheet with Cancel and Continue when the entered salary is below the previous one.
 * Both buttons call the RequirementSuggestions store, which decides what happens next; the sheet
 * holds no state. Suggestions mounts it while isSalaryWarningOpen is true, so it goes away when
 * the store clears that flag.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import type { RequirementSuggestions } from '@/stores/requirements/RequirementSuggestions';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { BottomSheet } from '@/ui/widgets/BottomSheet';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';

/** Asks the employer to confirm a lower salary. Only its buttons close it. */
export const SalaryWarningSheet = observer(function SalaryWarningSheet({
  suggestions,
  jobPostId,
}: {
  suggestions: RequirementSuggestions;
  /**
   * Used for the analytics attributes alone; the buttons don't need it.
   */
  jobPostId?: string | number;
}) {
  const { salary } = suggestions;
  // The store may have no salary to suggest, and the event attributes below read its amounts.
  if (!salary) return null;
  // The event carries the existing and the entered range. Continue shows its loader while the
  // store is sending.
  return (
    <BottomSheet
      style={styles.sheet}
      mountingEvent={FeatureAnalyticsEvents.suggestions.suggestions_page_salary_warning_sheet_shown}
      mountingEventAttributes={{
        job_post_id: jobPostId,
        existing_min_salary: salary.existing.min_salary,
        existing_max_salary: salary.existing.max_salary,
        suggested_min_salary: salary.suggestedMinimum,
        suggested_max_salary: salary.suggestedMaximum,
      }}
    >
      <AppTextView accessibilityRole="header" style={styles.heading}>
        Salary
      </AppTextView>
      <AppTextView style={styles.text}>Entered salary is lesser than the previous salary</AppTextView>
      <View style={styles.buttons}>
        <ButtonV2 type="secondary" title="Cancel" width="47%" onPress={() => suggestions.keepSalary()} />
        <ButtonV2
          type="primary"
          title="Continue"
          width="47%"
          showLoader={suggestions.isSending}
          onPress={() => suggestions.lowerSalary()}
        />
      </View>
    </BottomSheet>
  );
});

/**
 * Two buttons of 47% leave 6% of the width, which space-between puts in the gap between them.
 */
const styles = StyleSheet.create({
  sheet: { paddingHorizontal: 20 },
  heading: { fontSize: 18, fontWeight: '700', color: Colors.greyNew },
  text: { marginVertical: 16, fontSize: 15, lineHeight: 22, color: Colors.greyNew },
  buttons: { flexDirection: 'row', justifyContent: 'space-between' },
});
