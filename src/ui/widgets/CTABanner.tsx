/*
 * Shows a text column and a side column with an optional countdown, and places one button in
 * either of them. A press runs the caller's hook and then opens the pricing page or another
 * screen, depending on `ctaAction`. The banner keeps no state, and the end of the offer only
 * controls the countdown, not the button.
 */
import { type ComponentProps } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { navigation } from '@/core/navigation/navigation';
import { openPricing } from '@/core/navigation/openPricing';
import { isRouteKey, RouteNames } from '@/core/navigation/RouteNames';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from './AppTextView';
import { ButtonV2 } from './ButtonV2';
import { CountDown } from './CountDown';

/**
 * Taking the prop types from `ButtonV2` keeps the banner's type, width and height in step with
 * what the button accepts.
 */
type Button = ComponentProps<typeof ButtonV2>;

interface CTABannerProps {
  title?: string;
  content?: string;
  ctaText: string;
  /** "left" places the button below the text, "right" beside it. */
  ctaPosition?: 'left' | 'right';
  ctaType?: Button['type'];
  ctaWidth?: Button['width'];
  ctaHeight?: Button['height'];
  /** Key in `RouteNames` of the screen that the button opens. Any other text opens the pricing page. */
  ctaAction?: string;
  ctaActionArgs?: Record<string, unknown>;
  /**
   * Runs at each press before the screen opens. It isn't awaited, and if it throws, nothing is
   * opened.
   */
  ctaActionPreProcess?: () => void;
  /** Payment source of a later order, if the button opens the pricing page. */
  paymentSource?: string;
  /** End of the offer in epoch milliseconds. The banner shows a countdown to it. */
  expiry?: number | string | null;
  /**
   * This and the style props below aren't destructured by name but collected in the rest object
   * `style`.
   */
  mainContainerStyle?: StyleProp<ViewStyle>;
  leftContainerStyle?: StyleProp<ViewStyle>;
  rightContainerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  contentStyle?: StyleProp<TextStyle>;
  timerContainerStyle?: StyleProp<ViewStyle>;
  ctaContainerStyle?: StyleProp<ViewStyle>;
  ctaStyle?: StyleProp<ViewStyle>;
  ctaTextStyle?: StyleProp<TextStyle>;
}

/** A banner that advertises something, with one button. */
export function CTABanner({
  title,
  content,
  ctaText,
  ctaPosition = 'left',
  ctaType = 'success',
  ctaWidth = 110,
  ctaHeight = 30,
  ctaAction = 'PackageList',
  ctaActionArgs = { showBack: true },
  ctaActionPreProcess,
  paymentSource,
  expiry,
  ...style
}: CTABannerProps) {
  // A text such as "abc" is no route key and opens pricing without `ctaActionArgs`. A key that
  // leads to `PackageList` opens pricing with them, by default `{ showBack: true }`. Other keys
  // navigate directly and get the same default arguments unless the caller passes its own, while
  // `paymentSource` isn't used.
  const open = () => {
    ctaActionPreProcess?.();
    // This check has to come first, because the branches after it use `ctaAction` as an index into
    // `RouteNames`.
    if (!isRouteKey(ctaAction)) openPricing(paymentSource);
    else if (RouteNames[ctaAction] === RouteNames.PackageList) openPricing(paymentSource, ctaActionArgs);
    else navigation.navigate(RouteNames[ctaAction], ctaActionArgs);
  };
  // Built once and rendered in just one of the two columns, according to `ctaPosition`.
  const button = (
    <View style={[styles.button, style.ctaContainerStyle]}>
      <ButtonV2
        title={ctaText}
        type={ctaType}
        width={ctaWidth}
        height={ctaHeight}
        style={style.ctaStyle}
        textStyle={style.ctaTextStyle}
        onPress={open}
      />
    </View>
  );
  // A numeric string such as "1700000000000" is converted and fractions are cut off. Null, 0 and
  // an empty string give NaN, as does text that isn't a number, and NaN hides the countdown below.
  const end = expiry ? Math.trunc(Number(expiry)) : NaN;

  // Title and content use a ternary with null instead of `&&`, because an empty string directly
  // inside a `View` is an error in React Native. An end in the past is still a finite number, so
  // the countdown is rendered for it, too.
  return (
    <View style={[styles.banner, style.mainContainerStyle]}>
      <View style={[styles.left, style.leftContainerStyle]}>
        {title ? <AppTextView style={[styles.title, style.titleStyle]}>{title}</AppTextView> : null}
        {content ? <AppTextView style={[styles.content, style.contentStyle]}>{content}</AppTextView> : null}
        {ctaPosition === 'left' && button}
      </View>
      <View style={[styles.right, style.rightContainerStyle]}>
        {Number.isFinite(end) && (
          <View style={[styles.expiry, style.timerContainerStyle]}>
            <CountDown targetDate={end} textcolor="orange" showImage />
          </View>
        )}
        {ctaPosition === 'right' && button}
      </View>
    </View>
  );
}

/**
 * The margins of -10 in `expiry` cancel the banner's padding of 10, and its radius of 8 repeats
 * the banner's, so these values have to change together.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    gap: 10,
    padding: 10,
    borderRadius: 8,
    backgroundColor: Colors.white,
    boxShadow: '0 1px 2px rgba(0, 0, 0, 0.2)',
  },
  left: { flex: 1, justifyContent: 'space-between' },
  right: { alignItems: 'flex-end', justifyContent: 'space-between' },
  title: { fontSize: 16, fontWeight: '700', color: Colors.text_black },
  content: { fontSize: 14, fontWeight: '500', color: Colors.textLight },
  button: { marginTop: 5 },
  // The negative margins place the countdown in the corner of the banner.
  expiry: {
    marginTop: -10,
    marginRight: -10,
    padding: 5,
    borderTopRightRadius: 8,
    borderBottomLeftRadius: 8,
    backgroundColor: Colors.dimOrange,
  },
});
