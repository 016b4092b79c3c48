import { toJS } from 'mobx';
import { LoginModel } from '@/core/session/LoginModel';
import type { ChoiceFields } from './ChoiceFields';
import type { CityOptions } from './CityOptions';
import type { FormVisit } from './FormVisit';
import type { Charges, JobPost } from './jobPost';
import type { JobPostRecord } from './JobPostRecord';
import type { RequirementPresets } from './RequirementPresets';
import { answerIn } from './yesNo';

interface Form {
  job: JobPostRecord;
  visit: FormVisit;
  choices: ChoiceFields;
  cityOptions: CityOptions;
  presets: RequirementPresets;
}

type Body = Partial<Omit<JobPost, 'additional_charges'>> & {
  additional_charges?: Charges | { amount: 0; purpose: 'NO_CHARGES' };
  job_post_token?: string;
  salary_bonus_value?: string | null;
  salary_bonus_type?: string | null;
};

const callDays = ['employer_availability', 'employer_availability_days'] as const;
const callHours = [
  'employer_availability_from',
  'employer_availability_from_time',
  'employer_availability_to',
  'employer_availability_to_time',
] as const;
const departmentAndRole = [
  'jobtitle_constant_value',
  'jobcategory_constant_value',
  'jobcategory_display_value',
  'rolecategory_constant_value',
  'rolecategory_display_value',
] as const;

/** What the city asks, and null for what it doesn't ask. */
function cityAnswers({ job, cityOptions }: Form): Partial<JobPost> {
  const { showWhatsappOption, showEmployerTimings, showEmployerTimingsTime, isCityKnown } = cityOptions;
  const notAsked = [
    ...(showWhatsappOption === null ? (['whatsapp_no'] as const) : []),
    ...(showEmployerTimings ? [] : callDays),
    ...(showEmployerTimingsTime ? [] : callHours),
  ];
  // As long as it isn't known what the city asks, an edited job keeps what it has.
  const own = job.isEdit && !isCityKnown ? job.editData : undefined;
  return Object.fromEntries(notAsked.map((field) => [field, own?.[field] ?? null]));
}

/** The job post as it is sent. The form's own record stays whole. */
export function requestBody(form: Form): Body {
  const { job, visit, choices, presets } = form;
  const body: Body = { ...toJS(job.formInputJson), ...cityAnswers(form) };

  if (!presets.showWFH) delete body.is_work_from_home_job;
  if (!visit.role_category_collection) for (const field of departmentAndRole) delete body[field];

  if (!presets.showCharges) delete body.additional_charges;
  else if (!job.formInputJson.additional_charges.selected) {
    body.additional_charges = { amount: 0, purpose: 'NO_CHARGES' };
  }

  const hasBonus = answerIn(choices.additionalBonusRadio) === true;
  const { amount = null, purpose = null } = (hasBonus && body.salary_bonus) || {};
  Object.assign(body, { salary_bonus_value: amount, salary_bonus_type: purpose });
  if (hasBonus) delete body.salary_bonus;

  const { job_post_token } = LoginModel.data;
  if (job_post_token) body.job_post_token = job_post_token;
  return body;
}

/** An edit tells nothing of where the job post came from. */
export function editBody(form: Form): Body {
  const body = requestBody(form);
  delete body.referrer;
  return body;
}
