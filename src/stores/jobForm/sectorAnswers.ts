import type { FormController } from './FormController';
import type { SectorQuestion } from './SectorQuestions';

/** The questions of the sector that are asked for this job post. */
export const shownQuestions = ({ jobSpecificQuestion }: FormController): SectorQuestion[] =>
  Object.values(jobSpecificQuestion ?? {})
    .flat()
    .filter(({ show }) => show);

const answersTo = ({ questions }: SectorQuestion): string[] =>
  (questions.options ?? []).filter(({ isSelected }) => isSelected).map(({ title }) => title);

/** Takes the answers into the record, which has room for one question: the last that is answered. */
export function keepSectorAnswer(form: FormController): void {
  const answered = shownQuestions(form).findLast((question) => answersTo(question).length > 0);
  form.formInputJson.preferred_qualifications = answered
    ? { question: answered.questions, values: answersTo(answered) }
    : null;
}

/** Before the step is left: an answer goes when its question isn't asked any more. A posted job keeps its own. */
export function dropHiddenAnswer(form: FormController): void {
  if (form.jobSpecificQuestion && !form.isEdit) keepSectorAnswer(form);
}

/** Selects the answer that the record holds. A posted job without one isn't asked. */
export function restoreSectorAnswer(form: FormController): void {
  const answer = form.formInputJson.preferred_qualifications;
  if (answer || !form.isEdit) form.updateJobSpecificQuestion();
  if (!answer) return;
  for (const { questions } of Object.values(form.jobSpecificQuestion ?? {}).flat()) {
    if (questions.name !== answer.question.name) continue;
    for (const option of questions.options ?? []) option.isSelected = answer.values.includes(option.title);
  }
}
