/*
 * Draws one row of chips for each question that `shownQuestions` yields for the form, and hands
 * the form to `keepSectorAnswer` after each pick.
 */
import { observer } from 'mobx-react-lite';
import { useStore } from '@/core/stores/useStore';
import { FormController } from '@/stores/jobForm/FormController';
import { keepSectorAnswer, shownQuestions } from '@/stores/jobForm/sectorAnswers';
import { FormChips } from '../fields/FormChips';

export const SectorQuestionRows = observer(function SectorQuestionRows() {
  const form = useStore(FormController);
  return shownQuestions(form).map(({ questions: { name, title, type, options = [] } }) => (
    <FormChips
      key={name}
      title={title}
      data={options}
      isMultiple={type === 'checkbox'}
      error="jobSpecificQuestionError"
      onPick={() => {
        // The rows share this error text, so a pick in one row clears it for the others, too.
        form.formInputError.jobSpecificQuestionError = '';
        keepSectorAnswer(form);
      }}
    />
  ));
});
