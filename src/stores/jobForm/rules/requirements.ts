/*
 * Builds the list of rules for step 2. The flags in `Shown` switch off rules for questions that
 * the form doesn't ask, and the helpers each cover one question with several parts. The results go
 * into one list, in which a later broken rule replaces an earlier one with the same key.
 * Experience has its own function that yields a message, which serves here both as the condition
 * and as the text.
 */
import type { FormErrors } from '../formErrors';
import type { JobPost } from '../jobPost';
import type { SectorQuestion } from '../SectorQuestions';
import { type Check, isBlank, isPhoneNoPresentInText, keeping, lacksLetters, numberIn } from './checks';

/**
 * A description of exactly 800 characters still passes, and blanks at its ends count.
 */
export const MAX_JOB_DESCRIPTION_CHAR_LIMIT = 800;
export const skillsErrorText = 'Please enter skills';

interface Shown {
  /** The questions of the job's sector. */
  questions: SectorQuestion[];
  showEmployerTimings: boolean;
  showEmployerTimingsTime: boolean;
  newSkillsForm: boolean;
  /** Whether the older form shows its chips for the experience. */
  showExp: boolean;
  isSkillsMandatory: boolean;
  showWFH: boolean;
  showCharges: boolean;
}

const SELECT_ONE = 'Please select one from above';

/** Checks only the first mandatory question. */
function questionChecks(questions: SectorQuestion[]): Check[] {
  // A question whose `optional` is missing counts as optional, since only an explicit false makes
  // it mandatory. Hidden questions are skipped.
  const asked = questions.find(({ show, questions: { optional } }) => show && optional === false)?.questions;
  if (!asked) return [];
  // A question without options counts as unanswered, so it blocks the step if it is mandatory.
  const isAnswered = asked.options?.some(({ isSelected }) => isSelected) ?? false;
  return [['jobSpecificQuestionError', !isAnswered, `Please select ${asked.title}`]];
}

function callDayChecks({ employer_availability, employer_availability_days }: JobPost): Check[] {
  // Single days are needed only for the choice 'custom'. Any other choice passes without them.
  const lacksDays = employer_availability === 'custom' && !employer_availability_days?.length;
  return [
    ['employerAvailability', !employer_availability, SELECT_ONE],
    ['employerAvailabilityDays', lacksDays, SELECT_ONE],
  ];
}

/**
 * Hours are compared on a 24-hour clock, so 20 is 8 PM. From 9 to 10 breaks only the second rule
 * (10 - 9 = 1), and from 19 to 21 only the first. From 8 to 9 breaks both, and the message about
 * the 2 hours is shown. An empty text or null counts as 0 and is thus too early.
 */
function callHourChecks(record: JobPost): Check[] {
  const from = Number(record.employer_availability_from_time);
  const to = Number(record.employer_availability_to_time);
  return [
    ['employerAvailabilityTime', from < 9 || to > 20, 'Please select time between the range of 9 AM and 8 PM'],
    ['employerAvailabilityTime', to - from < 2, 'Minimum Time range of 2 hours required'],
  ];
}

/** The error message for a range of experience, or "" if it is valid. */
export function experienceMessage({ work_experience }: Pick<JobPost, 'work_experience'>): string {
  if (!work_experience) return 'Please select work experience';
  const { min_experience: min, max_experience: max } = work_experience;
  // The loose comparison catches null and undefined, but lets 0 through, which is a valid minimum.
  if (min == null) return 'Please select minimum experience';
  if (max == null) return 'Please select maximum experience';
  // 0 to 0 is the only range whose ends may be equal: 12 to 12 is rejected, while 0 to 12 passes.
  const isForFreshers = min === 0 && max === 0;
  return min >= max && !isForFreshers ? 'Maximum experience should be greater than minimum experience' : '';
}

/**
 * `selected` has three states: undefined is unanswered and breaks the first rule, false needs
 * nothing more, and true makes the amount and purpose required. An amount of exactly 100000 and a
 * purpose of exactly 100 characters still pass.
 */
function chargeChecks({ additional_charges: { selected, amount, purpose } }: JobPost): Check[] {
  const isAsked = selected === true;
  return [
    ['additionalChargesError', selected === undefined, SELECT_ONE],
    ['additionalDepositAmountError', isAsked && !amount, 'Please enter additional charges'],
    [
      'additionalDepositAmountError',
      isAsked && numberIn(amount) > 100_000,
      'Additional Charges should be less than Rs. 100000',
    ],
    ['additionalDepositPurposeError', isAsked && isBlank(purpose), 'Please enter purpose of additional charges'],
    [
      'additionalDepositPurposeError',
      isAsked && (purpose ?? '').length > 100,
      'Purpose of additional charges should be less than 100 characters',
    ],
    [
      'additionalDepositPurposeError',
      isAsked && isPhoneNoPresentInText(purpose),
      'Mobile/Phone number not allowed in this field',
    ],
  ];
}

/** The rules of step 2. */
export function requirementChecks(record: JobPost, standing: FormErrors, shown: Shown): Check[] {
  const { job_description, job_timings, interview_timings } = record;
  const { newSkillsForm } = shown;
  // These rules keep an error that is already shown, even once the text is valid. It must be
  // cleared in `standing` before they can pass.
  const kept = keeping(standing);
  const experience = experienceMessage(record);
  return [
    ['qualificationError', !record.qualification, 'Please select a qualification'],
    ...questionChecks(shown.questions),
    ['expError', !newSkillsForm && shown.showExp && !record.experience, 'Please select a experience'],
    ['genderError', !record.gender, 'Please select a gender'],
    ['engError', !record.english_score, 'Please select a english required'],
    kept('jobDescriptionError', lacksLetters(job_description), 'Please enter job description'),
    [
      'jobDescriptionError',
      job_description.length > MAX_JOB_DESCRIPTION_CHAR_LIMIT,
      `Job description should be less than ${MAX_JOB_DESCRIPTION_CHAR_LIMIT} characters`,
    ],
    [
      'jobDescriptionError',
      isPhoneNoPresentInText(job_description),
      'Mobile/Phone number not allowed in job description',
    ],
    kept('jobTimingError', isBlank(job_timings), 'Please enter job timings'),
    ['jobTimingError', job_timings.length > 1500, 'Job timings should be less than 1500 characters'],
    kept('interviewSlotsError', isBlank(interview_timings), 'Please enter interview slot'),
    ['interviewSlotsError', interview_timings.length > 1500, 'Interview details should be less than 1500 characters'],
    ...(shown.showEmployerTimings ? callDayChecks(record) : []),
    ...(shown.showEmployerTimingsTime ? callHourChecks(record) : []),
    ['experienceError', newSkillsForm && experience !== '', experience],
    ['skillsError', newSkillsForm && shown.isSkillsMandatory && !record.skills_v2.length, skillsErrorText],
    ['workFromHomeError', shown.showWFH && typeof record.is_work_from_home_job !== 'boolean', SELECT_ONE],
    ...(shown.showCharges ? chargeChecks(record) : []),
  ];
}
