/*
 * Draws two number fields side by side for the lowest and the highest age, with one shared error
 * message below them. The ages live in the page object, which gets each edit back through
 * `setAge`, while the message is read from the form store.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useStore } from '@/core/stores/useStore';
import { FormController } from '@/stores/jobForm/FormController';
import { numberOnlyInput } from '@/stores/jobForm/inputCleaners';
import type { AgeRange } from '@/stores/jobForm/jobPost';
import { AppTextInput } from '@/ui/widgets/AppTextInput';
import { ErrorText } from '@/ui/widgets/ErrorText';
import type { AdditionalInfoPage } from './AdditionalInfoPage';

export const AgeInputs = observer(function AgeInputs({ page }: { page: AdditionalInfoPage }) {
  const { ageError } = useStore(FormController).formInputError;
  // Builds either field. An edit spreads the current range first, so typing a maximum keeps the
  // minimum entered before. An age that isn't set becomes an empty field instead of the text
  // "undefined".
  const input = (end: keyof AgeRange, title: string, placeholder: string) => (
    <View style={styles.input}>
      <AppTextInput
        title={title}
        placeholder={placeholder}
        keyboardType="number-pad"
        marginTop={0}
        inputHeight={44}
        value={String(page.age?.[end] ?? '')}
        onChangeText={(text) => page.setAge({ ...page.age, [end]: numberOnlyInput(text) })}
      />
    </View>
  );
  return (
    <>
      <View style={styles.row}>
        {input('min_age', 'Minimum Age', 'Eg: 18')}
        {input('max_age', 'Maximum Age', 'Eg: 40')}
      </View>
      {ageError !== '' && <ErrorText errorText={ageError} />}
    </>
  );
});

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 12 }, input: { flex: 1 } });
