import { observer } from 'mobx-react-lite';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { isASCII } from '@/core/utility/values';
import { FormController } from '@/stores/jobForm/FormController';
import type { JobPost } from '@/stores/jobForm/jobPost';
import { FormInput, type FormInputProps } from './FormInput';

/** The fields of the record that hold a text. */
type TextField = { [Name in keyof JobPost]-?: JobPost[Name] extends string ? Name : never }[keyof JobPost];

interface FormTextFieldProps extends Omit<FormInputProps, 'value' | 'onChangeText' | 'valid'> {
  field: TextField;
  /** What is kept of the typed text; `before` stood in the field until then. */
  clean?: (text: string, before: string) => string;
  /** Says at once when there is a character that the marketplace can't take. */
  isPlain?: boolean;
  isValid?: (text: string) => boolean;
  /** Called before each new text is taken. */
  onTyping?: () => void;
}

/** A text of the job post. Typing redraws this field alone. */
export const FormTextField = observer(function FormTextField({
  field,
  error,
  clean = (text) => text,
  isPlain = false,
  isValid,
  onTyping,
  ...input
}: FormTextFieldProps) {
  const { formInputJson, formInputError } = useStore(FormController);
  const value = formInputJson[field];

  const change = (text: string) => {
    onTyping?.();
    formInputJson[field] = clean(text, value);
    if (isPlain && text && !isASCII(text)) formInputError[error] = AppStrings.invalid_text;
  };

  return <FormInput {...input} error={error} value={value} valid={isValid?.(value)} onChangeText={change} />;
});
