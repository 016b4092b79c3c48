import { numberOnlyInput } from '@/stores/jobForm/inputCleaners';
import type { Bonus } from '@/stores/jobForm/jobPost';
import { FormInput, type FormInputProps } from './FormInput';

type Field = Omit<FormInputProps, 'value' | 'onChangeText'>;

interface AmountAndPurposeProps {
  terms: Bonus;
  /** Called with what is new. */
  onChange: (change: Bonus) => void;
  amount: Field;
  purpose: Field;
}

/** How much is paid, and what for. */
export const AmountAndPurpose = ({ terms, onChange, amount, purpose }: AmountAndPurposeProps) => (
  <>
    <FormInput
      keyboardType="number-pad"
      {...amount}
      value={terms.amount}
      onChangeText={(text) => onChange({ amount: numberOnlyInput(text) })}
    />
    <FormInput {...purpose} value={terms.purpose} onChangeText={(text) => onChange({ purpose: text })} />
  </>
);
