/*
 * Checks the candidate search through real HTTP requests, as the app would send them. `find` asks
 * for the matches of job post 1001, and each filter test compares the filtered answer with the
 * unfiltered one, to which it applies the same condition itself. The sorting tests only look at
 * the order of one value per candidate. The last test edits the marketplace's state directly
 * before it asks.
 */
import { Config } from '@/settings';
import { distanceBetween, type Position } from './records/cities';
import { DAY } from './records/dates';
import { useMarketplace } from './testing';

const marketplace = useMarketplace();

interface Candidate {
  city: string;
  geo_location: Position;
  last_active: string;
  candidate_experience_string: string;
  /**
   * For "-", `Number` gives NaN, which is never >= 15,000, so such candidates don't count as
   * earning enough.
   */
  current_salary: number | '-';
  candidate_experiences: { skills: string[] }[];
  candidate_languages: { data: { values: { title: string }[] }[] };
}

/**
 * Fields of `search` come last, so they replace the defaults. The limit has to exceed the number
 * of matches, or `everybody` would be cut off and the counts couldn't be compared.
 */
async function find(search: object): Promise<Candidate[]> {
  const text = JSON.stringify({ job_post_id: 1001, type: 'matched', limit: 100, ...search });
  const headers = { Authorization: 'Bearer tok-4211' };
  const answer = await fetch(`${Config.VC_URL}v3/candidates/?search=${encodeURIComponent(text)}`, { headers });
  return ((await answer.json()) as { candidates_data: { data: Candidate[] } }).candidates_data.data;
}

/** Distance (km) from the job post, which is in Andheri West. */
const distance = ({ geo_location }: Candidate) => distanceBetween({ lat: 19.136, lon: 72.829 }, geo_location);
const languagesOf = ({ candidate_languages: { data } }: Candidate) => data[0]!.values.map(({ title }) => title);

it.each<[string, object, (candidate: Candidate) => boolean]>([
  ['live near the job', { max_distance: 10 }, (one) => distance(one) <= 10],
  ['live near the job, in the older list', { location_distance: 10 }, (one) => distance(one) <= 10],
  ['never worked', { experience: ['fresher'] }, (one) => one.candidate_experience_string === 'Fresher'],
  ['worked', { experience_level: ['experience'] }, (one) => one.candidate_experience_string !== 'Fresher'],
  [
    'have a skill',
    { skills: ['Route knowledge'] },
    (one) => one.candidate_experiences[0]!.skills.includes('Route knowledge'),
  ],
  [
    'have a skill that was typed',
    { term: 'route know' },
    (one) => one.candidate_experiences[0]!.skills.includes('Route knowledge'),
  ],
  [
    'have a job that was typed',
    { term: 'delivery boy' },
    ({ candidate_experience_string }) => candidate_experience_string === 'Worked as Delivery Boy',
  ],
  ['speak a language that was typed', { term: 'tamil' }, (one) => languagesOf(one).includes('Tamil')],
  ['earn enough', { min_salary: '15000' }, ({ current_salary }) => Number(current_salary) >= 15_000],
  ['speak a language', { skills: ['Tamil'] }, (one) => languagesOf(one).includes('Tamil')],
])('finds exactly the candidates who %s', async (_, search, fits) => {
  const everybody = await find({});
  const found = await find(search);
  expect(found).toHaveLength(everybody.filter(fits).length);
  expect(found.every(fits)).toBe(true);
  // A filter that finds nobody, or one that is ignored, would prove nothing. So each needs at
  // least one match and one candidate whom it leaves out.
  expect(found.length).toBeGreaterThan(0);
  expect(found.length).toBeLessThan(everybody.length);
});

it.each<[string, object, (candidate: Candidate) => number]>([
  ['the distance', { sort: 'location' }, distance],
  ['the distance, in the older list', { sort_location: true }, distance],
  ['the last activity', { sort: 'active' }, (one) => Math.round((Date.now() - Date.parse(one.last_active)) / DAY)],
])('sorts by %s', async (_, search, value) => {
  // Rounds to hundredths, so 1.234 km becomes 123.
  const values = (await find(search)).map((one) => Math.round(value(one) * 100));
  expect(values).toEqual(values.toSorted((a, b) => a - b));
  // A list of equal values would count as sorted in whatever order it came.
  expect(new Set(values).size).toBeGreaterThan(3);
});

it('finds candidates in the city of the job post', async () => {
  Object.assign(marketplace.state.jobPosts.find(({ id }) => id === 1001)!.form, { city: 'delhi', location: 'Okhla' });
  const found = await find({});
  expect(found.length).toBeGreaterThan(10);
  expect(new Set(found.map(({ city }) => city))).toEqual(new Set(['Delhi']));
});
