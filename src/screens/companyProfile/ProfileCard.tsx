/*
 * Gives the profile's cards their common white box, with an optional head row above the content.
 * It holds no state; what the head shows is decided by the card that uses it.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';

/**
 * Icon and control belong to the head row, so they appear only together with a title.
 */
interface ProfileCardProps {
  /** At the left of the title. */
  icon?: ReactNode;
  /**
   * May be more than a string, such as a text followed by a smaller count.
   */
  title?: ReactNode;
  /** At the right of the title. */
  control?: ReactNode;
  children: ReactNode;
}

/** A white box of the profile. */
export const ProfileCard = ({ icon, title, control, children }: ProfileCardProps) => (
  <View style={styles.card}>
    {title && (
      <View style={styles.head}>
        {icon}
        <AppTextView accessibilityRole="header" style={styles.title}>
          {title}
        </AppTextView>
        {control}
      </View>
    )}
    {children}
  </View>
);

/**
 * The title takes all the free width, which pushes the control to the right edge.
 */
const styles = StyleSheet.create({
  card: {
    gap: 12,
    marginHorizontal: 10,
    padding: 14,
    borderRadius: 6,
    backgroundColor: Colors.white,
    boxShadow: '0 1px 3px rgba(0, 0, 0, 0.2)',
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10, minHeight: 32 },
  title: { flex: 1, fontSize: 15, fontWeight: 'bold', color: Colors.text_dark },
});
