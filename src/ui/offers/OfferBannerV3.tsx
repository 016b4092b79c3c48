/*
 * Draws an offer from served data: two coloured backgrounds, and above them a row with texts, an
 * optional countdown and an optional picture. The backgrounds come first because later siblings
 * are painted over earlier ones. Texts made for mobile take precedence over those for the web.
 */
import { Image, StyleSheet, View } from 'react-native';
import type { OfferBannerItem } from '@/api/endpoints/plans';
import { ServedIcon } from '@/ui/icons/ServedIcon';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { CountDown } from '@/ui/widgets/CountDown';

/**
 * The colour becomes part of the icon's name, so "yellow" asks for
 * "mobile-offer-banner-background-yellow". A colour works only if an icon of that name exists.
 */
const Background = ({ color }: { color: string }) => (
  <ServedIcon name={`mobile-offer-banner-background-${color}`} size="fill" />
);

/** An offer banner whose texts, colours and picture come from the marketplace. */
export function OfferBannerV3({ item }: { item: OfferBannerItem }) {
  // The fallbacks below use `||`, so an empty text or a size of 0 counts as missing, too. A
  // picture with width 0 is drawn 100 wide. The expiry is converted to a number and loses its
  // decimals, and without one there is no countdown.
  const { expiry, mobile_image } = item;
  return (
    <View style={styles.banner}>
      <Background color={item.inner_background_color || 'yellow'} />
      <Background color={item.outer_background_color || 'blue'} />
      <View style={styles.row}>
        <View style={styles.texts}>
          <AppTextView style={styles.title}>{item.mobile_title || item.web_title}</AppTextView>
          <AppTextView style={styles.description}>{item.mobile_description || item.web_description}</AppTextView>
          {expiry ? <CountDown targetDate={Math.trunc(Number(expiry))} textcolor="orange" showImage /> : null}
        </View>
        {mobile_image ? (
          <Image
            source={{ uri: mobile_image }}
            resizeMode="contain"
            style={{ width: item.icon_mobile_width || 100, height: item.icon_mobile_height || 100 }}
          />
        ) : null}
      </View>
    </View>
  );
}

/**
 * `overflow: 'hidden'` clips what reaches beyond the rounded corners.
 */
const styles = StyleSheet.create({
  banner: { justifyContent: 'center', width: '100%', minHeight: 90, borderRadius: 10, overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 80, marginHorizontal: '5%' },
  texts: { flex: 1 },
  title: { fontSize: 16, fontWeight: 'bold', letterSpacing: 1.2, color: Colors.white },
  description: { maxWidth: 240, fontSize: 12, color: Colors.white },
});
