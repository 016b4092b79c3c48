/*
 * Provides the common layout of the one-line headers. The caption and value take the free width on
 * the left, the children keep their own width on the right, and the note goes below. It holds no
 * state and takes everything from its props.
 */
import { type ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';

/**
 * Only the caption is required. While isLoading is set, a spinner replaces the value even if one
 * is passed, and the caption, children and note stay. An empty value or note adds no text element.
 */
interface HeaderLineProps {
  caption: string;
  /** Shown beside the caption. */
  value?: string;
  /** Whether the value is being reloaded. */
  isLoading?: boolean;
  /** Small text below the line. */
  note?: string | null;
  /** Shown at the right end. */
  children?: ReactNode;
}

/** Header that shows an account in one line. */
export const HeaderLine = ({ caption, value, isLoading, note, children }: HeaderLineProps) => (
  <View style={styles.header}>
    <View style={styles.line}>
      <View style={styles.words}>
        <AppTextView style={styles.caption}>{caption}</AppTextView>
        {isLoading ? (
          <ActivityIndicator size="small" color={Colors.primary} />
        ) : (
          !!value && <AppTextView style={styles.value}>{value}</AppTextView>
        )}
      </View>
      {children}
    </View>
    {note ? <AppTextView style={styles.note}>{note}</AppTextView> : null}
  </View>
);

/**
 * The flex of the words pushes the children to the right end, and the wrapping lets a wide value
 * move below the caption.
 */
const styles = StyleSheet.create({
  header: { paddingHorizontal: 14, paddingVertical: 10 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 10 },
  caption: { fontSize: 14, color: Colors.text_dark },
  value: { fontSize: 18, fontWeight: '700', color: Colors.primary },
  note: { marginTop: 4, fontSize: 11, color: Colors.text },
});
