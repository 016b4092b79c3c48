/*
 * Lets the employer edit a suggested salary range and apply it to the job post. Both fields and
 * the message below them mirror the shared store: typing writes to it, the button asks it to
 * update, and its flags then bring up the spinner, an error or a success. The card does no checks
 * of its own, and the page around it decides whether it is shown.
 */
import { observer } from 'mobx-react-lite';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useStore } from '@/core/stores/useStore';
import { ConfirmDetailStore } from '@/stores/confirmation/ConfirmDetailStore';
import { Colors } from '@/ui/theme/Colors';
import { AppTextInput } from '@/ui/widgets/AppTextInput';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ShadowCard } from '@/ui/widgets/ShadowCard';
import { Touchable } from '@/ui/widgets/Touchable';
import { UnorderedListComponent } from '@/ui/widgets/UnorderedListComponent';
import { useShowSkip } from './ConfirmationFrame';

/**
 * Shows the store's text for one end of the range and sends each edit back under the same name, so
 * the field holds no copy that could drift from what is submitted.
 */
const SalaryField = observer(function SalaryField({
  bound,
  label,
}: {
  /**
   * Serves both as the store field to read and as the first argument of typeSalary, so it has to
   * match the store's names.
   */
  bound: 'minSalary' | 'maxSalary';
  label: string;
}) {
  const store = useStore(ConfirmDetailStore);
  return (
    <View style={styles.field}>
      <AppTextInput
        label={label}
        value={store[bound]}
        keyboardType="numeric"
        returnKeyType="done"
        inputHeight={44}
        onChangeText={(text) => store.typeSalary(bound, text)}
      />
    </View>
  );
});

/** Suggests a salary range, which the employer can edit before applying it. */
export const SalaryCard = observer(function SalaryCard() {
  // The sentence on local employers uses minSalaryHeader, a field apart from the editable
  // minSalary.
  const store = useStore(ConfirmDetailStore);
  const showSkip = useShowSkip();
  // Errors and successes share one text, and the flags decide whether it shows and in which
  // colour; if both were set, the error colour would win. For example, pressing the button with an
  // empty minimum shows "Salary should be between ₹1000 to ₹100000". The live region lets
  // Android's screen reader announce the text without moving the focus.
  return (
    <View>
      <AppTextView accessibilityRole="header" style={styles.title}>
        Suggestions for your job
      </AppTextView>
      <ShadowCard style={styles.card}>
        <UnorderedListComponent styles={styles.reason}>
          <AppTextView style={styles.text}>
            {`More than 50% of employers in your area are providing salary of ${store.minSalaryHeader}`}
          </AppTextView>
        </UnorderedListComponent>
        <AppTextView style={styles.caption}>New Monthly in-hand Salary</AppTextView>
        <View style={styles.row}>
          <SalaryField bound="minSalary" label="Minimum salary" />
          <AppTextView style={styles.to}>to</AppTextView>
          <SalaryField bound="maxSalary" label="Maximum salary" />
          {store.suggestionUpdateLoader && (
            <ActivityIndicator accessibilityLabel="Saving" size="small" color={Colors.primary} style={styles.spinner} />
          )}
        </View>
        {(store.isError || store.isSuccess) && (
          <AppTextView
            accessibilityLiveRegion="polite"
            style={[styles.message, store.isError ? styles.error : styles.success]}
          >
            {store.errorSuccessMsg}
          </AppTextView>
        )}
        <Touchable style={styles.button} onPress={() => void store.updateSuggestion(showSkip)}>
          <AppTextView style={styles.buttonText}>Update Salary</AppTextView>
        </Touchable>
      </ShadowCard>
    </View>
  );
});

/**
 * Both fields have flex 1, so they share equally what the "to" leaves of the row. While the
 * spinner shows, they shrink a little to make room for it instead of pushing it out of the card.
 */
const styles = StyleSheet.create({
  title: { marginBottom: 8, fontSize: 16, fontWeight: '600', color: Colors.primary },
  card: { padding: 16, borderRadius: 6, backgroundColor: Colors.white },
  reason: { marginLeft: 0, marginRight: 0 },
  text: { flex: 1, fontSize: 14, lineHeight: 20, color: Colors.text_dark },
  caption: { marginTop: 10, fontSize: 13, fontWeight: '600', color: Colors.text_dark },
  row: { flexDirection: 'row', alignItems: 'center' },
  field: { flex: 1 },
  to: { marginTop: 8, marginHorizontal: 8, padding: 6, color: Colors.text_dark, backgroundColor: Colors.label_bg },
  spinner: { marginLeft: 8 },
  message: { marginTop: 8, fontSize: 13 },
  error: { color: Colors.error_red },
  success: { color: Colors.txt_green },
  button: {
    alignSelf: 'flex-end',
    justifyContent: 'center',
    minHeight: 44,
    marginTop: 12,
    paddingHorizontal: 16,
    borderRadius: 4,
    backgroundColor: Colors.primary,
  },
  buttonText: { fontWeight: '500', color: Colors.white },
});
