/*
 * Draws one question of the refund form: its label, the control that suits its type, and the error
 * text while the field is flagged. Nothing here keeps state of its own. The control shows what the
 * field holds and hands each change, and each loss of focus, to the form under the field's key.
 * Both kinds of control are locked while the form is being sent.
 */
import { StyleSheet, TextInput, View } from 'react-native';
import type { RefundAnswer, RefundForm } from '@/stores/plans/RefundForm';
import { appFont } from '@/ui/theme/appFont';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { DropDown } from '@/ui/widgets/DropDown';
import { ErrorText } from '@/ui/widgets/ErrorText';

interface FormFieldProps {
  form: RefundForm;
  field: RefundAnswer;
}

/** A field of the refund form, as configured by the marketplace. A field of an unknown type has only its label. */
export const FormField = ({ form, field }: FormFieldProps) => (
  <View style={styles.field}>
    <AppTextView style={styles.label}>{field.label}</AppTextView>
    <Input form={form} field={field} />
    {field.showError && <ErrorText errorText={field.validation_text} />}
  </View>
);

function Input({ form, field }: FormFieldProps) {
  const { key, type, label = '', placeholder, value, options = [], showError } = field;
  // The list displays labels but the form stores values, so the label of the current value is
  // looked up. If no option has that value, for instance before a choice, the lookup gives
  // undefined.
  if (type === 'dropdown') {
    return (
      <DropDown
        title={label}
        options={options}
        selected={options.find((option) => option.value === value)?.label}
        placeholder={placeholder}
        disabled={form.isSending}
        onChange={(option) => form.choose(key, option.value)}
        onDismiss={() => form.leave(key)}
      />
    );
  }
  if (type !== 'text' && type !== 'textarea') return null;
  const isLong = type === 'textarea';
  // The input needs a string, but the value may be missing or of another type: undefined becomes
  // an empty text, and 5 becomes "5".
  return (
    <TextInput
      accessibilityLabel={label}
      value={String(value ?? '')}
      placeholder={placeholder}
      placeholderTextColor={Colors.searchStringPlaceholder}
      multiline={isLong}
      editable={!form.isSending}
      style={[styles.input, isLong && styles.long, showError && styles.wrong]}
      onChangeText={(text) => form.type(key, text)}
      onBlur={() => form.leave(key)}
    />
  );
}

const styles = StyleSheet.create({
  field: { marginBottom: 14 },
  label: { marginBottom: 4, fontSize: 12, color: Colors.greyText },
  input: {
    height: 48,
    paddingHorizontal: 10,
    borderWidth: 0.5,
    borderColor: Colors.text,
    borderRadius: 5,
    fontFamily: appFont,
    fontSize: 14,
    color: Colors.text_black,
  },
  long: { height: 70, paddingVertical: 8, textAlignVertical: 'top' },
  wrong: { borderWidth: 1, borderColor: Colors.red },
});
