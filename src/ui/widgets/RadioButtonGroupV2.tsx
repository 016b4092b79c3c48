/*
 * Draws options as radio buttons or as full-width rows, and keeps the selection in the options
 * themselves instead of in a separate prop. Taps and the preselection both go through `select`,
 * which writes `selected`, hands the array to the caller and renders again. `Observer` also picks
 * up changes that other code makes to observable options.
 */
import { runInAction } from 'mobx';
import { Observer } from 'mobx-react-lite';
import { useReducer } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { useOnMount } from '@/ui/useOnMount';
import { AppTextView } from './AppTextView';
import { Choice } from './Choice';
import { type ChoiceOption } from './choiceRecords';
import { RadioCircle } from './RadioCircle';

interface RadioButtonGroupV2Props {
  options: ChoiceOption[];
  /** Called with the same array, after `selected` of its options has changed. */
  setOptions: (options: ChoiceOption[]) => void;
  /** Value of the option that is selected on mount. */
  preselection?: ChoiceOption['value'] | false | null;
  /** "radio", or any other text for full-width rows. Rows ignore `disabled` and `hideOption`. */
  type?: string;
  disabled?: boolean;
  flow?: 'vertical' | 'horizontal';
  style?: StyleProp<ViewStyle>;
}

/** A group of radio buttons that changes `selected` of its options. It ignores their `disabled`. */
export function RadioButtonGroupV2({
  options,
  setOptions,
  preselection,
  type = 'radio',
  disabled = false,
  flow = 'vertical',
  style,
}: RadioButtonGroupV2Props) {
  // The count itself is never read. Increasing it forces a render, which is needed because a React
  // state setter that gets the same array again may skip it.
  const [, redraw] = useReducer((count: number) => count + 1, 0);

  // Compares by value: with the values a, b and c, `select` of b leaves false, true, false.
  // Options that share a value are selected together, and a value that no option has clears them
  // all.
  const select = (value: ChoiceOption['value']) => {
    // One action covers the whole loop, so observers don't react to a state in between with two
    // selected options or none.
    runInAction(() => options.forEach((option) => (option.selected = option.value === value)));
    setOptions(options);
    redraw();
  };
  // Without a preselection, the options keep the `selected` they came with, and `setOptions` isn't
  // called.
  useOnMount(() => {
    if (preselection) select(preselection);
  });

  // A hidden option stays in the array, so `select` still updates it. It also keeps its position,
  // so the keys of the options after it don't shift when it is hidden or shown.
  const drawRadio = (option: ChoiceOption, position: number) =>
    !option.hideOption && (
      <Choice
        key={position}
        role="radio"
        label={option.label}
        selected={option.selected}
        disabled={disabled}
        style={[styles.radio, style]}
        onPress={() => select(option.value)}
      >
        <RadioCircle selected={option.selected} disabled={disabled} />
        <AppTextView style={[styles.radioText, disabled && styles.disabledText]}>{option.label}</AppTextView>
      </Choice>
    );

  const drawButton = (option: ChoiceOption, position: number) => (
    <Choice
      key={position}
      role="radio"
      label={option.label}
      selected={option.selected}
      style={[styles.button, option.selected && styles.selectedButton]}
      onPress={() => select(option.value)}
    >
      <AppTextView style={styles.buttonText}>{option.label}</AppTextView>
      {option.selected && <MaterialCommunityIcons name="check" size={20} color={Colors.primaryNew} />}
    </Choice>
  );

  // `flow` matters for radio buttons only; rows are always stacked.
  const isRadio = type === 'radio';
  return (
    <View accessibilityRole="radiogroup" style={isRadio && flow === 'horizontal' && styles.sideBySide}>
      <Observer>{() => options.map(isRadio ? drawRadio : drawButton)}</Observer>
    </View>
  );
}

const styles = StyleSheet.create({
  sideBySide: { flexDirection: 'row', flexWrap: 'wrap' },

  radio: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', marginVertical: 5, marginRight: 12 },
  radioText: { fontSize: 14, lineHeight: 20, color: Colors.greyText },
  disabledText: { color: Colors.greyLightNew },

  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 10,
    backgroundColor: Colors.white,
  },
  selectedButton: { borderRadius: 4, backgroundColor: 'rgba(88, 88, 88, 0.1)' },
  buttonText: { fontSize: 16, fontWeight: '700', lineHeight: 24, color: Colors.greyNew },
});
