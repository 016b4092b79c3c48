/*
 * Draws a pressable card with a title, an arrow and a caption with an icon over a background
 * picture. The caller gives the width, and the other proportions follow from it, so the card
 * scales as a whole. The frame with the picture is a component of its own, which also works
 * without texts.
 */
import { type ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Feather } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';

interface OnboardingCardProps {
  picture: ImageSourcePropType;
  /**
   * For a width of 300 the minimum height is 168, the corner radius 12, and the paddings are 126
   * on the left and 18 on the right. That leaves 156 for the texts.
   */
  width: number;
  title: string;
  icon: ImageSourcePropType;
  caption: string;
  onPress: () => void;
}

/** Card for one of the two choices on the first screen: looking for a job, or hiring. */
export function OnboardingCard({ picture, width, title, icon, caption, onPress }: OnboardingCardProps) {
  // The label joins both texts, so a screen reader announces the card as one button. The title's
  // size is 24 at a width of 300 and stops growing at 30, which is reached at 375.
  return (
    <Touchable label={`${title}. ${caption}`} onPress={onPress}>
      <CardPicture picture={picture} width={width}>
        <View style={styles.row}>
          <AppTextView style={[styles.title, { fontSize: Math.min(30, 0.08 * width) }]}>{title}</AppTextView>
          <View style={styles.arrow}>
            <Feather name="arrow-right" size={30} color={Colors.primaryNew} />
          </View>
        </View>
        <View style={styles.row}>
          <Image source={icon} style={styles.icon} />
          <AppTextView style={styles.captionText}>{caption}</AppTextView>
        </View>
      </CardPicture>
    </Touchable>
  );
}

type CardPictureProps = Pick<OnboardingCardProps, 'picture' | 'width'> & { children?: ReactNode };

/** The card's picture, shown alone until the texts are loaded. Long texts make the card higher. */
export const CardPicture = ({ picture, width, children }: CardPictureProps) => (
  <View
    style={[styles.card, { width, minHeight: 0.56 * width, paddingLeft: 0.42 * width, paddingRight: 0.06 * width }]}
  >
    <Image source={picture} style={[styles.picture, { borderRadius: 0.04 * width }]} />
    {children}
  </View>
);

/**
 * The picture is positioned absolutely, so it adds nothing to the height and stretches with the
 * card when long texts make it higher. It comes before the children, which are therefore drawn on
 * top.
 */
const styles = StyleSheet.create({
  card: { justifyContent: 'center', gap: 16, paddingVertical: 16 },
  picture: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  title: { fontWeight: '500', textAlign: 'right', color: Colors.white },
  arrow: { flexShrink: 0, width: 30, height: 30, marginLeft: 10, borderRadius: 15, backgroundColor: Colors.white },
  icon: { flexShrink: 0, width: 18, height: 18, marginRight: 6 },
  captionText: { fontSize: 13, color: Colors.white },
});
