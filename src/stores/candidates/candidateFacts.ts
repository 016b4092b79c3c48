import { getSelectedLanguageKey } from '@/core/session/sessionFacts';
import { AppStrings } from '@/core/strings/AppStrings';
import { dateDiff, type DateInput } from '@/core/utility/dates';
import { DateTimeUtility } from '@/core/utility/DateTimeUtility';
import { toReplaceUnderscoreBySpace } from '@/core/utility/labels';
import type { CandidateRecord } from '@/api/endpoints/candidates';

const qualifications: Record<string, string | undefined> = {
  tenth: '10th Pass',
  less_than_tenth: 'Less than 10th pass',
  twelfth: '12th Pass',
  graduate: 'Graduate',
};

/** In another language than English the service may have put it into words itself. */
export const getQualification = (key = ''): string =>
  qualifications[key] ?? (getSelectedLanguageKey() === 'en' ? '10th pass or above' : key);

/** The lists of a job post tell nothing of who speaks none. */
export const getSpokenEnglish = ({ english }: Pick<CandidateRecord, 'english'>): string =>
  [
    AppStrings.does_not_speak_english,
    AppStrings.does_not_speak_english,
    AppStrings.speaks_thoda_english,
    AppStrings.speaks_good_english,
    AppStrings.speaks_fluent_english,
  ][english] ?? 'N/A';

const durations: Record<string, string | undefined> = {
  '1_2_years': '1-2 Years of Exp',
  '2_5_years': '2-5 Years of Exp',
  gt_2_years: '2+ Years of Exp',
  gt_5_years: '5+ Years of Exp',
};

/** The candidate's experience in the sector of the job, and the skills that come from it. */
export function experienceIn(
  industry: string,
  { candidate_experiences = [] }: Pick<CandidateRecord, 'candidate_experiences'>,
) {
  const entry = candidate_experiences.filter(({ sector }) => sector === industry).at(-1);
  if (!entry) return { experience: 'N/A', skills: '' };
  const years = durations[entry.duration ?? ''] ?? 'Fresher';
  return {
    experience: entry.sector ? `${years} in${toReplaceUnderscoreBySpace(entry.sector)}` : years,
    skills: entry.skills_text ?? '',
  };
}

/** How long ago a day was, in rough words; empty when the date can't be read. */
export function daysAgo(date: DateInput): string {
  const days = DateTimeUtility.getDaysDiff(date);
  if (days === undefined) return '';
  if (days === 0 || (days === 1 && Math.abs(dateDiff(date, 'h', Date.now())) <= 24)) return 'Today';
  if (days === 1) return '1 day ago';
  if (days <= 30) return `${days} days ago`;
  if (days <= 60) return '1 month ago';
  return days <= 90 ? '2 months ago' : '3 months ago';
}

/** Of a candidate whose first day isn't known, it is taken to be long ago. */
export const joinedAgo = ({ join_date }: CandidateRecord): string => (join_date ? daysAgo(join_date) : '3 months ago');
