import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface ShadowCardProps extends Pick<ViewStyle, 'marginTop' | 'marginLeft' | 'marginRight' | 'marginBottom'> {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A container with a light shadow. The caller sets its background. */
export const ShadowCard = ({ style, children, ...margins }: ShadowCardProps) => (
  <View style={[styles.shadow, margins, style]}>{children}</View>
);

const styles = StyleSheet.create({ shadow: { boxShadow: '0 4px 2px rgba(0, 0, 0, 0.1)' } });
