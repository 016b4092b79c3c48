import type { Employer } from './employers';
import type { JobPost } from './jobPosts';
import type { Person } from './people';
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
  exclude_unlocked?: boolean;
  exclude_unlocked_duration?: string;
  sort?: string;
  sort_active?: boolean;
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

/** The people that fit a search, and how many were left out because they are unlocked already. */
export function searchCandidates(
  state: State,
  employer: Employer,
  job: JobPost,
  found: Person[],
  search: CandidateSearch,
) {
  const term = search.term?.trim().toLowerCase();
  const fitting = found.filter((person) => {
    const contact = state.contacts.find((known) => known.jobId === job.id && known.personId === person.id);
    const asked = wanted(search.candidate_status).map(statusCode);
    return (
      (!term || `${person.name} ${person.location}`.toLowerCase().includes(term)) &&
      allows(search.gender, person.gender) &&
      allows(search.qualification, person.qualification) &&
      allows(search.english, person.english) &&
      (asked.length === 0 || asked.includes(contact?.status ?? '')) &&
      (typeof search.missed_call !== 'boolean' || search.missed_call === (person.id % 3 === 0)) &&
      within(person.age, search.min_age, search.max_age) &&
      within(person.salary, search.min_salary, search.max_salary)
    );
  });

  const days = search.exclude_unlocked_duration ? parseInt(search.exclude_unlocked_duration, 10) : Infinity;
  const hides = search.exclude_unlocked || search.exclude_unlocked_duration;
  const since = Date.now() - days * 86_400_000;
  const isHidden = (person: Person) =>
    state.contacts.some(
      ({ employerId, personId, unlockedAt }) =>
        employerId === employer.userId && personId === person.id && unlockedAt !== undefined && unlockedAt >= since,
    );
  const people = hides ? fitting.filter((person) => !isHidden(person)) : fitting;
  if (search.sort === 'active' || search.sort_active) people.sort((a, b) => a.daysSinceActive - b.daysSinceActive);
  return { people, hidden: fitting.length - people.length };
}
