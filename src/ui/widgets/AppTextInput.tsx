/*
 * Renders a text field with an optional title, help text and error, or a button that looks like
 * that field. The value, the error and `valid` come from the caller, and the only state kept here
 * is whether the help is open. With the "BORDER" style, each render derives a verdict from those
 * props, which sets both border and icon. The field is built once and then placed either directly
 * or inside a `Pressable`.
 */
import { useState } from 'react';
import {
  type DimensionValue,
  type KeyboardTypeOptions,
  Pressable,
  type ReturnKeyTypeOptions,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextStyle,
  View,
} from 'react-native';
import { AppStrings } from '@/core/strings/AppStrings';
import { FontAwesome5, MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { appFont } from '@/ui/theme/appFont';
import { Colors } from '@/ui/theme/Colors';
import { FormStyles } from '@/ui/theme/FormStyles';
import { Helpers } from '@/ui/theme/Helpers';
import { AppTextView } from './AppTextView';
import { ErrorText } from './ErrorText';
import { HelpBanner } from './HelpBanner';
import { Touchable } from './Touchable';

/**
 * `AppTextInputDisable` derives its props from this type by `Omit`, so a prop added here is
 * accepted there too unless it is added to that list.
 */
export interface AppTextInputProps {
  /**
   * The field is controlled: the caller has to store the text from `onChangeText` and pass it back
   * here, or the typed text doesn't stay.
   */
  value?: string;
  onChangeText?: (text: string) => void;
  placeholder?: string;
  /** The help icon is only shown together with a title. */
  title?: string;
  /** Label for screen readers, if the title isn't enough. */
  label?: string;
  helpTitle?: string;
  helpDescription?: string;
  errorText?: string;
  /** "BORDER" shows whether the value is valid, by the colour of the border and an icon. */
  borderStyle?: string;
  /**
   * Counts as true if left out. False alone gives the neutral border, since red needs an
   * `errorText`.
   */
  valid?: boolean;
  /** Whether text can be typed. If not, taps go to the element around the field. */
  editable?: boolean;
  /** Makes the field a button, for a value that is picked instead of typed. */
  onPress?: () => void;
  isMultiLine?: boolean;
  inputHeight?: number;
  width?: DimensionValue;
  /**
   * Counts characters and defaults to 100, for multi-line fields as well, so longer texts need
   * their own limit.
   */
  maxLenght?: number;
  keyboardType?: KeyboardTypeOptions;
  returnKeyType?: ReturnKeyTypeOptions;
  onFocus?: () => void;
  onBlur?: () => void;
  onSubmitEditing?: () => void;
  marginTop?: number;
  marginBottom?: number;
  customStyle?: StyleProp<TextStyle>;
}

/**
 * The error is checked first, so "Asha" with the error "Too short" is red even if `valid` is true.
 * The value is trimmed before the second check: "  " becomes empty and gets the neutral look, not
 * the green one.
 */
function verdictOn({ value, errorText, valid = true }: Pick<AppTextInputProps, 'value' | 'errorText' | 'valid'>) {
  if (errorText) return { icon: 'times-circle', iconColor: Colors.error_red, style: styles.wrong } as const;
  if (value?.trim() && valid)
    return { icon: 'check-circle', iconColor: Colors.txt_green, style: styles.right } as const;
  return { icon: 'check-circle', iconColor: Colors.text_light_grey, style: styles.open } as const;
}

/**
 * `onPress` has to stay before `editable` in the parameter list, because the default of `editable`
 * reads it and defaults are evaluated in order. A field with `onPress` is thus read-only unless
 * the caller says otherwise.
 */
export function AppTextInput({
  value = '',
  onChangeText,
  placeholder = '',
  title = '',
  label = '',
  helpTitle = '',
  helpDescription = '',
  errorText = '',
  borderStyle = 'default',
  valid,
  onPress,
  editable = !onPress,
  isMultiLine = false,
  inputHeight = 40,
  width = '100%',
  maxLenght = 100,
  keyboardType = 'default',
  returnKeyType = 'default',
  onFocus,
  onBlur,
  onSubmitEditing,
  marginTop = 25,
  marginBottom = 0,
  customStyle,
}: AppTextInputProps) {
  const [isHelpOpen, setIsHelpOpen] = useState(false);
  // Any `borderStyle` other than exactly "BORDER" leaves this undefined, and then neither the
  // border nor the icon is added.
  const verdict = borderStyle === 'BORDER' ? verdictOn({ value, errorText, valid }) : undefined;
  // With `||`, empty strings are skipped too: without label and title, a field with the
  // placeholder "City" is named "City".
  const name = label || title || placeholder;
  // For a read-only field, `pointerEvents` lets touches pass to the parent and `focusable` keeps
  // the input out of keyboard focus. `customStyle` comes last in the input's styles, so it can
  // override the height, the width and the border of the verdict.
  const field = (
    <View pointerEvents={editable ? 'auto' : 'none'} style={styles.field}>
      <TextInput
        accessibilityLabel={name}
        value={value}
        placeholder={placeholder}
        placeholderTextColor="#D3D3D3"
        editable={editable}
        focusable={editable}
        multiline={isMultiLine}
        maxLength={maxLenght}
        keyboardType={keyboardType}
        returnKeyType={returnKeyType}
        style={[
          Helpers.appInput,
          styles.input,
          isMultiLine && styles.multiLine,
          { height: inputHeight, width },
          verdict?.style,
          customStyle,
        ]}
        onChangeText={onChangeText}
        onFocus={() => onFocus?.()}
        onBlur={() => onBlur?.()}
        onSubmitEditing={() => onSubmitEditing?.()}
      />
      {verdict && <FontAwesome5 name={verdict.icon} size={16} color={verdict.iconColor} style={styles.verdict} />}
    </View>
  );

  // The open help banner reaches above the title, so both wrappers are raised: `zIndex` orders
  // siblings only, and the banner has to cover the neighbours of the whole widget as well as the
  // field below the title. The `Pressable` encloses just the field, which keeps presses on the
  // help icon from calling `onPress`. `marginTop` belongs to the heading and has no effect without
  // a title.
  return (
    <View style={[{ marginBottom }, isHelpOpen && styles.above]}>
      {title !== '' && (
        <View style={[styles.heading, { marginTop }, isHelpOpen && styles.above]}>
          <AppTextView style={[FormStyles.jobTitle, styles.title]}>{title}</AppTextView>
          {helpTitle !== '' && (
            <Touchable
              label={`${AppStrings.help}: ${helpTitle}`}
              style={styles.helpIcon}
              onPress={() => setIsHelpOpen(true)}
            >
              <MaterialCommunityIcons name="help-circle-outline" size={20} color={Colors.borderLightGrey} />
            </Touchable>
          )}
          {isHelpOpen && (
            <HelpBanner
              title={helpTitle}
              description={helpDescription}
              wrapperStyle={styles.help}
              onCrossClick={() => setIsHelpOpen(false)}
            />
          )}
        </View>
      )}
      {onPress ? (
        <Pressable accessibilityRole="button" accessibilityLabel={value ? `${name}: ${value}` : name} onPress={onPress}>
          {field}
        </Pressable>
      ) : (
        field
      )}
      {errorText !== '' && <ErrorText errorText={errorText} />}
    </View>
  );
}

/**
 * In `helpIcon`, the vertical margin of -8 cancels the padding of 8, which enlarges the touch area
 * without making the row taller. `field` takes over the top margin of `Helpers.appInput` and
 * `input` resets it to 0, so that the icon is centred on the input itself and not on input plus
 * margin.
 */
const styles = StyleSheet.create({
  above: { zIndex: 1 },
  heading: { flexDirection: 'row', alignItems: 'center' },
  title: { marginTop: 0 },
  helpIcon: { marginVertical: -8, paddingHorizontal: 4, paddingVertical: 8 },
  help: { position: 'absolute', top: -60, left: 14, width: '95%' },

  field: { flexDirection: 'row', alignItems: 'center', marginTop: Helpers.appInput.marginTop },
  input: { marginTop: 0, flexShrink: 1, paddingVertical: 0, fontFamily: appFont },
  multiLine: { paddingVertical: 8, textAlignVertical: 'top' },
  verdict: { marginLeft: 5 },
  wrong: { borderWidth: 1, borderColor: Colors.error_red },
  right: { borderWidth: 1, borderColor: Colors.txt_green },
  open: { borderWidth: 0.5, borderColor: Colors.text_black },
});
