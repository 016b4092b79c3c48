/*
 * Draws one item as a row: a round bullet, then the children beside it. The caller's styles come
 * after the defaults and so override them.
 */
import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface UnorderedListComponentProps {
  styles?: StyleProp<ViewStyle>;
  /** Style of the bullet. */
  elementStyles?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** An item of a bullet list. */
export const UnorderedListComponent = ({ styles, elementStyles, children }: UnorderedListComponentProps) => (
  <View style={[looks.row, styles]}>
    <View style={[looks.bullet, elementStyles]} />
    {children}
  </View>
);

/**
 * Inside the component, the prop `styles` would hide a constant of that name.
 */
const looks = StyleSheet.create({
  row: { flexDirection: 'row', marginRight: 10, marginBottom: 5, marginLeft: 15 },
  bullet: { width: 6, height: 6, marginTop: 7, marginHorizontal: 5, borderRadius: 3, backgroundColor: 'black' },
});
