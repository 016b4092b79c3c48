import type { Position } from '@/api/endpoints/candidateRecord';
import type { CandidateRecord } from '@/api/endpoints/candidates';
import { inRupees } from '@/core/utility/amounts';
import { capitalize } from '@/core/utility/labels';
import {
  getDistance,
  getLastActiveString,
  getLastUnlockedTagString,
  tabIndexMappings,
} from '@/stores/candidateDatabase/databasePageHelpers';

const PLACE_LENGTH = 30;

/** The distance between the job and the candidate, such as "3.2 Kms". Null if one of the places isn't known. */
export function distanceTo({ geo_location: home }: CandidateRecord, job?: Position): string | null {
  const distance = getDistance(job?.lat, job?.lon, home?.lat, home?.lon);
  return distance && `${distance} Kms`;
}

export const nameOf = ({ full_name = '' }: CandidateRecord): string => capitalize(full_name);

/** Label for screen readers: adds the candidate's name to the title of a button that is on every card. */
export const labelFor = (candidate: CandidateRecord, title: string): string =>
  [title, nameOf(candidate)].filter(Boolean).join(', ');

export const placeOf = ({ location, city }: CandidateRecord): string =>
  [location, city && capitalize(city)].filter(Boolean).join(', ');

export const shortened = (place: string): string =>
  place.length > PLACE_LENGTH ? `${place.slice(0, PLACE_LENGTH + 1)}...` : place;

/** Undefined if the salary isn't known. */
export const salaryOf = ({ current_salary }: CandidateRecord): string | undefined =>
  current_salary && current_salary !== '-' ? inRupees(current_salary) : undefined;

/** Puts the skills that the job requires first, in the order of the job post. */
export function sortedSkills(skills: readonly string[], wanted: readonly (string | number)[]): string[] {
  const place = (skill: string) => (wanted.includes(skill) ? wanted.indexOf(skill) : wanted.length);
  return [...skills].sort((one, other) => place(one) - place(other));
}

/**
 * The line above a card's buttons, such as "Last active today  |  Has resume". On the Responses tab, the newer card
 * (`isIteration`) also says when the candidate has responded and was unlocked.
 */
export function supplementaryLine(
  candidate: CandidateRecord,
  { tab, jobTitle, isIteration }: { tab: number; jobTitle?: string; isIteration: boolean },
): string {
  const { mobile_no, last_active, has_resume, applied_job_count, responses_tab_ts_tag } = candidate;
  if (tab === tabIndexMappings.unlocked) return '';
  const applications =
    applied_job_count && `Applied for ${applied_job_count} ${jobTitle ?? ''} job${applied_job_count > 1 ? 's' : ''}`;
  const base = [getLastActiveString(last_active), has_resume && 'Has resume', applications]
    .filter(Boolean)
    .join('  |  ');
  const line = mobile_no ? '' : base;
  if (tab !== tabIndexMappings.responses || !isIteration) return line;
  const known = mobile_no ? getLastUnlockedTagString(candidate.unlocked_timestamp, candidate.unlocked_job_title) : line;
  return [responses_tab_ts_tag, known].filter(Boolean).join(' | ');
}
