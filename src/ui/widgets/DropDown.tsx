import { type Ref, useImperativeHandle, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from './AppTextView';
import { PickList } from './PickList';
import { SheetHeader } from './SheetHeader';
import { SheetWindow } from './SheetWindow';
import { Touchable } from './Touchable';

export interface DropDownOption {
  label: string;
  value: string | number;
}

export interface DropDownHandle {
  open: () => void;
}

interface DropDownProps<Option extends DropDownOption> {
  ref?: Ref<DropDownHandle>;
  /** Title of the open list. */
  title: string;
  options: readonly Option[];
  /** Label of the selected option. */
  selected?: string | null;
  placeholder?: string;
  disabled?: boolean;
  /** Name of the person whom the choice is about, for screen readers. Needed if several fields have the same title. */
  owner?: string;
  /** Style of the closed field. */
  style?: StyleProp<ViewStyle>;
  onChange: (option: Option) => void;
  /** Called when the list is closed without a choice. */
  onDismiss?: () => void;
}

/** A field that opens a list of options, from which one can be chosen. */
export function DropDown<Option extends DropDownOption>({
  ref,
  title,
  options,
  selected,
  placeholder = '',
  disabled,
  owner,
  style,
  onChange,
  onDismiss,
}: DropDownProps<Option>) {
  const text = selected || placeholder;
  const [isOpen, setIsOpen] = useState(false);
  useImperativeHandle(ref, () => ({ open: () => setIsOpen(true) }), []);
  const close = () => {
    setIsOpen(false);
    onDismiss?.();
  };

  const pick = (position: number) => {
    const option = options[position];
    setIsOpen(false);
    if (option) onChange(option);
  };

  return (
    <View>
      <Touchable
        label={[text === title ? title : `${title}: ${text}`, owner].filter(Boolean).join(', ')}
        disabled={disabled}
        style={[styles.field, style]}
        onPress={() => setIsOpen(true)}
      >
        <AppTextView style={selected ? styles.selected : styles.placeholder}>{text}</AppTextView>
        <MaterialCommunityIcons name="chevron-down" size={20} color={Colors.text} />
      </Touchable>
      {isOpen && (
        <SheetWindow panelStyle={styles.sheet} onClose={close}>
          <SheetHeader title={title} onClose={close} />
          <PickList
            data={options.map(({ label }) => ({ title: label, isSelected: label === selected }))}
            onPick={pick}
          />
        </SheetWindow>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    paddingHorizontal: 10,
    borderWidth: 0.5,
    borderColor: Colors.text,
    borderRadius: 5,
  },
  selected: { fontSize: 14, color: Colors.primary },
  placeholder: { fontSize: 14, color: Colors.text_light_grey },
  sheet: { maxHeight: '70%', paddingHorizontal: 20, paddingBottom: 10 },
});
