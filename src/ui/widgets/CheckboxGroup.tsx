import { Observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from './AppTextView';
import { Checkbox } from './Checkbox';
import { Choice } from './Choice';
import { type ChoiceOption } from './choiceRecords';

/** Options need no value: they are identified by their position. */
type TickOption = Omit<ChoiceOption, 'value'>;

interface CheckboxGroupProps<Option> {
  options: Option[];
  /** Called after each change with a new array of the same option objects. */
  setOptions: (options: Option[]) => void;
  /** "checkbox", or any other text for toggle buttons. Those ignore an option's `disabled`. */
  type?: string;
  disabled?: boolean;
  /** `labelStyle` and `style` have no effect on toggle buttons. */
  labelStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
}

/** A group of checkboxes that changes `selected` of its options. It has no container of its own. */
export function CheckboxGroup<Option extends TickOption>({
  options,
  setOptions,
  type = 'checkbox',
  disabled = false,
  labelStyle,
  style,
}: CheckboxGroupProps<Option>) {
  const toggle = (option: Option) => {
    option.selected = !option.selected;
    setOptions([...options]);
  };

  const drawCheckbox = (option: Option, position: number) => (
    <Checkbox
      key={position}
      item={option}
      updateOptions={toggle}
      disabled={disabled || option.disabled}
      labelStyle={labelStyle}
      style={style}
    />
  );

  const drawButton = (option: Option, position: number) => (
    <Choice
      key={position}
      role="checkbox"
      label={option.label}
      selected={option.selected}
      disabled={disabled}
      style={[styles.button, option.selected && styles.selectedButton, position < options.length - 1 && styles.gap]}
      onPress={() => toggle(option)}
    >
      <AppTextView style={[styles.buttonText, option.selected && styles.selectedText]}>{option.label}</AppTextView>
    </Choice>
  );

  const draw = type === 'checkbox' ? drawCheckbox : drawButton;
  return (
    <Observer>{() => <>{options.map((option, position) => !option.hideOption && draw(option, position))}</>}</Observer>
  );
}

const styles = StyleSheet.create({
  button: { padding: 10, borderWidth: 1, borderColor: Colors.greyNew, borderRadius: 10, backgroundColor: Colors.white },
  selectedButton: { borderColor: Colors.primaryNew, backgroundColor: Colors.primaryNew },
  gap: { marginBottom: 5 },
  buttonText: { textAlign: 'center', color: Colors.greyNew },
  selectedText: { color: Colors.white },
});
