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

/** In languages other than English, the service may send the translated qualification instead of a key. */
export const getQualification = (key = ''): string =>
  qualifications[key] ?? (getSelectedLanguageKey() === 'en' ? '10th pass or above' : key);

/** Level 0 stands for no English, too, because the service leaves the level out for candidates who speak none. */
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

/** A candidate's experience in the job's sector, and the skills gained there. `industry` is that sector. */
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

/** How long ago a date was, in words such as "20 days ago". Empty if the date can't be read. */
export function daysAgo(date: DateInput): string {
  const days = DateTimeUtility.getDaysDiff(date);
  if (days === undefined) return '';
  if (days === 0 || (days === 1 && Math.abs(dateDiff(date, 'h', Date.now())) <= 24)) return 'Today';
  if (days === 1) return '1 day ago';
  if (days <= 30) return `${days} days ago`;
  if (days <= 60) return '1 month ago';
  return days <= 90 ? '2 months ago' : '3 months ago';
}

/** How long ago a candidate joined the marketplace. Without a date, the longest time is shown. */
export const joinedAgo = ({ join_date }: CandidateRecord): string => (join_date ? daysAgo(join_date) : '3 months ago');
