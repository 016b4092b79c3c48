import type { FormErrorKey } from '@/stores/jobForm/formErrors';
import { AppTextInput, type AppTextInputProps } from '@/ui/widgets/AppTextInput';
import { AppTextInputDisable } from '@/ui/widgets/AppTextInputDisable';
import { FieldPlace } from './FormPage';

interface PickedFieldProps extends Pick<AppTextInputProps, 'placeholder' | 'helpTitle' | 'helpDescription'> {
  title: string;
  value: string;
  error: FormErrorKey;
  errorText: string;
  /** Opens the picker. Without it the field is locked. */
  onPress?: () => void;
}

/** A field whose value is picked, not typed. */
export function PickedField({ error, onPress, ...field }: PickedFieldProps) {
  return (
    <FieldPlace errors={[error]}>
      {onPress ? (
        <AppTextInput borderStyle="BORDER" inputHeight={44} onPress={onPress} {...field} />
      ) : (
        <AppTextInputDisable inputHeight={44} editable={false} {...field} />
      )}
    </FieldPlace>
  );
}
