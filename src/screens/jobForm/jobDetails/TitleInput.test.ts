/*
 * Runs `TitleInput` against a real form store and a small table of titles with their sectors. The
 * first tests cover typing, picking and tapping beside the input. The `describe.each` block
 * repeats its tests for both kinds of form, starting from a picked title with a corrected sector
 * and a chosen skill. The last tests cover the delay after a blur and the minimum length; where
 * the delay doesn't matter, `commit()` is called directly.
 */
import { toJS } from 'mobx';
import { forgetAccountData } from '@/core/session/accountData';
import { getStore } from '@/core/stores/useStore';
import { FormController } from '@/stores/jobForm/FormController';
import { JobTitleSkillsMap } from '@/stores/jobForm/JobTitleSkillsMap';
import { useMarketplace } from '@marketplace/testing';
import { waitFor } from '../../../../jest/waitFor';
import { TitleInput } from './TitleInput';

useMarketplace();

let form: FormController;
let title: TitleInput;

beforeEach(() => {
  forgetAccountData();
  form = new FormController();
  const titles = getStore(JobTitleSkillsMap);
  titles.data = [
    ['Sales (Field)', 'field_sales'],
    ['Telesales', 'telecalling'],
  ];
  // Suggestions are filtered from the list of titles, not from `data`, so this follows the change
  // of the table.
  titles.getJobTitles();
  title = new TitleInput(form);
});

it('drops characters that a title can’t have, and suggests known titles that contain the text', () => {
  title.type('s@les (f#');
  expect([title.jobTitle, title.suggestions]).toEqual(['sles (f', []]);
  title.type('SALES');
  expect(title.suggestions.map(({ name }) => name)).toEqual(['Sales (Field)', 'Telesales']);
  title.type('x'.repeat(40));
  expect(title.jobTitle).toHaveLength(35);
});

it('takes the sector from a known title, and asks for the sector of any other title', () => {
  title.pick({ name: 'Telesales' });
  expect(form.formInputJson).toMatchObject({ job_title: 'Telesales', industry: 'telecalling' });
  expect(form.showIndustry).toBe(false);

  // Nothing was typed since the pick, so this returns early and doesn't ask for the sector.
  title.commit();
  expect([form.formInputJson.industry, form.showIndustry]).toEqual(['telecalling', false]);
  title.type('C++ Trainer');
  title.commit();
  expect([form.formInputJson.job_title, form.showIndustry]).toEqual(['C Trainer', true]);
});

it('takes the sector from a known title that was typed before, and left without a sector', () => {
  title.type('Telesales');
  title.commit();
  // The detour makes "Telesales" the former title, remembered with an empty sector. Such a title
  // isn't restored, so the sector from the table stands.
  for (const name of ['Sales (Field)', 'Telesales']) title.pick({ name });
  expect(form.formInputJson.industry).toBe('telecalling');
});

it('shows the sector of a picked title after a tap beside the input, but only if there is a title', () => {
  title.tapBeside();
  expect(form.showIndustry).toBe(false);
  title.pick({ name: 'Telesales' });
  title.tapBeside();
  expect([form.formInputJson.industry, form.showIndustry]).toEqual(['telecalling', true]);

  // Corrects the sector by hand. Coming back to "Telesales" first sets "telecalling" from the
  // table and then restores "cook", with the sector shown again.
  form.formInputJson.industry = 'cook';
  for (const name of ['Sales (Field)', 'Telesales']) title.pick({ name });
  expect([form.formInputJson.industry, form.showIndustry]).toEqual(['cook', true]);
});

it('removes the skills of the former title, except those that the new title has, too', () => {
  const titles = getStore(JobTitleSkillsMap);
  titles.data = [
    ['Telesales', 'telecalling', [{ Skills: { hindi: 'Hindi', cold_calling: 'Cold calling' } }], ['phone']],
    ['Teacher', 'teaching', [{ Skills: { maths: 'Maths', hindi: 'Hindi' } }], []],
  ];
  title.pick({ name: 'Telesales' });
  form.getSkills(form.skillsData.map((chip) => ({ ...chip, isSelected: true })));

  title.type('Teacher');
  title.commit();
  expect(form.skillsData.map(({ title: name }) => name)).toEqual(['Maths', 'Hindi']);
  // "hindi" is offered for both titles and stays chosen; "maths" is offered, but was never chosen.
  expect(form.formInputJson.skills_required.map(({ value }) => value)).toEqual(['hindi']);
});

