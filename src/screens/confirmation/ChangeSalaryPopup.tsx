/*
 * Shows a sheet that suggests a salary and lets the user enter another one. The text and its error
 * are local state; the caller hears of a salary only when "Apply" passes the check against
 * LOWEST_SALARY. The sheet never closes itself but asks for it through onRequestClose.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { inGroupedRupees, LOWEST_SALARY } from '@/core/utility/amounts';
import { AppButton } from '@/ui/widgets/AppButton';
import { AppTextInput } from '@/ui/widgets/AppTextInput';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { CloseButton } from '@/ui/widgets/CloseButton';
import { SheetWindow } from '@/ui/widgets/SheetWindow';

interface ChangeSalaryPopupProps {
  /** The suggested salary. */
  amount?: number | string;
  /** Initial value of the text field. */
  salaryAmount?: number | string;
  onRequestClose: () => void;
  /**
   * Gets the salary as text, not as a number.
   */
  onUpdateSalary?: (salary: string) => void;
}

/** Suggests a single salary instead of a range. No screen shows it yet. */
export function ChangeSalaryPopup({
  amount = 0,
  salaryAmount = 0,
  onRequestClose,
  onUpdateSalary,
}: ChangeSalaryPopupProps) {
  // The prop is read only on mounting; a later change of salaryAmount doesn't reach the field.
  const [salary, setSalary] = useState(String(salaryAmount));
  const [error, setError] = useState('');
  // A valid salary is handed over without closing the sheet, so the caller has to do that. An
  // empty field counts as Number('') = 0.
  const apply = () => {
    if (Number(salary) < LOWEST_SALARY) setError(`Salary should be more than ${inGroupedRupees(LOWEST_SALARY)}`);
    else onUpdateSalary?.(salary);
  };
  return (
    <SheetWindow panelStyle={styles.panel} closesBeside={false} onClose={onRequestClose}>
      <View style={styles.row}>
        <AppTextView style={styles.text}>
          {'We suggest salary. '}
          <Text style={styles.amount}>{inGroupedRupees(amount)}</Text>
          {'  Update your salary below'}
        </AppTextView>
        <CloseButton onPress={onRequestClose} />
      </View>
      <AppTextInput
        value={salary}
        placeholder="Enter salary"
        keyboardType="number-pad"
        inputHeight={44}
        errorText={error}
        onChangeText={(text) => {
          // The old error goes with the first change; the new text is checked at the next "Apply".
          setError('');
          // Keeps digits only, as a number pad doesn't stop pasted text: "12,500" becomes "12500".
          setSalary(text.replace(/\D/g, ''));
        }}
      />
      <AppButton title="Apply" marginRight={0} onPress={apply} />
    </SheetWindow>
  );
}

const styles = StyleSheet.create({
  panel: { padding: 20 },
  row: { flexDirection: 'row', alignItems: 'center' },
  text: { flex: 1, fontSize: 14, lineHeight: 20 },
  amount: { fontWeight: 'bold' },
});
