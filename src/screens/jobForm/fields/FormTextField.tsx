import { observer } from 'mobx-react-lite';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { isASCII } from '@/core/utility/values';
import { FormController } from '@/stores/jobForm/FormController';
import { withPlainSigns } from '@/stores/jobForm/inputCleaners';
import type { JobPost } from '@/stores/jobForm/jobPost';
import { FormInput, type FormInputProps } from './FormInput';

/** The names of the job post's text fields. */
type TextField = { [Name in keyof JobPost]-?: JobPost[Name] extends string ? Name : never }[keyof JobPost];

interface FormTextFieldProps extends Omit<FormInputProps, 'value' | 'onChangeText' | 'valid'> {
  field: TextField;
  /** Returns what to keep of the typed text. `before` is the text until then. */
  clean?: (text: string, before: string) => string;
  /**
   * Shows an error as soon as the text has a character outside ASCII, which the marketplace refuses, unless there is a
   * plain sign for it. This error alone doesn't block the next step: only the rules in `stores/jobForm/rules` do.
   */
  isPlain?: boolean;
  isValid?: (text: string) => boolean;
  /** Called on each change, before the text is stored. */
  onTyping?: () => void;
}

/** Field for a text of the job post. It reads the text itself, so that typing doesn't redraw the whole step. */
export const FormTextField = observer(function FormTextField({
  field,
  error,
  isPlain = false,
  clean = isPlain ? withPlainSigns : (text) => text,
  isValid,
  onTyping,
  ...input
}: FormTextFieldProps) {
  const { formInputJson, formInputError } = useStore(FormController);
  const value = formInputJson[field];

  const change = (text: string) => {
    onTyping?.();
    const kept = clean(text, value);
    formInputJson[field] = kept;
    if (isPlain && kept && !isASCII(kept)) formInputError[error] = AppStrings.invalid_text;
  };

  return <FormInput {...input} error={error} value={value} valid={isValid?.(value)} onChangeText={change} />;
});
