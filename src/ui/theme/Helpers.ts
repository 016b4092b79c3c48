/*
 * Builds a table of named layout styles, mostly by spreading a few small fragments into
 * combinations. The fragments set `flex`, `flexDirection`, `justifyContent` and `alignItems`, so
 * those spread together never overwrite each other and their order doesn't matter. A change to a
 * fragment reaches each entry that is built from it. `fillRowCenter`, for example, becomes `flex:
 * 1`, `flexDirection: 'row'`, `justifyContent: 'center'` and `alignItems: 'center'`.
 */
import { StyleSheet } from 'react-native';
import { Colors } from './Colors';

/**
 * `as const` keeps the literal types here. Without it, a value such as 'row' would widen to
 * `string` in the fragments below, which the style types don't accept.
 */
const fill = { flex: 1 } as const;
const row = { flexDirection: 'row' } as const;
const rowReverse = { flexDirection: 'row-reverse' } as const;
const column = { flexDirection: 'column' } as const;
const columnReverse = { flexDirection: 'column-reverse' } as const;
/**
 * The direction decides what this centers: horizontally in a row, vertically in a column.
 */
const mainCenter = { justifyContent: 'center' } as const;
const crossCenter = { alignItems: 'center' } as const;
const bothCenter = { ...mainCenter, ...crossCenter };

/** Flexbox styles by name. "Main" and "cross" are the two axes of a flexbox. */
export const Helpers = StyleSheet.create({
  fill,
  center: { ...bothCenter, alignContent: 'center' },
  fillCenter: { ...fill, ...bothCenter },

  row,
  rowReverse,
  column,
  columnReverse,

  mainStart: { justifyContent: 'flex-start' },
  mainCenter,
  mainEnd: { justifyContent: 'flex-end' },
  mainSpaceBetween: { justifyContent: 'space-between' },
  mainSpaceAround: { justifyContent: 'space-around' },

  crossStart: { alignItems: 'flex-start' },
  crossCenter,
  crossEnd: { alignItems: 'flex-end' },
  crossStretch: { alignItems: 'stretch' },
  selfStretch: { alignSelf: 'stretch' },

  rowMain: { ...row, ...mainCenter },
  rowCross: { ...row, ...crossCenter },
  rowCenter: { ...row, ...bothCenter },
  colMain: { ...column, ...mainCenter },
  colCross: { ...column, ...crossCenter },
  colCenter: { ...column, ...bothCenter },

  fillRow: { ...fill, ...row },
  fillRowReverse: { ...fill, ...rowReverse },
  fillRowMain: { ...fill, ...row, ...mainCenter },
  fillRowCross: { ...fill, ...row, ...crossCenter },
  fillRowCenter: { ...fill, ...row, ...bothCenter },
  fillCol: { ...fill, ...column },
  fillColReverse: { ...fill, ...columnReverse },
  fillColMain: { ...fill, ...column, ...mainCenter },
  fillColCross: { ...fill, ...column, ...crossCenter },
  fillColCenter: { ...fill, ...column, ...bothCenter },

  textCenter: { textAlign: 'center' },
  textJustify: { textAlign: 'justify' },
  textLeft: { textAlign: 'left' },
  textRight: { textAlign: 'right' },

  backgroundReset: { backgroundColor: Colors.transparent },
  fullWidth: { width: '100%' },
  appInput: {
    height: 40,
    width: 80,
    marginTop: 5,
    paddingHorizontal: 10,
    borderWidth: 0.3,
    borderColor: Colors.text,
    borderRadius: 5,
    color: Colors.text,
  },
});
