/*
 * Draws a red block with a picture and, joined to its right side, a bordered box with the text and
 * the children.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from './AppTextView';

interface MissedCallStripProps {
  text: string;
  /** Content after the text. */
  children?: ReactNode;
}

/** A strip that tells of a missed call. */
export const MissedCallStrip = ({ text, children }: MissedCallStripProps) => (
  <View style={styles.strip}>
    <View style={styles.sign}>
      <Image source={require('@/Assets/Images/missed-call.png')} style={styles.picture} />
    </View>
    <View style={styles.words}>
      <AppTextView style={styles.text}>{text}</AppTextView>
      {children}
    </View>
  </View>
);

/**
 * The strip is as wide as its content, up to the width of its parent. From there on, flexShrink on
 * both words and text makes a long text wrap instead of running over the edge. The red block sets
 * no height: the row stretches it to that of the box, which is at least 30.
 */
const styles = StyleSheet.create({
  strip: { flexDirection: 'row', alignSelf: 'flex-start', maxWidth: '100%', marginTop: 6 },
  sign: { justifyContent: 'center', paddingHorizontal: 8, backgroundColor: Colors.red },
  picture: { width: 20, height: 20 },
  words: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 30,
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: Colors.primary,
    backgroundColor: Colors.white,
  },
  text: { flexShrink: 1, fontSize: 12, color: Colors.primary },
});
