import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { ScrollView } from '@/platform/ScrollView';
import { Colors } from '@/ui/theme/Colors';
import { useOnMount } from '@/ui/useOnMount';
import { AppTextView } from './AppTextView';
import { Chip } from './Chip';
import { Choice } from './Choice';
import { RadioCircle } from './RadioCircle';

export interface RadioOption<Key extends string | number = string | number> {
  key: Key;
  text: string;
  /** Badge with an offer. It is hidden while the option is selected. */
  chipText?: string;
  /** Text above the option. Not shown if the options are `scrollable`. */
  subheader?: string;
  /** Renders content above the option. Only used if the options are `scrollable`. */
  topRender?: (isSelected: boolean) => ReactNode;
}

interface RadioButtonGroupProps<Key extends string | number> {
  options: RadioOption<Key>[];
  selection?: Key;
  /**
   * Called at a tap, and once on mount with `preselected`. If `preselected` is missing, the call on mount clears the
   * selection.
   */
  setSelection: (key: Key | undefined) => void;
  preselected?: Key;
  disabled?: boolean;
  scrollable?: boolean;
  /** `vertical` and `boxLayout` arrange options that aren't `scrollable`. */
  vertical?: boolean;
  boxLayout?: boolean;
  selectedStyle?: StyleProp<ViewStyle>;
  notSelectedStyle?: StyleProp<ViewStyle>;
  /** These two replace the default style of the label, unless they are empty. */
  selectedTextStyle?: StyleProp<TextStyle>;
  notSelectedTextStyle?: StyleProp<TextStyle>;
}

const orOwnStyle = (style: StyleProp<TextStyle>) =>
  Object.keys(StyleSheet.flatten(style) ?? {}).length > 0 ? style : styles.label;

/** A group of radio buttons. The caller stores which one is selected. */
export function RadioButtonGroup<Key extends string | number>({
  options,
  selection,
  setSelection,
  preselected,
  disabled,
  scrollable = true,
  vertical = false,
  boxLayout = false,
  selectedStyle,
  notSelectedStyle,
  selectedTextStyle,
  notSelectedTextStyle,
}: RadioButtonGroupProps<Key>) {
  useOnMount(() => setSelection(preselected));

  const hasBadges = options.some(({ chipText }) => chipText);
  const drawOption = ({ key, text, chipText, subheader }: RadioOption<Key>, isSelected: boolean) => (
    <Choice
      role="radio"
      label={[subheader, text, !isSelected && chipText].filter(Boolean).join(', ')}
      selected={isSelected}
      disabled={disabled}
      style={[styles.option, hasBadges && styles.belowBadge, isSelected ? selectedStyle : notSelectedStyle]}
      onPress={() => setSelection(key)}
    >
      <RadioCircle selected={isSelected} />
      <AppTextView style={orOwnStyle(isSelected ? selectedTextStyle : notSelectedTextStyle)}>{text}</AppTextView>
      {!!chipText && !isSelected && (
        <Chip text={chipText} color={Colors.white} textColor={Colors.chipGreen} style={styles.badge} />
      )}
    </Choice>
  );

  if (scrollable) {
    return (
      <ScrollView
        horizontal
        accessibilityRole="radiogroup"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={hasBadges && styles.belowBadges}
      >
        {options.map((option, position) => (
          <View key={position}>
            {option.topRender?.(option.key === selection)}
            {drawOption(option, option.key === selection)}
          </View>
        ))}
      </ScrollView>
    );
  }

  const place = !vertical && (boxLayout ? styles.box : options.length === 2 && styles.half);
  return (
    <View
      accessibilityRole="radiogroup"
      style={[vertical ? styles.column : styles.row, !vertical && (boxLayout || options.length === 2) && styles.spread]}
    >
      {options.map((option, position) => (
        <View key={position} style={[styles.place, place]}>
          {!!option.subheader && (
            <AppTextView aria-hidden style={styles.subheader}>
              {option.subheader}
            </AppTextView>
          )}
          {drawOption(option, option.key === selection)}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { rowGap: 12 },
  row: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 12 },
  spread: { justifyContent: 'space-between' },
  place: { maxWidth: '100%' },
  half: { width: '50%' },
  box: { flexBasis: '45%' },

  option: { flexDirection: 'row', alignItems: 'center', minWidth: 44, marginRight: 12 },
  // Without this padding, the scroll view would cut off the badges.
  belowBadges: { paddingTop: 10 },
  // Keeps the badge from covering the text.
  belowBadge: { paddingTop: 8 },
  label: { marginRight: 10, fontSize: 16, color: Colors.primaryNew },
  subheader: { fontSize: 12, color: Colors.greyLightNew2 },
  badge: {
    position: 'absolute',
    top: -10,
    right: 8,
    width: 'auto',
    minWidth: 55,
    borderWidth: 1,
    borderColor: Colors.chipGreen,
  },
});
