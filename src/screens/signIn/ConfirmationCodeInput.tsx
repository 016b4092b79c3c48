import { observer, useLocalObservable } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { appFont } from '@/ui/theme/appFont';

/** Alignment of the cells in their row, and the margin of each cell. */
const positions = {
  left: { justifyContent: 'flex-start', room: (space: number) => ({ marginRight: space }) },
  center: { justifyContent: 'center', room: (space: number) => ({ marginHorizontal: space / 2 }) },
  right: { justifyContent: 'flex-end', room: (space: number) => ({ marginLeft: space }) },
  'full-width': { justifyContent: 'space-between', room: () => ({}) },
} as const;

const borders = {
  clear: () => ({}),
  'border-box': (width: number) => ({ borderWidth: width }),
  'border-circle': (width: number) => ({ borderWidth: width, borderRadius: 50 }),
  'border-b': (width: number) => ({ borderBottomWidth: width }),
  'border-b-t': (width: number) => ({ borderTopWidth: width, borderBottomWidth: width }),
  'border-l-r': (width: number) => ({ borderLeftWidth: width, borderRightWidth: width }),
};

/** All other properties are passed to the text input of each cell. */
interface ConfirmationCodeInputProps extends TextInputProps {
  codeLength?: number;
  inputPosition?: keyof typeof positions;
  /** Width and height of a cell. */
  size?: number;
  space?: number;
  /** The kind of border, or the whole style of a cell. */
  className?: keyof typeof borders | TextStyle;
  cellBorderWidth?: number;
  activeColor?: ColorValue;
  inactiveColor?: ColorValue;
  codeInputStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** Called with the code, even if it is incomplete, after each change and when a cell gets the focus. */
  onFulfill: (code: string) => void;
  /** A code that the phone has read. It is shown, but not reported to `onFulfill`. */
  autoOtpFill: string;
}

/** Input for a code, with a cell for each character. Focusing a cell empties it and those after it. */
export const ConfirmationCodeInput = observer(function ConfirmationCodeInput({
  codeLength = 5,
  inputPosition = 'center',
  size = 40,
  space = 8,
  className = 'border-box',
  cellBorderWidth = 1,
  activeColor = 'rgba(255, 255, 255, 1)',
  inactiveColor = 'rgba(255, 255, 255, 0.2)',
  autoFocus = true,
  codeInputStyle,
  containerStyle,
  onFulfill,
  autoOtpFill,
  accessibilityLabel = 'Code',
  ...input
}: ConfirmationCodeInputProps) {
  // Observable instead of React state: when the next cell gets the focus, it has to read the last change at once.
  const cells = useLocalObservable(() => ({
    codeArr: Array<string>(codeLength).fill(''),
    currentIndex: -1,
    fill(code: string) {
      this.codeArr = this.codeArr.map((_, at) => code[at] ?? '');
    },
    /** Spreads a pasted code over this cell and those after it. */
    write(cell: number, text: string) {
      this.codeArr = this.codeArr.map((character, at) => text[at - cell] ?? (at === cell ? '' : character));
      if (text) this.currentIndex = cell + text.length;
    },
    emptyFrom(cell: number) {
      this.codeArr = this.codeArr.map((character, at) => (at < cell ? character : ''));
      this.currentIndex = cell;
    },
  }));
  const inputs = useRef<(TextInput | null)[]>([]);
  const { justifyContent, room } = positions[inputPosition];

  useEffect(() => {
    if (autoOtpFill) cells.fill(autoOtpFill);
  }, [cells, autoOtpFill]);

  const report = () => onFulfill(cells.codeArr.join(''));

  const enter = (cell: number) => {
    const firstEmpty = cells.codeArr.indexOf('');
    if (firstEmpty !== -1 && firstEmpty < cell) {
      inputs.current[firstEmpty]?.focus();
      return;
    }
    cells.emptyFrom(cell);
    report();
  };

  const change = (cell: number, entered: string) => {
    const text = entered.replace(/\s/g, '');
    // A whole code begins in the first cell, wherever it is pasted.
    const first = text.length < codeLength ? cell : 0;
    cells.write(first, text);
    report();
    if (!text) return;
    const next = inputs.current[first + text.length];
    if (next) next.focus();
    else inputs.current[cell]?.blur();
  };

  const styleOf = (cell: number) =>
    typeof className === 'object'
      ? className
      : {
          ...borders[className](cellBorderWidth),
          ...room(space),
          color: activeColor,
          borderColor: cell === cells.currentIndex ? activeColor : inactiveColor,
        };

  return (
    <View style={[styles.row, { justifyContent, height: size }, containerStyle]}>
      {cells.codeArr.map((character, cell) => (
        <TextInput
          key={cell}
          ref={(element) => {
            inputs.current[cell] = element;
          }}
          underlineColorAndroid="transparent"
          selectionColor={activeColor}
          keyboardType="name-phone-pad"
          returnKeyType="done"
          {...input}
          accessibilityLabel={`${accessibilityLabel} ${cell + 1}`}
          autoFocus={autoFocus && cell === 0}
          value={character}
          onFocus={() => enter(cell)}
          onChangeText={(text) => change(cell, text)}
          onKeyPress={({ nativeEvent }) => {
            if (nativeEvent.key === 'Backspace') inputs.current[Math.max(cell - 1, 0)]?.focus();
          }}
          style={[styles.cell, { width: size, height: size }, styleOf(cell), codeInputStyle]}
        />
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginTop: 20 },
  cell: {
    padding: 0,
    fontFamily: appFont,
    textAlign: 'center',
    backgroundColor: 'transparent',
  },
});
