import { activeDaysAgo, distanceTo, matchScoreOf, missedCallersOf, skillsOf } from './audience';
import { preselectionOf } from './candidateFilters';
import { candidatesOf, formerJobOf, type Tab } from './candidates';
import { DAY } from './dates';
import type { Employer } from './employers';
import { findTitle } from './jobCatalogue';
import type { JobPost } from './jobPosts';
import { type Person, spokenLanguages } from './people';
import type { State } from './state';

/** The filters of both candidate lists. The older list sends labels ("10th pass"), the newer one codes ("tenth"). */
export interface CandidateSearch {
  term?: string;
  gender?: string[] | string;
  qualification?: string[] | string;
  english?: (string | number)[] | string | number;
  candidate_status?: string[] | string | null;
  min_age?: string | number | null;
  max_age?: string | number | null;
  min_salary?: string | number | null;
  max_salary?: string | number | null;
  missed_call?: boolean | null;
  has_resume?: boolean;
  experience?: string[];
  experience_level?: string[];
  /** Chosen skills and languages. */
  skills?: string[];
  /** Distance (km) from the job. 0 means any distance, and 999 covers the whole city. */
  max_distance?: number;
  location_distance?: number;
  exclude_unlocked?: boolean;
  exclude_unlocked_duration?: string;
  sort?: string;
  sort_active?: boolean;
  sort_location?: boolean;
}

const codes: Record<string, string | number> = {
  '< 10th pass': 'less_than_tenth',
  '10th pass': 'tenth',
  '12th pass': 'twelfth',
  Graduate: 'graduate',
  no_english: 1,
  thoda_english: 2,
  good_english: 3,
  fluent_english: 4,
  'No English': 1,
  'Thoda English': 2,
  'Good English': 3,
  'Fluent English': 4,
};

const statusCode = (label: unknown) => String(label).toLowerCase().replaceAll(' ', '_');

const nonEmpty = <T>(value: T[] | T | null | undefined): T[] =>
  (Array.isArray(value) ? value : [value]).filter((one): one is T => one !== null && one !== undefined && one !== '');

const allows = (chosen: unknown, value: string | number) => {
  const values = nonEmpty(chosen).map((one) => String(codes[String(one)] ?? one));
  return values.length === 0 || values.includes(String(value)) || values.includes('both');
};

/** Whether an age or a salary is within the limits. If it is unknown, there must be no limit. */
const within = (value: number | undefined, min: unknown, max: unknown) =>
  value === undefined ? !min && !max : value >= Number(min || 0) && value <= Number(max || Infinity);

/**
 * Whether a candidate has one of the chosen skills or languages. A search sends both in one list, so `kind` lists
 * either all skills or all languages, and only the chosen values of that kind count.
 */
const hasOne = (chosen: string[] | undefined, kind: string[], own: string[]) => {
  const relevant = nonEmpty(chosen).filter((value) => kind.includes(value));
  return relevant.length === 0 || relevant.some((value) => own.includes(value));
};

const sortKeys: Record<string, (job: JobPost, person: Person) => number> = {
  relevance: (_, person) => -matchScoreOf(person),
  active: activeDaysAgo,
  location: distanceTo,
};

/**
 * The value by which a list is sorted, in ascending order. Without a choice, responses are sorted by the last activity,
 * and other lists by the time since the registration.
 */
const sortKeyOf = ({ sort, sort_active, sort_location }: CandidateSearch, tab: Tab) =>
  sortKeys[sort_location ? 'location' : sort_active ? 'active' : (sort ?? (tab === 'responses' ? 'active' : ''))] ??
  ((_: JobPost, { daysSinceJoined }: Person) => daysSinceJoined);

/** The candidates that match a search, and the number of those that were excluded because they are already unlocked. */
export function searchCandidates(state: State, employer: Employer, job: JobPost, tab: Tab, search: CandidateSearch) {
  const term = search.term?.trim().toLowerCase();
  const { max_distance, location_distance } = search;
  const maxDistance = Number(max_distance ?? location_distance) || Infinity;
  const missedCallers = missedCallersOf(job);
  const matching = candidatesOf[tab](state, job).filter((person) => {
    const skills = skillsOf(job, person);
    const { name, location, languages } = person;
    const text = [name, location, ...skills, ...languages, ...Object.values(formerJobOf(job, person) ?? {})].join(' ');
    const contact = state.contacts.find((known) => known.jobId === job.id && known.personId === person.id);
    const statuses = nonEmpty(search.candidate_status).map(statusCode);
    return (
      (!term || text.toLowerCase().includes(term)) &&
      allows(search.gender, person.gender) &&
      allows(search.qualification, person.qualification) &&
      allows(search.english, person.english) &&
      (statuses.length === 0 || statuses.includes(contact?.status ?? '')) &&
      (typeof search.missed_call !== 'boolean' || search.missed_call === missedCallers.includes(person)) &&
      (!search.has_resume || person.hasResume) &&
      allows(
        search.experience ?? search.experience_level,
        person.experience === 'fresher' ? 'fresher' : 'experience',
      ) &&
      hasOne(search.skills, findTitle(job.form.job_title)?.skills ?? [], skills) &&
      hasOne(search.skills, spokenLanguages, person.languages) &&
      distanceTo(job, person) <= maxDistance &&
      within(person.age, search.min_age, search.max_age) &&
      within(person.salary, search.min_salary, search.max_salary)
    );
  });

  const days = search.exclude_unlocked_duration ? parseInt(search.exclude_unlocked_duration, 10) : Infinity;
  const excludesUnlocked = search.exclude_unlocked || search.exclude_unlocked_duration;
  const since = Date.now() - days * DAY;
  const isUnlocked = (person: Person) =>
    state.contacts.some(
      ({ employerId, personId, unlockedAt }) =>
        employerId === employer.userId && personId === person.id && unlockedAt !== undefined && unlockedAt >= since,
    );
  const people = excludesUnlocked ? matching.filter((person) => !isUnlocked(person)) : matching;
  const sortKey = sortKeyOf(search, tab);
  const keys = new Map(people.map((person) => [person, sortKey(job, person)]));
  people.sort((a, b) => keys.get(a)! - keys.get(b)!);
  return { people, excludedCount: matching.length - people.length };
}

/** Number of candidates that the Database tab of a job post lists with its preselected filters. */
export function matchedCountOf(state: State, employer: Employer, job: JobPost): number {
  const { preselection } = preselectionOf(job);
  const search = { ...preselection, skills: preselection.skills.map(({ value }) => value) };
  return searchCandidates(state, employer, job, 'matched', search).people.length;
}
