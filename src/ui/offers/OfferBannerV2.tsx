/*
 * Renders a full-width strip with an optional picture beside an optional title and text. A part
 * whose prop is missing or empty is left out, but the strip itself remains.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';

interface OfferBannerV2Props {
  /**
   * An empty title is tested with a ternary that yields null. With `&&`, the empty string itself
   * would become a child of the `View`.
   */
  title?: string;
  content?: string;
  /** URL of a picture. */
  icon?: string;
  /**
   * Null or undefined means 25, separately for each side: a width of 40 without a height gives 40
   * by 25. A 0 is kept.
   */
  iconWidth?: number | null;
  iconHeight?: number | null;
}

/** A yellow banner for a seasonal offer. */
export const OfferBannerV2 = ({ title, content, icon, iconWidth, iconHeight }: OfferBannerV2Props) => (
  <View style={styles.strip}>
    {icon ? <Image source={{ uri: icon }} style={{ width: iconWidth ?? 25, height: iconHeight ?? 25 }} /> : null}
    <View style={styles.texts}>
      {title ? <AppTextView style={styles.title}>{title}</AppTextView> : null}
      {content ? <AppTextView style={styles.content}>{content}</AppTextView> : null}
    </View>
  </View>
);

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    width: '100%',
    minHeight: 50,
    marginBottom: 10,
    paddingHorizontal: 10,
    paddingVertical: 4,
    backgroundColor: Colors.deepYellow,
  },
  texts: { flexShrink: 1, justifyContent: 'center', marginLeft: 10 },
  title: { fontSize: 16, fontWeight: '600', color: Colors.deepGreen },
  content: { fontSize: 12, color: Colors.greyNew },
});
