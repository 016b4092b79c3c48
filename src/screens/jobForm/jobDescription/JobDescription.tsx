import { compareStructural, reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { FormController } from '@/stores/jobForm/FormController';
import { dropHiddenAnswer, restoreSectorAnswer } from '@/stores/jobForm/sectorAnswers';
import { useOnMount } from '@/ui/useOnMount';
import { PrevNextButtons } from '@/ui/widgets/PrevNextButtons';
import { useFirstError } from '../fields/FormPage';
import { FormTextField } from '../fields/FormTextField';
import { type FormOrigin, reportLanding } from '../fields/reportLanding';
import { CandidatesReachMeter } from '../reachMeter/CandidatesReachMeter';
import { SkillsField } from '../skills/SkillsField';
import { CallTimes } from './CallTimes';
import {
  DistanceRow,
  EnglishRow,
  ExperienceRow,
  GenderRow,
  QualificationRow,
  TwentyCallsRow,
  WorkFromHomeRow,
} from './ChoiceRows';
import { DepositFields } from './DepositFields';
import { DescriptionField } from './DescriptionField';
import { ExperienceRange } from './ExperienceRange';
import { SectorQuestionRows } from './SectorQuestionRows';
import { SkillRows } from './SkillRows';

const events = FeatureAnalyticsEvents.job_post_form.job_description;

/** Debounce time (ms) of the request for the reach, since a preset changes several answers at once. */
const REACH_DEBOUNCE = 50;

/** Sets default answers and loads the options of this city, each time the step opens. */
function prepareStep(form: FormController): void {
  const { formInputJson: record, callCandidatesWithInArray: distances } = form;
  if (record.employer_availability && !form.showEmployerTimings) void form.checkCallTimings();
  if (!form.isEdit && !record.max_distance_allowed_in_km) {
    form.selectDeselectDistanceWithin(distances.length - 1);
    // Marks the distance as chosen by the app, so that the recommended one may replace it.
    form.filledIn.max_distance_allowed_in_km = record.max_distance_allowed_in_km;
  }
  restoreSectorAnswer(form);
  void form.checkIfSkillsMandatory();
}

/** Requests the reach when the step opens, and after each change of an answer that it depends on. */
function useReachMeter(form: FormController): void {
  useEffect(() => {
    const ask = () => void form.setCandidateReachMeterConfig();
    ask();
    return reaction(() => form.reachMeterRequest, ask, { delay: REACH_DEBOUNCE, equals: compareStructural });
  }, [form]);
}

const Reach = observer(function Reach() {
  return <CandidatesReachMeter data={useStore(FormController).reach_meter_config} />;
});

/** Step 2: requirements for the candidates, and the job's description. */
export function JobDescription({ origin }: { origin: FormOrigin }) {
  const form = useStore(FormController);
  const showFirstError = useFirstError();

  useOnMount(() => {
    const { jobPostSessionId } = form;
    AppAnalytics.sendEventToMetabase(AnalyticsEvents.LAND_ON_JOB_DESCRIPTION, { jobPostSessionId });
    reportLanding(form, origin, {
      newEmployer: AnalyticsEvents.LAND_ON_JOB_DESC_AS_NEW_USER,
      employer: AnalyticsEvents.LAND_ON_JOB_DESC_AS_EXISTING_USER,
      fromBottomBar: AnalyticsEvents.LAND_ON_JOB_DESC_FROM_BB,
      fromEdit: AnalyticsEvents.LAND_ON_JOB_DESC_FROM_EDIT,
      otherwise: AnalyticsEvents.LAND_ON_JOB_DESC_FROM_FAQ,
    });
    prepareStep(form);
  });
  // Has to come after `prepareStep`, which sets the distance for the request.
  useReachMeter(form);

  const goOn = () => {
    const { jobPostSessionId } = form;
    AppAnalytics.logEvent(
      origin.fromCreateUser ? AnalyticsEvents.NEW_USER_CLICK_JP_PAGE_2 : AnalyticsEvents.EXISTING_USER_CLICK_JP_PAGE_2,
      { jobPostSessionId },
    );
    dropHiddenAnswer(form);
    // This event is sent twice on purpose, since the reports expect double counts.
    AppAnalytics.logEvent(AnalyticsEvents.CLICK_JP_PAGE_2, { jobPostSessionId });
    AppAnalytics.logEvent(AnalyticsEvents.CLICK_JP_PAGE_2, { jobPostSessionId });
    AppAnalytics.trackSingularEvent(AnalyticsEvents.CLICK_JP_PAGE_2);
    form.saveAndMoveNext(3);
    showFirstError();
  };

  return (
    <>
      <Reach />
      <ExperienceRange />
      <QualificationRow />
      <SectorQuestionRows />
      <ExperienceRow />
      <GenderRow />
      <EnglishRow />
      <SkillRows />
      <SkillsField />
      <DistanceRow />
      <WorkFromHomeRow />
      <DepositFields />
      <CallTimes />
      <DescriptionField />
      <FormTextField
        field="job_timings"
        error="jobTimingError"
        event={events.text_change_work_timings_on_jpf}
        title={AppStrings.work_timings}
        customStyle={styles.timings}
        isPlain
      />
      <FormTextField
        field="interview_timings"
        error="interviewSlotsError"
        event={events.text_change_interview_timings_on_jpf}
        title={AppStrings.interview_would_be_done_between}
        customStyle={styles.timings}
        isPlain
      />
      <TwentyCallsRow />
      <PrevNextButtons onPressLeft={() => form.togglePosition(1)} onPressRight={goOn} />
    </>
  );
}

// The font is small enough for the default call timings to fit on the smallest phones.
const styles = StyleSheet.create({ timings: { fontSize: 12 } });
