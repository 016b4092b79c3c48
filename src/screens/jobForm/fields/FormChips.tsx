import { runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useStore } from '@/core/stores/useStore';
import { FormController } from '@/stores/jobForm/FormController';
import type { FormErrorKey } from '@/stores/jobForm/formErrors';
import type { ChipItem } from '@/ui/widgets/choiceRecords';
import { Chips } from '@/ui/widgets/Chips';
import { FieldPlace } from './FormPage';

interface FormChipsProps {
  title: string;
  data: ChipItem[];
  /** Called with the position of the tapped chip. */
  onPick: (position: number) => void;
  error?: FormErrorKey;
  /** Several chips may be chosen. */
  isMultiple?: boolean;
  /** Key of the chip with the "Relevant" tag. Null while it is loading, undefined if no chip can have the tag. */
  relevant?: string | number | null;
}

/** Question of the job form that is answered with chips. */
export const FormChips = observer(function FormChips({
  title,
  data,
  onPick,
  error,
  isMultiple = false,
  relevant,
}: FormChipsProps) {
  const { formInputError } = useStore(FormController);
  const pick = (picked: number) => {
    // `Chips` deselects a selected chip when it is tapped. Here the answer stays.
    if (!isMultiple) runInAction(() => data.forEach((chip, position) => (chip.isSelected = position === picked)));
    onPick(picked);
  };
  return (
    <FieldPlace errors={error ? [error] : []}>
      <Chips
        title={title}
        data={data}
        fontSize={12}
        isSingleSelect={!isMultiple}
        errorText={error && formInputError[error]}
        showTag={relevant !== undefined}
        showTagFor={relevant ?? undefined}
        onClick={pick}
      />
    </FieldPlace>
  );
});
