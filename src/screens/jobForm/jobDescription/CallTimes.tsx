/*
 * Asks on which days and between which hours candidates may call, and writes the answers to the
 * job post in the shared `FormController`. The chips for the days are rebuilt from the job post on
 * each redraw, so a tap goes to the store first and comes back as a new selection. The single days
 * appear only under "Custom", and the hours only if the store asks for both days and hours. The
 * components hold no state of their own, which is why the answers are still there when the step is
 * opened again.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { useStore } from '@/core/stores/useStore';
import { hourOptions, twentyFourToTwelve } from '@/stores/jobForm/callHours';
import { FormController } from '@/stores/jobForm/FormController';
import type { JobPost } from '@/stores/jobForm/jobPost';
import { FormStyles } from '@/ui/theme/FormStyles';
import { AppTextView } from '@/ui/widgets/AppTextView';
import type { ChipItem } from '@/ui/widgets/choiceRecords';
import { DropDown } from '@/ui/widgets/DropDown';
import { ErrorText } from '@/ui/widgets/ErrorText';
import { Question } from '@/ui/widgets/Question';
import { FormChips } from '../fields/FormChips';
import { FieldPlace } from '../fields/FormPage';

const events = FeatureAnalyticsEvents.job_post_form.job_description;

const CUSTOM = 'custom';
/**
 * The keys are the values stored in the job post, the short names are only shown. `Object.entries`
 * keeps this order, so it is also the order of the chips.
 */
const week = Object.entries({
  sunday: 'Sun',
  monday: 'Mon',
  tuesday: 'Tue',
  wednesday: 'Wed',
  thursday: 'Thu',
  friday: 'Fri',
  saturday: 'Sat',
});

/** Chips for the call days, selected as in the job post. The last chip has an option for each day of the week. */
function callDays({ employer_availability, employer_availability_days: days }: JobPost): ChipItem[] {
  // Exactly the chip whose key equals the stored value is selected. With "mon_fri" stored that is
  // "Monday to Friday"; a value without a chip selects none.
  const chip = (key: string, title: string) => ({ key, title, isSelected: key === employer_availability });
  return [
    chip('everyday', 'Everyday'),
    chip('mon_fri', 'Monday to Friday'),
    chip('mon_sat', 'Monday to Saturday'),
    {
      ...chip(CUSTOM, 'Custom'),
      options: week.map(([key, title]) => ({ key, title, isSelected: Boolean(days && days.includes(key)) })),
    },
  ];
}

const CallDays = observer(function CallDays() {
  const form = useStore(FormController);
  const callTimings = callDays(form.formInputJson);
  // Both rows end here: `position` is that of a chip in the first row, or of a day in the row
  // below it. The store also gets the chips as they were drawn, with their selection before the
  // tap.
  const take = (position: number) => {
    form.getCallTimings(position, callTimings);
    const { formInputError: errors } = form;
    // A tap in either row clears the errors of both, so that an error about missing days doesn't
    // outlive a change from "Custom" to "Everyday".
    errors.employerAvailability = errors.employerAvailabilityDays = errors.jobSpecificQuestionError = '';
  };
  return (
    <>
      <FormChips
        title="Candidates can call me"
        data={callTimings}
        error="employerAvailability"
        onPick={(picked) => {
          form.report(events.selected_candidate_call_time_on_jpf);
          take(picked);
        }}
      />
      {form.formInputJson.employer_availability === CUSTOM && (
        <FormChips
          isMultiple
          title="Select days from below"
          data={callTimings.at(-1)?.options ?? []}
          error="employerAvailabilityDays"
          onPick={take}
        />
      )}
    </>
  );
});

const HOURS_QUESTION = 'I want candidate calls between';

/**
 * Compares with null and the empty text instead of testing for a falsy value, because the hour 0
 * is a real answer: midnight. "00" is shown as "12 AM", while an unset hour shows `otherwise`.
 */
const hourLabel = (hour: number | string | null, otherwise: string) =>
  hour === null || hour === '' ? otherwise : twentyFourToTwelve(hour);

const CallHours = observer(function CallHours() {
  const form = useStore(FormController);
  const { formInputJson: record, formInputError: errors } = form;
  // Draws one of the two lists. `end` builds the names of both fields it writes: picking "12 AM"
  // for "from" stores "AM" in `employer_availability_from` and "00" in
  // `employer_availability_from_time`. The text `otherwise` is only shown: nothing is stored here
  // until an hour is picked.
  const hour = (end: 'from' | 'to', title: string, otherwise: string, event: string) => (
    <View style={styles.hour}>
      <DropDown
        title={title}
        options={hourOptions}
        selected={hourLabel(record[`employer_availability_${end}_time`], otherwise)}
        onChange={({ value, period }) => {
          // Both ends share this one error, so picking either hour clears it.
          errors.employerAvailabilityTime = '';
          record[`employer_availability_${end}`] = period;
          record[`employer_availability_${end}_time`] = value;
          form.report(event);
        }}
      />
    </View>
  );
  return (
    <FieldPlace errors={['employerAvailabilityTime']}>
      <AppTextView style={[FormStyles.jobTitle, styles.title]}>{HOURS_QUESTION}</AppTextView>
      <Question title={HOURS_QUESTION} style={styles.row}>
        {hour('from', 'Calls from', '9 AM', events.selected_picker_start_timing_on_jpf)}
        <AppTextView style={FormStyles.textTO}>To</AppTextView>
        {hour('to', 'Calls until', '8 PM', events.selected_picker_end_timing_on_jpf)}
      </Question>
      {errors.employerAvailabilityTime !== '' && <ErrorText errorText={errors.employerAvailabilityTime} />}
    </FieldPlace>
  );
});

/** Asks when candidates may call. Shown only in some cities. */
export const CallTimes = observer(function CallTimes() {
  // The hours depend on both flags: `showEmployerTimingsTime` alone shows nothing.
  const { showEmployerTimings, showEmployerTimingsTime } = useStore(FormController);
  return (
    showEmployerTimings && (
      <>
        <CallDays />
        {showEmployerTimingsTime && <CallHours />}
      </>
    )
  );
});

const styles = StyleSheet.create({
  title: { marginBottom: 5 },
  row: { flexDirection: 'row', alignItems: 'center' },
  hour: { flex: 1 },
});
