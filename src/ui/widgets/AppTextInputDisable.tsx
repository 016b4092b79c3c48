import { Colors } from '@/ui/theme/Colors';
import { AppTextInput, type AppTextInputProps } from './AppTextInput';

type AppTextInputDisableProps = Omit<
  AppTextInputProps,
  'onFocus' | 'onBlur' | 'onSubmitEditing' | 'borderStyle' | 'valid' | 'customStyle' | 'marginBottom'
>;

/** The text field on a grey ground, for what can't be changed on this screen. */
export const AppTextInputDisable = (props: AppTextInputDisableProps) => (
  <AppTextInput {...props} customStyle={{ backgroundColor: Colors.light_grey_bg_2 }} />
);
