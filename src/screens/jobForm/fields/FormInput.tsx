import { observer } from 'mobx-react-lite';
import { useStore } from '@/core/stores/useStore';
import { FormController } from '@/stores/jobForm/FormController';
import type { FormErrorKey } from '@/stores/jobForm/formErrors';
import { AppTextInput, type AppTextInputProps } from '@/ui/widgets/AppTextInput';
import { FieldPlace } from './FormPage';

export interface FormInputProps extends Omit<AppTextInputProps, 'errorText'> {
  error: FormErrorKey;
  event?: string;
  /** Message above the error. Unlike an error, it doesn't block the next step. */
  note?: string;
  onChangeText: (text: string) => void;
}

/** Text field of the job form. Its error disappears when the text changes. */
export const FormInput = observer(function FormInput({ error, event, note, onChangeText, ...input }: FormInputProps) {
  const form = useStore(FormController);
  const { formInputError } = form;
  return (
    <FieldPlace errors={[error]}>
      <AppTextInput
        borderStyle="BORDER"
        inputHeight={44}
        {...input}
        errorText={[note, formInputError[error]].filter(Boolean).join('\n')}
        onChangeText={(text) => {
          if (event) form.report(event);
          formInputError[error] = '';
          onChangeText(text);
        }}
      />
    </FieldPlace>
  );
});
