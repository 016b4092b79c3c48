import { observer } from 'mobx-react-lite';
import { useStore } from '@/core/stores/useStore';
import { FormController } from '@/stores/jobForm/FormController';
import type { FormErrorKey } from '@/stores/jobForm/formErrors';
import { AppTextInput, type AppTextInputProps } from '@/ui/widgets/AppTextInput';
import { FieldPlace } from './FormPage';

export interface FormInputProps extends Omit<AppTextInputProps, 'errorText'> {
  error: FormErrorKey;
  event?: string;
  /** Stands above the error, and doesn't keep the employer from going on. */
  note?: string;
  onChangeText: (text: string) => void;
}

/** A text field of the form. Its error goes with the next letter. */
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
