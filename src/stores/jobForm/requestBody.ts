import { toJS } from 'mobx';
import { LoginModel } from '@/core/session/LoginModel';
import { isSameValue } from '@/core/utility/isSameValue';
import type { CityOptions } from './CityOptions';
import { experienceFrom } from './experience';
import type { FormVariant } from './FormVariant';
import { withSingleBlanks } from './inputCleaners';
import { type Charges, departmentAndRole, type JobPost, ownFields } from './jobPost';
import type { JobPostRecord } from './JobPostRecord';
import type { RequirementPresets } from './RequirementPresets';
import type { SkillChips } from './SkillChips';

interface Form {
  job: JobPostRecord;
  variant: FormVariant;
  cityOptions: CityOptions;
  skillChips: SkillChips;
  presets: RequirementPresets;
}

/** The body of the request. Its values can be anything: unchanged fields of an edited job are sent back as received. */
export type Body = Partial<
  Record<keyof JobPost | 'job_post_token' | 'salary_bonus_value' | 'salary_bonus_type', unknown>
>;

/** Fields that are always sent, even if an edited job was received without them. */
const constants: (keyof JobPost)[] = ['terms', 'contact_info_type'];

const callDays = ['employer_availability', 'employer_availability_days'] as const;
const callHours = [
  'employer_availability_from',
  'employer_availability_from_time',
  'employer_availability_to',
  'employer_availability_to_time',
] as const;
const bonusTerms = ['salary_bonus_value', 'salary_bonus_type'] as const;

/** Fields that only fit together. An edit never mixes them from two versions of the job post. */
const groups: readonly (readonly string[])[] = [
  ['location', 'max_distance_allowed_in_km', 'sub_city'],
  ['min_salary', 'max_salary'],
  ['salary_bonus', ...bonusTerms],
  callDays,
];

/** The fields whose questions aren't asked in this city. */
const notAskedIn = ({ showWhatsappOption, showEmployerTimings, showEmployerTimingsTime }: CityOptions) => [
  ...(showWhatsappOption === null ? (['whatsapp_no'] as const) : []),
  ...(showEmployerTimings ? [] : callDays),
  ...(showEmployerTimingsTime ? [] : callHours),
];

/** Resets fields to the values received with the posted job. Fields that it came without are removed. */
function restore(body: Body, fields: readonly (keyof Body)[], sent: Record<string, unknown>): void {
  for (const field of fields) {
    if (field in sent) body[field] = sent[field];
    else delete body[field];
  }
}

/** The fields as the form has them. Those of an edited job that weren't changed are sent back as received. */
function written({ formInputJson, arrival }: JobPostRecord): Body {
  const body: Body = { ...toJS(formInputJson), job_description: withSingleBlanks(formInputJson.job_description) };
  if (!arrival) return body;
  const { sent, record } = arrival;
  const isUntouched = (field: keyof JobPost) => isSameValue(formInputJson[field], record[field]);
  const fields = (Object.keys(record) as (keyof JobPost)[])
    .filter(isUntouched)
    .filter((field) => !ownFields.includes(field) && (field in sent || !constants.includes(field)));
  // If the call days or one end of the call hours were changed, both ends are sent as shown.
  const hours: readonly string[] = [...callDays, ...callHours].every(isUntouched) ? [] : callHours;
  restore(
    body,
    fields.filter((field) => !hours.includes(field)),
    sent,
  );
  return body;
}

/** Adds the bonus. The form has its amount and purpose in one record, the service expects two fields. */
function addBonus(body: Body, { formInputJson: { salary_bonus }, hasBonus, arrival }: JobPostRecord): void {
  const isUntouched = hasBonus === arrival?.hasBonus && isSameValue(salary_bonus, arrival.record.salary_bonus);
  const { amount = null, purpose = null } = (hasBonus && salary_bonus) || {};
  Object.assign(body, { salary_bonus_value: amount, salary_bonus_type: purpose });
  if (isUntouched) restore(body, bonusTerms, arrival.sent);
  if (hasBonus) delete body.salary_bonus;
}

/** Creates the body of the request that posts the job. It doesn't change the form's own record. */
export function requestBody({ job, variant, cityOptions, skillChips, presets }: Form): Body {
  const body = written(job);
  const { formInputJson: record, arrival } = job;

  // The newer form has no question for `experience`. Its answer follows from the minimum of the range (in months).
  const { min_experience } = record.work_experience ?? {};
  const isNewRange = !isSameValue(record.work_experience, arrival?.record.work_experience);
  if (variant.newSkillsForm && isNewRange && min_experience !== undefined)
    body.experience = experienceFrom(min_experience);
  // A new employer's form can change from the newer to the older one with the city, and then hides these answers.
  if (!variant.newSkillsForm && !job.isEdit) Object.assign(body, { work_experience: null, skills_v2: [] });

  const notAsked = notAskedIn(cityOptions);
  // An edited job keeps these fields as long as the city's questions haven't been loaded.
  if (arrival && !cityOptions.isCityKnown) restore(body, notAsked, arrival.sent);
  else for (const field of notAsked) body[field] = null;

  // The form keeps the answers to questions that this job doesn't have, since its title may change again.
  if (!presets.showWFH) delete body.is_work_from_home_job;
  if (!job.isEdit && !presets.showTapOff) body.should_tap_off_job = false;
  if (!variant.role_category_collection) for (const field of departmentAndRole) delete body[field];

  // Charges that are sent back as received have no `selected`.
  const charges: Charges = Object(body.additional_charges);
  const { selected = Number(charges.amount) > 0 } = charges;
  if (!presets.showCharges) delete body.additional_charges;
  else body.additional_charges = selected ? { ...charges, selected } : { amount: 0, purpose: 'NO_CHARGES' };

  addBonus(body, job);
  if (!job.isEdit) {
    const skills = skillChips.autoAppliedSkillsData.map(({ key }) => ({ value: key, type: 'industry' }));
    body.skills_required = [...record.skills_required, ...skills];
  }

  const job_post_token = LoginModel.data.job_post_token || job.token;
  if (job_post_token) body.job_post_token = job_post_token;
  return body;
}

export interface Edit {
  body: Body;
  /** The part of the body that differs from the job post on the marketplace. */
  changes: Body;
}

/** Creates the body of the request that edits the job. It has no referrer. */
export function editBody(form: Form): Edit {
  const body = requestBody(form);
  delete body.referrer;
  const changed = form.job.changedFields.flatMap((field): readonly (keyof Body)[] =>
    field === 'salary_bonus' ? bonusTerms : [field],
  );
  return { body, changes: Object.fromEntries(changed.map((field) => [field, body[field]])) };
}

/** Makes an edit send back unchanged fields as the marketplace has them now, rather than as they were loaded. */
export function takeLatest({ changedFields, arrival }: JobPostRecord, latest: Record<string, unknown>): void {
  if (!arrival) return;
  const ours = changedFields.flatMap((field) => groups.find((group) => group.includes(field)) ?? [field]);
  arrival.sent = { ...latest, ...Object.fromEntries(ours.map((field) => [field, arrival.sent[field]])) };
}
