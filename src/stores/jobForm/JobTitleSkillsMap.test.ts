/*
 * Checks the lookups by title against a small hand-made table, without loading anything. A new map
 * gets the same rows before each test, so the set of titles already reported starts empty too. The
 * expectations cover titles spread over several rows, unknown titles and broken groups.
 */
import * as crashReports from '@/platform/crashReports';
import { JobTitleSkillsMap, type TitleRow } from './JobTitleSkillsMap';

/**
 * The order of the Telecaller rows matters. The third one has no groups, so collecting skills
 * stops there and "Late" from the fourth must not show up. The second has no automatic skills, so
 * those end after "phone".
 */
const rows: TitleRow[] = [
  [
    'Telecaller',
    'telecalling',
    [
      { A: { calls: 'Calling' }, B: {} },
      { C: { Headset: 1 }, D: { Desk: 1 } },
    ],
    ['phone'],
  ],
  ['telecaller', 'other', [{ A: { crm: 'CRM' } }, { C: { Laptop: 1 } }]],
  ['Telecaller', 'other', null],
  ['Telecaller', 'other', [{ A: { late: 'Late' } }], ['late']],
  ['Cook', 'cook', [{ A: { curry: 'Curry' } }, { C: { Knife: 1 } }]],
  ['Driver', 'driver', [{}, { C: null }]],
  ['Guard', 'security_guard'],
];
let table: JobTitleSkillsMap;

beforeEach(() => {
  table = new JobTitleSkillsMap();
  table.data = rows;
});

it('collects the chips of all rows of a title, up to the first row without any', () => {
  const titles = (chips: { title: string }[] | undefined) => chips?.map(({ title }) => title);
  expect(table.getJobIndustryFromTitle('TELECALLER')).toBe('telecalling');
  expect(table.getSkillSetsFromTitle('TELECALLER')).toEqual([
    { key: 'calls', title: 'Calling', isSelected: false },
    { key: 'crm', title: 'CRM', isSelected: false },
  ]);
  expect(table.getAutoAppliedSkills('Telecaller')).toEqual([{ key: 'phone' }]);
  expect(titles(table.getRequiredSkillsFromTitle('Cook'))).toEqual(['Knife']);
  expect(titles(table.getRequiredSkillsFromTitle('Guard'))).toBeUndefined();
});

it('finds nothing for an unknown title', () => {
  expect(table.getJobIndustryFromTitle('Pilot')).toBeUndefined();
  expect(table.getSkillSetsFromTitle('Pilot')).toEqual([]);
  expect(table.getAutoAppliedSkills('Pilot')).toEqual([]);
  expect(table.getRequiredSkillsFromTitle('Pilot')).toEqual([]);
});

it('reports a broken group of requirements and skips it', () => {
  // The group is null, not missing. An empty requirements object would be skipped without a
  // report.
  const report = jest.spyOn(crashReports, 'captureException');
  expect(table.getRequiredSkillsFromTitle('Driver')).toEqual([]);
  expect(report).toHaveBeenCalledWith('error in getRequiredSkillsFromTitle() for title Driver');
});
