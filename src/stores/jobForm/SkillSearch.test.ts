/*
 * Exercises the skill search against a marketplace that records requests and can be told to fail.
 * Each test starts with a new search and a job without skills. The help flag lies outside the
 * search and would carry over between tests, so it is cleared as well. The tests type texts, take
 * hits or suggestions, and then read the search's lists and the job's own array, into which added
 * skills are pushed.
 */
import { observable } from 'mobx';
import { AppConstants } from '@/core/AppConstants';
import { useMarketplace } from '@marketplace/testing';
import { hurryTimers } from '../../../jest/hurryTimers';
import { waitFor } from '../../../jest/waitFor';
import type { SkillDTO } from './jobPost';
import { type SkilledJob, SkillSearch } from './SkillSearch';

const marketplace = useMarketplace();
hurryTimers();

const skill = (value: string): SkillDTO => ({
  selected: true,
  is_custom: false,
  label: value,
  value,
  is_must_have: false,
  contexts: ['skill'],
});
const labels = (skills: SkillDTO[]) => skills.map(({ label }) => label);

let search: SkillSearch;
let job: SkilledJob;

beforeEach(() => {
  AppConstants.IS_SKILL_HELP_SHOWN = false;
  search = new SkillSearch();
  job = observable({ jobTitle: 'Sales Executive', sector: 'field_sales', selectedSkills: [] });
});

async function searchFor(...texts: string[]) {
  // Typed without a pause, each text cancels the timer of the one before, so only the last is
  // searched for. The list must be closed beforehand: an open one would end the wait before the
  // new search has begun.
  texts.forEach((text) => search.type(text));
  await waitFor(() => expect(search.isListShown).toBe(true));
}

it('searches once after a pause in typing, and offers the typed text itself even if the service fails', async () => {
  await searchFor('c', 'co', 'Cold#');
  expect(search.searchText).toBe('Cold');
  expect(labels(search.hits)).toEqual(['Cold', 'Cold calling']);
  expect(marketplace.requests.filter(({ path }) => path.includes('search/skill'))).toHaveLength(1);

  marketplace.fail('*search/skill*');
  search.closeList();
  await searchFor('C++ Lab+');
  // The request fails and yields no items, so only the typed text is left, cleaned from "C++ Lab+"
  // to "C Lab".
  expect(labels(search.hits)).toEqual(['C Lab']);
  search.closeList();
  search.reopenList();
  expect(search.isListShown).toBe(true);
  search.closeList();
  await searchFor('Juggling');
  search.pick(search.hits[0]!, job);
  expect(job.selectedSkills).toEqual([{ ...skill('Juggling'), is_custom: true }]);
  expect([search.searchText, search.isListShown]).toEqual(['', false]);
});

it('suggests skills for the job, then skills related to the last one, and adds none twice', async () => {
  await search.suggestForJob(job);
  const [first, second] = search.suggestedSkills;
  expect(labels(search.suggestedSkills)).toEqual(['Lead generation', 'Cold calling', 'Negotiation']);

  search.addToSelectedSkill(first!, job);
  await waitFor(() => expect(labels(search.suggestedSkills)).not.toContain('Lead generation'));
  // Values are compared trimmed and in lower case, so " LEAD_GENERATION " counts as the skill
  // already added.
  const isNew = search.addToSelectedSkill({ ...second!, value: ` ${first!.value.toUpperCase()} ` }, job);
  expect(isNew).toBe(false);
  expect(job.selectedSkills).toEqual([{ ...skill('Lead generation'), value: 'lead_generation' }]);
  await search.suggestForJob(job);
  expect(labels(search.suggestedSkills)).toEqual(['Cold calling', 'Negotiation']);
});

it('ignores late suggestions for an earlier request', async () => {
  // The delay lets the second request finish first. The first one then finds that it is no longer
  // the latest and drops its items.
  marketplace.fail('*preselection*', { status: 200, delay: 150, body: { data: [{ label: 'Late', value: 'late' }] } });
  const early = search.suggestForJob(job);
  await search.suggestFurther(job);
  await early;
  expect(labels(search.suggestedSkills)).not.toContain('Late');
});

it('opens the help automatically once, and closes it after a star or the third skill', () => {
  const add = (value: string) => search.addToSelectedSkill(skill(value), job);
  add('a');
  expect(search.isHelpShown).toBe(true);
  search.toggleIsMustHave(job.selectedSkills[0]!, job);
  expect(search.isHelpShown).toBe(false);
  // Without a star the job is back at one skill, but the flag set by the first opening keeps the
  // help closed.
  search.toggleIsMustHave(job.selectedSkills[0]!, job);
  expect(search.isHelpShown).toBe(false);

  search.isHelpShown = true;
  ['b', 'c'].forEach(add);
  expect(search.isHelpShown).toBe(false);
});
