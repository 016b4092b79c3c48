/*
 * Draws a coloured band with a coupon's name, an optional countdown and a line of text below. It
 * keeps no state of its own. The expiry goes to the countdown as it came, and an empty string or 0
 * leaves out both clock and countdown. Boolean() matters there: a bare 0 or '' would itself be
 * rendered, outside a text element.
 */
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { CountDown } from '@/ui/widgets/CountDown';

interface OfferProps {
  offerName: string;
  text: string;
  /** Milliseconds since the epoch, or a date. Empty if the offer doesn't expire. */
  expiry: number | string;
  /**
   * Applied after the band's own style, so a caller's paddingVertical replaces the 8 from there.
   */
  style?: StyleProp<ViewStyle>;
}

/** Banner for the coupon that is applied to the next purchase. */
export const Offer = ({ offerName, text, expiry, style }: OfferProps) => (
  <View style={[styles.band, style]}>
    <View style={styles.row}>
      <AppTextView style={styles.name}>{offerName}</AppTextView>
      {Boolean(expiry) && (
        <>
          <Image source={require('@/Assets/Images/alarm-clock.webp')} style={styles.clock} />
          <CountDown targetDate={expiry} />
        </>
      )}
    </View>
    <AppTextView style={styles.text}>{text}</AppTextView>
  </View>
);

const styles = StyleSheet.create({
  band: { paddingHorizontal: 15, paddingVertical: 8, backgroundColor: '#FFF1D1' },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  name: { marginRight: 10, fontWeight: '700', color: '#127910' },
  clock: { width: 25, height: 25, marginRight: 4 },
  text: { marginTop: 2, fontSize: 12, color: 'rgb(88, 88, 88)' },
});
