/*
 * Lays out a white panel with its children below a header row, which has the texts on the left and
 * the picture on the right. The title alone decides whether that row exists. Its `header` role
 * makes `AppTextView` render a heading of level 2.
 */
import { type ReactNode } from 'react';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from './AppTextView';

interface CardProps {
  /** Without a title, the card has no header: subtitle and icon aren't shown either. */
  title?: string;
  /**
   * Left out if empty, so that no blank line is added below the title.
   */
  subtitle?: string;
  /** URL of a picture beside the title. */
  icon?: string;
  style?: StyleProp<ViewStyle>;
  /**
   * Rendered with or without a header.
   */
  children?: ReactNode;
}

/** A white card with an optional header. */
export const Card = ({ title, subtitle, icon, style, children }: CardProps) => (
  <View style={[styles.card, style]}>
    {title ? (
      <View style={styles.header}>
        <View style={styles.titles}>
          <AppTextView accessibilityRole="header" style={styles.title}>
            {title}
          </AppTextView>
          {subtitle ? <AppTextView style={styles.subtitle}>{subtitle}</AppTextView> : null}
        </View>
        <Image source={icon ? { uri: icon } : undefined} style={styles.icon} />
      </View>
    ) : null}
    {children}
  </View>
);

/**
 * `paddingBottom` overrides the general padding of 20, so the children have to bring their own
 * space at the bottom. `titles` may shrink, which lets a long title wrap beside the picture
 * instead of pushing it out of the row.
 */
const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    width: '90%',
    marginBottom: 15,
    padding: 20,
    paddingBottom: 0,
    borderTopLeftRadius: 5,
    borderTopRightRadius: 5,
    backgroundColor: Colors.white,
  },
  header: { flexDirection: 'row', justifyContent: 'space-between', marginRight: 5, marginBottom: 20 },
  titles: { flexShrink: 1 },
  title: { marginBottom: 8, fontSize: 20, fontWeight: '500', color: Colors.greyNew },
  subtitle: { width: '80%', fontSize: 12, color: Colors.greyLightNew },
  icon: { width: 60, height: 60 },
});
