import { observer } from 'mobx-react-lite';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { isASCII } from '@/core/utility/values';
import { FormController } from '@/stores/jobForm/FormController';
import type { FormErrorKey } from '@/stores/jobForm/formErrors';
import type { JobPost } from '@/stores/jobForm/jobPost';
import { AppTextInput, type AppTextInputProps } from '@/ui/widgets/AppTextInput';
import { FieldPlace } from './FormPage';
import { reportOnForm } from './reportOnForm';

/** The fields of the record that hold a text. */
type TextField = { [Name in keyof JobPost]-?: JobPost[Name] extends string ? Name : never }[keyof JobPost];

interface FormTextFieldProps extends Omit<AppTextInputProps, 'value' | 'onChangeText' | 'errorText' | 'valid'> {
  field: TextField;
  error: FormErrorKey;
  event?: string;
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
  event,
  clean = (text) => text,
  isPlain = false,
  isValid,
  onTyping,
  ...input
}: FormTextFieldProps) {
  const { formInputJson, formInputError } = useStore(FormController);
  const value = formInputJson[field];

  const change = (text: string) => {
    if (event) reportOnForm(event);
    onTyping?.();
    formInputJson[field] = clean(text, value);
    formInputError[error] = isPlain && text && !isASCII(text) ? AppStrings.invalid_text : '';
  };

  return (
    <FieldPlace errors={[error]}>
      <AppTextInput
        borderStyle="BORDER"
        inputHeight={44}
        {...input}
        value={value}
        valid={isValid?.(value)}
        errorText={formInputError[error]}
        onChangeText={change}
      />
    </FieldPlace>
  );
});
