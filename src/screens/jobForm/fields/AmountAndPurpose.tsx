import { numberOnlyInput } from '@/stores/jobForm/inputCleaners';
import type { Bonus } from '@/stores/jobForm/jobPost';
import { FormInput, type FormInputProps } from './FormInput';

type Field = Omit<FormInputProps, 'value' | 'onChangeText'>;

interface AmountAndPurposeProps {
  terms: Bonus;
  /** Called with the field that has changed. */
  onChange: (change: Bonus) => void;
  amount: Field;
  purpose: Field;
}

/** Fields for the amount and the purpose of a payment: a bonus or a deposit. */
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