describe.each([
  ['department and role', true],
  ['the sector', false],
])('in a form that asks for %s', (_, role_category_collection) => {
  const pick = (name: string) => {
    title.type(name);
    title.pick({ name });
  };
  const write = (text: string) => {
    title.type(text);
    title.commit();
  };

  beforeEach(async () => {
    Object.assign(form, { role_category_collection });
    pick('Telesales');
    // An answer that came later could overwrite the role that is set below.
    await waitFor(() => expect(form.departmentsLoading).toBe(false));
    const role = { jobcategory_constant_value: 'sales', rolecategory_constant_value: 'telesales' };
    Object.assign(form.formInputJson, { industry: 'cook', ...(role_category_collection && role) });
    // Comes before the skill is set, since a change of sector drops skills.
    await form.setIndustryRelatedData();
    const skill = { label: 'Hindi', value: 'hindi', selected: true, is_must_have: true, contexts: [] };
    Object.assign(form.formInputJson, { gender: 'male', skills_v2: [skill] });
  });

  // The first two cases return before anything is stored: "Telesales " equals the stored title
  // apart from its blank, and the second pick has the name that is both picked and stored. The
  // other two store a second title, so the fields of "Telesales" have to come back from `#former`.
  it.each([
    ['a word is typed and deleted', () => ['Telesales x', 'Telesales '].forEach((text) => title.type(text))],
    ['the title is picked again', () => pick('Telesales')],
    ['another title was stored in between', () => ['Telesales x', 'Telesales'].forEach(write)],
    [
      'the title is picked after another one',
      () => {
        write('Cat sitter');
        pick('Telesales');
      },
    ],
  ])('changes nothing if %s', (__, touch) => {
    // A plain copy is needed: the record itself is changed in place and would be compared with
    // itself.
    const before = toJS(form.formInputJson);
    touch();
    title.commit();
    expect(form.formInputJson).toEqual(before);
  });

  it('keeps the chosen skills as long as the sector stays', async () => {
    const { formInputJson: record } = form;
    const skills = () => [...record.skills_required, ...record.skills_v2].map(({ value }) => value);
    const choose = (value: string, is_custom: boolean) =>
      record.skills_v2.push({ selected: true, label: value, value, is_custom, is_must_have: false, contexts: [] });
    const setSector = (industry: string) => {
      record.industry = industry;
      return form.setIndustryRelatedData();
    };
    form.sectorSkill = { cook: { Skills: { Tandoor: 'Tandoor' } } };
    form.getSkills(form.skillsData.map((chip) => ({ ...chip, isSelected: true })));
    write('Telesales for office');
    await setSector('cook');
    expect(skills()).toEqual(['Tandoor', 'hindi']);
    choose('crm', false);
    choose('Polite', true);
    write('Telesales');
    expect(skills()).toEqual(['Tandoor', 'hindi', 'crm', 'Polite']);
    // "crm" was chosen in the same way, but only the skill marked as custom outlives the change of
    // sector.
    write('Driver');
    await setSector('driver');
    expect(skills()).toEqual(['Polite']);
  });

  it('keeps the latest requirements when a former title comes back', () => {
    write('Lion Tamer');
    // The setup stored "male" while the title was "Telesales". Gender must not be among the
    // restored fields, or this later choice would be lost.
    form.getGender(1);
    write('Telesales');
    expect(form.formInputJson.gender).toBe('female');
  });

  it('brings back sector, skills and valid fields with a former title, also after another suggestion', () => {
    const { industry, skills_v2 } = toJS(form.formInputJson);
    pick('Sales (Field)');
    // Validates with an empty sector, so any error this sets has to be gone after the pick.
    form.formInputJson.industry = '';
    form.validateData();
    pick('Telesales');
    expect(form.formInputJson).toMatchObject({ industry, skills_v2 });
    const errors = { jobIndustryError: '', jobCategoryError: '', roleCategoryError: '', jobAndRoleCategoryError: '' };
    expect(form.formInputError).toMatchObject(errors);
  });
});

it('stores a typed title after the field has lost the focus, unless a suggestion was tapped', async () => {
  title.type('Tele');
  title.leave();
  title.pick({ name: 'Telesales' });
  // Outlasts the 200 ms delay after a blur, so a commit of "Tele" would show by now.
  await new Promise((resolve) => setTimeout(resolve, 250));
  expect(form.formInputJson.job_title).toBe('Telesales');

  title.type('Cat');
  title.leave();
  await waitFor(() => expect(form.formInputError.jobTitleError).toBe('Job title should be minimum of 4 characters'));
  expect(form.formInputJson.job_title).toBe('Cat');
});

it('refuses a short title if it was typed, but not if it was picked', () => {
  // The blank at the end doesn't count, so this has three characters, not four.
  title.type('Cat ');
  title.commit();
  expect(form.formInputError.jobTitleError).toBe('Job title should be minimum of 4 characters');

  title.pick({ name: 'HR' });
  // Typing leads back to the picked "HR", which is exempt from the minimum length.
  for (const text of ['HRx', 'HR ']) title.type(text);
  title.commit();
  expect(form.formInputError.jobTitleError).toBe('');
});
