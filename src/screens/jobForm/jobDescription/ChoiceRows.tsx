/*
 * Shows the questions of the job description step that are answered with chips. Each row reads
 * from the shared `FormController` whether it applies, and draws nothing if not. A tap passes the
 * position of the chip to the store, which changes the answer, and the observing row is then drawn
 * again. Rows with a fixed list of answers mostly go through `ChoiceRow`, which also clears errors
 * and reports the event, while others hand chips kept by the store straight to `FormChips`.
 */
import { observer } from 'mobx-react-lite';
import type { JobRequirementConfig } from '@/api/endpoints/jobForm';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { FormController } from '@/stores/jobForm/FormController';
import type { FormErrorKey } from '@/stores/jobForm/formErrors';
import { FormChips } from '../fields/FormChips';

const events = FeatureAnalyticsEvents.job_post_form.job_description;

interface ChoiceRowProps {
  title: string;
  /** The stored value and the title of each chip. */
  options: [value: string, title: string][];
  /** The answer in the job post, which presets can change, too. */
  chosen: string;
  /**
   * Names the error shown with this row, and the one that a tap clears.
   */
  error: FormErrorKey;
  event: string;
  onPick: (position: number) => void;
  /**
   * Key of the chip to tag as recommended. Null and undefined mean different things, see
   * `idealAnswer`, so the row passes them on unchanged.
   */
  relevant?: string | number | null;
}

/** Question with one answer, shown as chips. */
function ChoiceRow({ title, options, chosen, error, event, onPick, relevant }: ChoiceRowProps) {
  const form = useStore(FormController);
  // The selection is derived from `chosen` on each redraw and not remembered, so an answer set by
  // a preset shows up like a tapped one. An empty or unknown value selects no chip.
  return (
    <FormChips
      title={title}
      data={options.map(([value, name]) => ({ key: value, title: name, isSelected: value === chosen }))}
      error={error}
      relevant={relevant}
      onPick={(position) => {
        // The answer is stored first. An error that this sets for the question is therefore
        // cleared again, and the event is reported with the new answer already in the store.
        onPick(position);
        form.formInputError[error] = '';
        form.formInputError.jobSpecificQuestionError = '';
        form.report(event);
      }}
    />
  );
}

/** The answer that the marketplace recommends for the job; null until it is loaded. The sector "other" has none. */
const idealAnswer = ({ formInputJson, ideal_config }: FormController, question: keyof JobRequirementConfig) =>
  formInputJson.industry === 'other' ? undefined : (ideal_config[question] ?? null);

/** The key of the distance chip for the whole city. */
const WHOLE_CITY = '999';

/**
 * Like the other rows, this returns null from inside an observer: the flag is read while drawing,
 * so the row appears or goes as soon as the store changes it.
 */
export const QualificationRow = observer(function QualificationRow() {
  const form = useStore(FormController);
  if (!form.showQualifications) return null;
  return (
    <ChoiceRow
      title={AppStrings.candidates_minimum_qualification_should_be}
      options={[
        ['less_than_tenth', AppStrings.less_10th_pass],
        ['tenth', AppStrings.tenth_pass_or_above],
        ['twelfth', AppStrings.twelve_pass_or_above],
        ['graduate', AppStrings.graduate],
      ]}
      chosen={form.formInputJson.qualification}
      relevant={idealAnswer(form, 'jobQualification')}
      error="qualificationError"
      event={events.selected_minimum_qualification_on_jpf}
      onPick={(position) => {
        // The store gets only the position, not the value, so the order of `options` has to agree
        // with `getQualification`. The second chip, position 1, has to end up as "tenth". The same
        // holds for the other rows that pass on a bare position.
        form.getQualification(position);
        // Takes no arguments, so it has to come after the new qualification is stored.
        form.updateJobSpecificQuestion();
      }}
    />
  );
});

