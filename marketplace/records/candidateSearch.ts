import { activeDaysAgo, distanceTo, matchScoreOf, missedCallersOf, skillsOf } from './audience';
import { candidatesOf, type Tab } from './candidates';
import { DAY } from './dates';
import type { Employer } from './employers';
import { findTitle } from './jobCatalogue';
import type { JobPost } from './jobPosts';
import { type Person, spokenLanguages } from './people';
import type { State } from './state';

/**
 * The filters of both candidate lists. The older list names values by their labels ("10th pass"), the
 * newer one by their codes ("tenth").
 */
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
  /** Also holds the chosen languages. */
  skills?: string[];
  /** In kilometres; 999 and 0 stand for the whole city. */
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

const wanted = <T>(value: T[] | T | null | undefined): T[] =>
  (Array.isArray(value) ? value : [value]).filter((one): one is T => one !== null && one !== undefined && one !== '');

const allows = (chosen: unknown, value: string | number) => {
  const values = wanted(chosen).map((one) => String(codes[String(one)] ?? one));
  return values.length === 0 || values.includes(String(value)) || values.includes('both');
};

const within = (value: number, min: unknown, max: unknown) =>
  value >= Number(min || 0) && value <= Number(max || Infinity);

/** Of the chosen values that are of the same kind as a person's, one is enough. */
const hasOne = (chosen: string[] | undefined, kind: string[], own: string[]) => {
  const asked = wanted(chosen).filter((value) => kind.includes(value));
  return asked.length === 0 || asked.some((value) => own.includes(value));
};

const orders: Record<string, (job: JobPost, person: Person) => number> = {
  relevance: (_, person) => -matchScoreOf(person),
  active: activeDaysAgo,
  location: distanceTo,
};

/** What a list is sorted by, the smallest first: new responses, and new people otherwise, unless something is asked. */
const orderOf = ({ sort, sort_active, sort_location }: CandidateSearch, tab: Tab) =>
  orders[sort ?? (sort_location ? 'location' : sort_active || tab === 'responses' ? 'active' : '')] ??
  ((_: JobPost, { daysSinceJoined }: Person) => daysSinceJoined);

/** The people that fit a search, and how many were left out because they are unlocked already. */
export function searchCandidates(state: State, employer: Employer, job: JobPost, tab: Tab, search: CandidateSearch) {
  const term = search.term?.trim().toLowerCase();
  const { max_distance, location_distance } = search;
  const reach = Number(max_distance ?? location_distance) || Infinity;
  const missedCallers = missedCallersOf(job);
  const fitting = candidatesOf[tab](state, job).filter((person) => {
    const contact = state.contacts.find((known) => known.jobId === job.id && known.personId === person.id);
    const asked = wanted(search.candidate_status).map(statusCode);
    return (
      (!term || `${person.name} ${person.location}`.toLowerCase().includes(term)) &&
      allows(search.gender, person.gender) &&
      allows(search.qualification, person.qualification) &&
      allows(search.english, person.english) &&
      (asked.length === 0 || asked.includes(contact?.status ?? '')) &&
      (typeof search.missed_call !== 'boolean' || search.missed_call === missedCallers.includes(person)) &&
      (!search.has_resume || person.hasResume) &&
      allows(
        search.experience ?? search.experience_level,
        person.experience === 'fresher' ? 'fresher' : 'experience',
      ) &&
      hasOne(search.skills, findTitle(job.form.job_title)?.skills ?? [], skillsOf(job, person)) &&
      hasOne(search.skills, spokenLanguages, person.languages) &&
      distanceTo(job, person) <= reach &&
      within(person.age, search.min_age, search.max_age) &&
      within(person.salary, search.min_salary, search.max_salary)
    );
  });

  const days = search.exclude_unlocked_duration ? parseInt(search.exclude_unlocked_duration, 10) : Infinity;
  const hides = search.exclude_unlocked || search.exclude_unlocked_duration;
  const since = Date.now() - days * DAY;
  const isHidden = (person: Person) =>
    state.contacts.some(
      ({ employerId, personId, unlockedAt }) =>
        employerId === employer.userId && personId === person.id && unlockedAt !== undefined && unlockedAt >= since,
    );
  const people = hides ? fitting.filter((person) => !isHidden(person)) : fitting;
  const order = orderOf(search, tab);
  const place = new Map(people.map((person) => [person, order(job, person)]));
  people.sort((a, b) => place.get(a)! - place.get(b)!);
  return { people, hidden: fitting.length - people.length };
}
