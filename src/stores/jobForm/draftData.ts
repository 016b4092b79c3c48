import { toJS } from 'mobx';
import { type DraftData, type PartOfJob, partOfJob } from '@/api/endpoints/formRecords';
import { AppConstants } from '@/core/AppConstants';
import { isSameValue } from '@/core/utility/isSameValue';
import { type Charges, type JobPost, type LoadedJob, ownFields, recordOf } from './jobPost';
import type { SectorSkills } from './SkillChips';

/** The fields of a draft, with the job post's names for them. */
const names = {
  jobAddress: 'address',
  city: 'city',
  companyName: 'company_name',
  contactPersonName: 'contact_person',
  companyEmailId: 'email',
  companyPhoneNumber: 'phone_no',
  noOfOpenings: 'no_of_openings',
  maxSalary: 'max_salary',
  minSalary: 'min_salary',
  location: 'location',
  jobTitle: 'job_title',
  jobDescription: 'job_description',
  jobIndustry: 'industry',
  okayWith20calls: 'should_tap_off_job',
  isWorkFromHome: 'is_work_from_home_job',
  candidateCallTime: 'employer_availability',
  candidateCallDayCustom: 'employer_availability_days',
  candidateCallDistance: 'max_distance_allowed_in_km',
  preferred_qualifications: 'preferred_qualifications',
  interviewDetails: 'interview_timings',
  jobTimings: 'job_timings',
  jobEnglish: 'english_score',
  jobExperience: 'experience',
  jobGender: 'gender',
  jobQualification: 'qualification',
} as const satisfies Partial<Record<keyof DraftData, keyof JobPost>>;

const skillGroups = [
  'requiredExperiences',
  'compulsoryRequirements',
  'preferredExperience',
  'preferredRequirements',
  'preferredLanguage',
  'preferredSkills',
  'workExperience',
  'mustHaveDegree',
  'mustHaveCertifications',
  'mustHaveSkillSets',
  'specialityIn',
] as const satisfies readonly (keyof DraftData)[];

const isFilled = (value: unknown) => value !== '' && value !== null && value !== undefined;

const withoutEmpty = (record: object) =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => isFilled(value)));

const unique = (values: string[]) => [...new Set(values)];

const wordFor = (answer: boolean | undefined) => (answer === undefined ? undefined : answer ? 'yes' : 'no');

interface Written {
  record: JobPost;
  /** Undefined if the question isn't answered. */
  hasBonus: boolean | undefined;
  /** Undefined if the question isn't answered, or isn't asked for this job. */
  hasCharges: boolean | undefined;
  /** The keys of the selected skill chips. */
  skills: string[];
  /** The skill groups of the job's sector. */
  groups: SectorSkills[string] | undefined;
}

/** Each skill group gets all selected chips, and those of the job's skills that belong to the group. */
function skillsByGroup({ record, skills, groups = {} }: Written): Partial<Record<string, string[]>> {
  const required = record.skills_required.map(({ value }) => value);
  return Object.fromEntries(
    Object.entries(groups).flatMap(([title, group]) => {
      const name = AppConstants.PrefSKillKeyMap[title];
      const own = Object.entries(group).flat();
      return name ? [[name, unique([...skills, ...required.filter((value) => own.includes(value))])]] : [];
    }),
  );
}

/** Converts the form's content to the format of the service's drafts. */
export function toDraft(written: Written): DraftData {
  const { record, hasBonus, hasCharges } = written;
  const { amount, purpose } = record.additional_charges;
  const draft = Object.entries(names).map(([name, field]) => [name, record[field]]);
  return withoutEmpty({
    ...Object.fromEntries(draft),
    candidateCallDayCustom: record.employer_availability_days || [],
    salary_bonus: hasBonus,
    ...(record.salary_bonus && {
      salary_bonus_value: record.salary_bonus.amount,
      salary_bonus_type: record.salary_bonus.purpose,
    }),
    ...(hasCharges !== undefined && {
      additionalCharges: wordFor(hasCharges),
      additionalChargeAmount: amount,
      additionalChargePurpose: purpose,
    }),
    ...skillsByGroup(written),
  });
}

/** Converts a draft to the format of a loaded job. */
export function fromDraft(draft: DraftData): LoadedJob {
  const job = Object.entries(names).map(([name, field]) => [field, draft[name as keyof typeof names]]);
  const additional_charges: Charges = withoutEmpty({
    amount: draft.additionalChargeAmount,
    purpose: draft.additionalChargePurpose,
    selected: { yes: true, no: false }[draft.additionalCharges ?? ''],
  });
  const { salary_bonus_value: amount, salary_bonus_type: purpose } = draft;
  return withoutEmpty({
    ...Object.fromEntries(job),
    salary_bonus: amount || purpose ? { amount, purpose } : '',
    additional_charges,
    skills_required: unique(skillGroups.flatMap((name) => draft[name] ?? [])),
  });
}

export const isSameDraft = (one: DraftData, other: DraftData): boolean => isSameValue(fromDraft(one), fromDraft(other));

/** Some fields of a job post, in the format in which the phone stores them. */
export function partOf(job: JobPost, fields: readonly (keyof JobPost)[]): PartOfJob {
  const values = Object.fromEntries(fields.map((field) => [field, job[field]]));
  const skills = 'skills_required' in values && { skills_required: job.skills_required.map(({ value }) => value) };
  return partOfJob(toJS({ ...values, ...skills })) ?? {};
}

/** The fields of a job post that get lost in its draft. */
export function beyondDraft(job: JobPost, draft: DraftData): PartOfJob {
  const known = recordOf(fromDraft(draft));
  const isLost = (field: keyof JobPost) => !ownFields.includes(field) && !isSameValue(job[field], known[field]);
  return partOf(job, (Object.keys(known) as (keyof JobPost)[]).filter(isLost));
}

const valueOf = (job: LoadedJob, field: string): unknown => job[field as keyof LoadedJob];

/**
 * The fields written on this phone (`beyond`) that still apply to a job post or draft. `before` is its version when
 * they were written, and `now` the present one. Fields that have been changed elsewhere since are left out. If the
 * title or the sector has been changed, all fields are left out.
 */
export function stillBeyond(now: LoadedJob, before: LoadedJob, beyond: PartOfJob): PartOfJob {
  const isAsBefore = (field: string) => isSameValue(valueOf(now, field), valueOf(before, field));
  if (!isAsBefore('job_title') || !isAsBefore('industry')) return {};
  const applies = ([field, value]: [string, unknown]) => isAsBefore(field) && !isSameValue(valueOf(now, field), value);
  return Object.fromEntries(Object.entries(beyond).filter(applies));
}