/** Experience in the older form. The newer form has `ExperienceRange`. */
export const ExperienceRow = observer(function ExperienceRow() {
  const form = useStore(FormController);
  // `ExperienceRange` needs `newSkillsForm` to be set, so the two ways to ask for experience never
  // show together.
  if (form.newSkillsForm || !form.showExp) return null;
  return (
    <ChoiceRow
      title={AppStrings.candidates_minimum_work_experience_must_be}
      options={[
        ['0_6_months', AppStrings.zero_to_six],
        ['1_2_years', AppStrings.one_to_two_year],
        ['gt_2_years', AppStrings.more_than_two_years],
      ]}
      chosen={form.formInputJson.experience}
      relevant={idealAnswer(form, 'jobExperience')}
      error="expError"
      event={events.selected_experience_on_jpf}
      onPick={(position) => form.getExperience(position)}
    />
  );
});

/**
 * This question gets no `relevant`, so no answer is tagged. "both" is a stored value of its own,
 * not two selected chips.
 */
export const GenderRow = observer(function GenderRow() {
  const form = useStore(FormController);
  if (!form.showGender) return null;
  return (
    <ChoiceRow
      title={AppStrings.gender_of_the_staff_should_be}
      options={[
        ['male', AppStrings.male],
        ['female', AppStrings.female],
        ['both', AppStrings.both],
      ]}
      chosen={form.formInputJson.gender}
      error="genderError"
      event={events.selected_staff_gender_on_jpf}
      onPick={(position) => form.getGender(position)}
    />
  );
});

/**
 * The scores are texts and are compared strictly: "3" selects the third chip, the number 3 would
 * select none. A score is one more than the position of its chip.
 */
export const EnglishRow = observer(function EnglishRow() {
  const form = useStore(FormController);
  if (!form.showEnglishExp) return null;
  return (
    <ChoiceRow
      title={AppStrings.candidates_english_speaking_skill_should_be}
      options={[
        ['1', AppStrings.does_not_speak_english],
        ['2', AppStrings.speaks_thoda_english],
        ['3', AppStrings.speaks_good_english],
        ['4', AppStrings.speaks_fluent_english],
      ]}
      chosen={form.formInputJson.english_score}
      relevant={idealAnswer(form, 'jobEnglish')}
      error="engError"
      event={events.selected_candidate_english_speaking_skill}
      onPick={(position) => form.getEnglishRequired(position)}
    />
  );
});

/** Asks from how far away candidates may call. Shown only in large cities. */
export const DistanceRow = observer(function DistanceRow() {
  const form = useStore(FormController);
  // The city is put in lower case before the search, so "Pune" is looked up as "pune". An entry of
  // `topCities` with a capital letter would never match.
  if (!form.topCities.includes(form.formInputJson.city.toLowerCase())) return null;
  // Three cases: a recommended distance is tagged as it is, null falls back to the chip for the
  // whole city, and undefined, for the sector "other", stays undefined so that nothing is tagged.
  // Testing for null alone keeps the last two apart.
  const ideal = idealAnswer(form, 'jobLocationFilter');
  return (
    <FormChips
      title={AppStrings.calls_within}
      data={form.callCandidatesWithInArray}
      relevant={ideal === null ? WHOLE_CITY : ideal}
      error="candidatesWitnInError"
      onPick={(position) => {
        // The chips in `callCandidatesWithInArray` carry their own selection, so the store has to
        // update them along with the answer.
        form.selectDeselectDistanceWithin(position);
        form.report(events.selected_distance_on_jpf);
      }}
    />
  );
});

export const WorkFromHomeRow = observer(function WorkFromHomeRow() {
  const form = useStore(FormController);
  if (!form.showWFH) return null;
  return (
    <FormChips
      title={AppStrings.work_from_home}
      data={form.workFromHomeArray}
      error="workFromHomeError"
      onPick={(position) => {
        form.selectDeselectWorkFromHome(position);
        form.report(events.selected_work_from_home_on_jpf);
      }}
    />
  );
});

export const TwentyCallsRow = observer(function TwentyCallsRow() {
  const form = useStore(FormController);
  if (!form.showTapOff) return null;
  // Both chips come from this one value, so one of them is selected at any time. An unset value
  // shows as "No".
  const isOkay = form.formInputJson.should_tap_off_job;
  return (
    <FormChips
      title={AppStrings.ok_with_twenty_calls}
      data={[
        { key: 'Yes', title: AppStrings.yes, isSelected: isOkay },
        { key: 'No', title: AppStrings.no, isSelected: !isOkay },
      ]}
      onPick={(position) => form.getTapOf(position)}
    />
  );
});
