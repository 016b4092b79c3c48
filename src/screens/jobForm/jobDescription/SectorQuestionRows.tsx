import { runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useStore } from '@/core/stores/useStore';
import { FormController } from '@/stores/jobForm/FormController';
import { keepSectorAnswer, shownQuestions } from '@/stores/jobForm/sectorAnswers';
import { FormChips } from '../fields/FormChips';

/** What only the sector of this job is asked. */
export const SectorQuestionRows = observer(function SectorQuestionRows() {
  const form = useStore(FormController);
  return shownQuestions(form).map(({ questions: { name, title, type, options = [] } }) => {
    const isMultiple = type === 'checkbox';
    return (
      <FormChips
        key={name}
        title={title}
        data={options}
        isMultiple={isMultiple}
        error="jobSpecificQuestionError"
        onPick={(position) => {
          const chosen = options[position];
          // A tap on the only answer doesn't take it back.
          if (!isMultiple && chosen) runInAction(() => (chosen.isSelected = true));
          form.formInputError.jobSpecificQuestionError = '';
          keepSectorAnswer(form);
        }}
      />
    );
  });
});
