/*
 * Draws a tick box with an optional label from a MobX item and reports taps with that item. It
 * holds no state of its own: a tap changes nothing on screen until the caller changes `selected`.
 * `Choice` handles the press and gets the role, label and state.
 */
import { Observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from './AppTextView';
import { Choice } from './Choice';

interface CheckboxProps<Item> {
  item: Item;
  /** Called with the item at a tap. The caller has to change `selected`. */
  updateOptions: (item: Item) => void;
  disabled?: boolean;
  /**
   * Applies only while the checkbox is enabled, since the grey label style takes its place
   * otherwise.
   */
  labelStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
}

/**
 * Generic, so that `updateOptions` receives the caller's own item type, and the very object that
 * was passed in, not a copy.
 */
export function Checkbox<Item extends { label?: string; selected?: boolean }>({
  item,
  updateOptions,
  disabled = false,
  labelStyle,
  style,
}: CheckboxProps<Item>) {
  // The item has to be read inside this function: `Observer` tracks only what is read there, so
  // reads moved above it wouldn't redraw the box when the item changes.
  return (
    <Observer>
      {() => {
        // An item without `selected` is shown as not ticked, and one without a label shows just
        // the box.
        const { label = '', selected = false } = item;
        // The disabled style comes last in the list, so for a ticked and disabled box its grey
        // background replaces the primary colour from `ticked`.
        return (
          <Choice
            role="checkbox"
            label={label}
            selected={selected}
            disabled={disabled}
            style={[styles.row, style]}
            onPress={() => updateOptions(item)}
          >
            <View
              style={[
                styles.box,
                selected && styles.ticked,
                disabled && (selected ? styles.disabledTicked : styles.disabled),
              ]}
            >
              {selected && <MaterialCommunityIcons name="check" size={10} color={Colors.white} />}
            </View>
            {label !== '' && (
              <AppTextView style={[styles.label, disabled ? styles.disabledLabel : labelStyle]}>{label}</AppTextView>
            )}
          </Choice>
        );
      }}
    </Observer>
  );
}

/**
 * `disabledTicked` sets both border and background because the two disabled styles are
 * alternatives and aren't combined.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginVertical: 5 },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 15,
    height: 15,
    marginRight: 10,
    borderWidth: 1,
    borderColor: Colors.primaryNew,
    borderRadius: 4,
    backgroundColor: Colors.white,
  },
  ticked: { backgroundColor: Colors.primary },
  disabled: { borderColor: Colors.greyLightNew },
  disabledTicked: { borderColor: Colors.greyLightNew, backgroundColor: Colors.greyLightNew },
  label: { color: Colors.greyNew },
  disabledLabel: { color: Colors.greyLightNew },
});
