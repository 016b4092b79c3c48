import { Image, ImageBackground, type ImageSourcePropType, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Feather } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { Touchable } from '@/ui/widgets/Touchable';

interface OnboardingCardProps {
  picture: ImageSourcePropType;
  title: string;
  icon: ImageSourcePropType;
  caption: string;
  onPress: () => void;
}

/** One of the two answers to what somebody has come for. */
export function OnboardingCard({ picture, title, icon, caption, onPress }: OnboardingCardProps) {
  const screenWidth = useWindowDimensions().width;
  const width = 0.99 * screenWidth;
  const height = 0.56 * width;
  const edge = 0.1 * screenWidth;
  return (
    <Touchable label={`${title}. ${caption}`} onPress={onPress}>
      <ImageBackground source={picture} style={{ width, height }}>
        <View style={[styles.row, { marginTop: height / 2 - 45, marginLeft: 0.42 * width, marginRight: edge }]}>
          <AppTextView style={styles.title}>{title}</AppTextView>
          <View style={styles.arrow}>
            <Feather name="arrow-right" size={30} color={Colors.primaryNew} />
          </View>
        </View>
        <View style={[styles.row, styles.caption, { top: 0.46 * screenWidth, right: edge }]}>
          <Image source={icon} style={styles.icon} />
          <AppTextView style={styles.captionText}>{caption}</AppTextView>
        </View>
      </ImageBackground>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  title: { fontSize: 30, lineHeight: 36, fontWeight: '500', textAlign: 'right', color: Colors.white },
  arrow: { flexShrink: 0, width: 30, height: 30, marginLeft: 10, borderRadius: 15, backgroundColor: Colors.white },
  caption: { position: 'absolute' },
  icon: { width: 18, height: 18, marginRight: 6 },
  captionText: { fontSize: 13, color: Colors.white },
});
