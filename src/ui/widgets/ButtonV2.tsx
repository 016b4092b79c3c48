/*
 * Draws a button whose colours come from a table of looks, chosen by `type` and by whether it is
 * disabled. The caller's `style` and `textStyle` are applied after the look and can override it.
 * The content is either a spinner or the title with an optional icon, and `Touchable` gets the
 * label, the busy state and the press handler.
 */
import {
  ActivityIndicator,
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { useColumnWidth } from '@/ui/theme/column';
import { AppTextView } from './AppTextView';
import { Touchable } from './Touchable';

const filled = (backgroundColor: string): ViewStyle => ({ backgroundColor, borderRadius: 5 });
const outlined = (borderColor: string, borderWidth: number): ViewStyle => ({
  borderColor,
  borderWidth,
  borderRadius: 5,
});
const titled = (color: string): TextStyle => ({ color, fontSize: 16, fontWeight: '500' });

/**
 * The keys are the permitted values of `type`, so an entry added here can be used by callers at
 * once.
 */
const looks = {
  primary: { box: filled(Colors.primaryNew), title: titled(Colors.white) },
  secondary: { box: outlined(Colors.primary, 1.15042), title: titled(Colors.primary) },
  tertiary: { box: {}, title: titled(Colors.primary) },
  primaryOutlined: { box: outlined(Colors.primaryNew, 1), title: titled(Colors.primary) },
  success: { box: filled('#5CB85C'), title: { color: Colors.white } },
};

/**
 * The spread keeps a look for each type, which the shared lookup by `type` relies on. `tertiary`
 * and `primaryOutlined` aren't replaced, so they look the same when disabled. The last two digits
 * of '#5CB85C80' are the opacity, about half.
 */
const disabledLooks = {
  ...looks,
  primary: { box: filled(Colors.primaryDisabled), title: looks.primary.title },
  secondary: { box: outlined(Colors.greyLightNew, 1.15042), title: titled(Colors.greyLightNew) },
  success: { box: filled('#5CB85C80'), title: looks.success.title },
};

/**
 * `isIconUri` decides how `icon` is read: with true it must be a string and is wrapped as `{ uri
 * }`, otherwise it is passed to `Image` as it is.
 */
type Icon = { icon?: ImageSourcePropType; isIconUri?: false } | { icon: string; isIconUri: true };

type ButtonV2Props = Icon & {
  title: string;
  /** Label for screen readers, if several buttons have the same title. */
  label?: string;
  /**
   * Without a type, no look is applied: the box has neither fill nor border, and being disabled
   * changes no colours here.
   */
  type?: keyof typeof looks;
  /** By default 90 % of the page's width. */
  width?: ViewStyle['width'];
  height?: ViewStyle['height'];
  onPress?: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** Shows a spinner instead of the title. The button can still be pressed unless it is disabled, too. */
  showLoader?: boolean;
};

/**
 * `icon` and `isIconUri` are read through `props` and not destructured, so that checking the flag
 * lets TypeScript narrow the type of the icon.
 */
export function ButtonV2(props: ButtonV2Props) {
  const {
    title,
    label = title,
    type,
    width,
    height = 51,
    onPress,
    disabled = false,
    style,
    textStyle,
    showLoader = false,
  } = props;
  const screenWidth = useColumnWidth();
  const look = type && (disabled ? disabledLooks : looks)[type];
  // With a column width of 400, the default width is 360. `??` replaces only a missing width, so 0
  // is kept. The spinner is white on `primary` and coloured for the other types, disabled or not.
  return (
    <Touchable
      label={label}
      disabled={disabled}
      busy={showLoader}
      style={[styles.box, look?.box, { width: width ?? 0.9 * screenWidth, height }, style]}
      onPress={onPress}
    >
      {showLoader ? (
        <ActivityIndicator color={type === 'primary' ? Colors.white : Colors.primaryNew} />
      ) : (
        <View style={styles.content}>
          {props.icon && <Image source={props.isIconUri ? { uri: props.icon } : props.icon} style={styles.icon} />}
          <AppTextView style={[look?.title, styles.title, textStyle]}>{title}</AppTextView>
        </View>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', maxWidth: '100%', padding: 4 },
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  icon: { width: 14, height: 14, marginRight: 10 },
  title: { textAlign: 'center' },
});
