/*
 * Draws an icon and a text side by side, for dialogs such as the boost popup. The text may be bold
 * and may contain nested texts, like the phone links there.
 */
import { type ComponentProps, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { MaterialCommunityIcons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';

interface IconLineProps {
  /**
   * Taken from the icon component's own props, so the type check rejects a name that it doesn't
   * accept.
   */
  icon: ComponentProps<typeof MaterialCommunityIcons>['name'];
  bold?: boolean;
  children: ReactNode;
}

/** A line of a dialog with an icon before the text. */
export const IconLine = ({ icon, bold, children }: IconLineProps) => (
  <View style={styles.line}>
    <MaterialCommunityIcons name={icon} size={20} color={Colors.text} />
    <AppTextView style={[styles.text, bold && styles.bold]}>{children}</AppTextView>
  </View>
);

/**
 * `flex: 1` gives the text the width that the icon leaves, so a long text wraps within the line.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 12 },
  text: { flex: 1 },
  bold: { fontWeight: '700' },
});
