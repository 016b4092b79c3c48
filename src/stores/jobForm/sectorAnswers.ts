import type { FormController } from './FormController';
import type { SectorQuestion } from './SectorQuestions';

/** The sector's questions that are shown for this job post. */
export const shownQuestions = ({ jobSpecificQuestion }: FormController): SectorQuestion[] =>
  Object.values(jobSpecificQuestion ?? {})
    .flat()
    .filter(({ show }) => show);

const answersTo = ({ questions }: SectorQuestion): string[] =>
  (questions.options ?? []).filter(({ isSelected }) => isSelected).map(({ title }) => title);

/** Stores an answer in the job post, which can hold only one. If there are several, the last one on the page counts. */
export function keepSectorAnswer(form: FormController): void {
  const answered = shownQuestions(form).findLast((question) => answersTo(question).length > 0);
  form.formInputJson.preferred_qualifications = answered
    ? { question: answered.questions, values: answersTo(answered) }
    : null;
}

/**
 * Call this before the step is left. Removes the answer to a question that is no longer shown, but not from a posted
 * job.
 */
export function dropHiddenAnswer(form: FormController): void {
  if (form.jobSpecificQuestion && !form.isEdit) keepSectorAnswer(form);
}

/** Selects the stored answer. A posted job without an answer doesn't get the questions. */
export function restoreSectorAnswer(form: FormController): void {
  const answer = form.formInputJson.preferred_qualifications;
  if (answer || !form.isEdit) form.updateJobSpecificQuestion();
  if (!answer) return;
  for (const { questions } of Object.values(form.jobSpecificQuestion ?? {}).flat()) {
    if (questions.name !== answer.question.name) continue;
    for (const option of questions.options ?? []) option.isSelected = answer.values.includes(option.title);
  }
}
