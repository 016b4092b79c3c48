import { Colors } from '@/ui/theme/Colors';
import { AppTextInput, type AppTextInputProps } from './AppTextInput';

type AppTextInputDisableProps = Omit<
  AppTextInputProps,
  'onFocus' | 'onBlur' | 'onSubmitEditing' | 'borderStyle' | 'valid' | 'customStyle' | 'marginBottom'
>;

/** A text field with a grey background, for values that can't be changed. */
export const AppTextInputDisable = (props: AppTextInputDisableProps) => (
  <AppTextInput {...props} customStyle={{ backgroundColor: Colors.light_grey_bg_2 }} />
);
