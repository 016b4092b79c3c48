/*
 * Tests how a job post's single stored answer follows the options selected in the sector's
 * questions. Each test starts with a new form that has two questions, selects options through
 * `choose`, and reads the stored result through `answer`.
 */
import { forgetAccountData } from '@/core/session/accountData';
import { FormController } from './FormController';
import { dropHiddenAnswer, keepSectorAnswer, restoreSectorAnswer, shownQuestions } from './sectorAnswers';

/**
 * It has neither `show` nor `options`, which the helpers below rely on, so
 * `updateJobSpecificQuestion` must run before `choose`.
 */
const question = (name: string, values: string[]) => ({ questions: { name, title: name, values } });

let form: FormController;
/**
 * The position counts shown questions only. Every option of the question is set, so a call without
 * titles clears its answer.
 */
const choose = (position: number, ...titles: string[]) => {
  for (const option of shownQuestions(form)[position]!.questions.options!)
    option.isSelected = titles.includes(option.title);
  keepSectorAnswer(form);
};
const answer = () => {
  const { question: asked, values } = form.formInputJson.preferred_qualifications ?? {};
  return asked && [asked.name, ...(values ?? [])];
};

beforeEach(() => {
  forgetAccountData();
  form = new FormController();
  form.formInputJson.industry = 'delivery';
  form.jobSpecificQuestion = {
    delivery: [question('licence', ['2 wheeler', '4 wheeler']), question('shift', ['Day', 'Night'])],
  };
  form.updateJobSpecificQuestion();
});

// Clearing the second question brings back the first one's answer, because its options are still
// selected.
it('stores the answer to the last question that has one', () => {
  choose(0, '2 wheeler', '4 wheeler');
  expect(answer()).toEqual(['licence', '2 wheeler', '4 wheeler']);
  choose(1, 'Night');
  expect(answer()).toEqual(['shift', 'Night']);
  choose(1);
  expect(answer()).toEqual(['licence', '2 wheeler', '4 wheeler']);
  choose(0);
  expect(form.formInputJson.preferred_qualifications).toBeNull();
});

// Clearing the options also sets the stored answer to null, so it is put back by hand before
// restoring.
it('selects the stored answer again', () => {
  choose(0, '4 wheeler');
  const kept = form.formInputJson.preferred_qualifications;
  choose(0);
  form.formInputJson.preferred_qualifications = kept;
  restoreSectorAnswer(form);
  expect(shownQuestions(form)[0]!.questions.options!.map(({ isSelected }) => isSelected)).toEqual([false, true]);
});

// Restoring only hides the question. The stored licence answer stays until `dropHiddenAnswer`
// stores the answers again from the shown questions.
it('hides a question that another city does not have, and removes its answer', () => {
  form.jobSpecificQuestion!.delivery![0]!.conditions = { cities: ['mumbai'] };
  form.formInputJson.city = 'mumbai';
  restoreSectorAnswer(form);
  choose(0, '2 wheeler');
  form.formInputJson.city = 'nagpur';
  restoreSectorAnswer(form);
  expect(shownQuestions(form).map(({ questions }) => questions.name)).toEqual(['shift']);
  expect(answer()).toEqual(['licence', '2 wheeler']);
  dropHiddenAnswer(form);
  expect(answer()).toBeUndefined();
});

it('keeps the answer of a posted job', () => {
  choose(0, '2 wheeler');
  form.editData = { id: 1 };
  // An empty object is still truthy, so only the check of `isEdit` keeps the answer from being
  // replaced with null.
  form.jobSpecificQuestion = {};
  dropHiddenAnswer(form);
  expect(answer()).toEqual(['licence', '2 wheeler']);
});
