/*
 * Creates the checkout store for this screen and draws the page from it: refund banner, price,
 * payment methods and pay button. The payment methods appear once their configuration has loaded,
 * in the order that it gives. The sections receive the store itself, so a choice made in one of
 * them reaches the pay button through `checkout.canPay`. The sheets and the payment page lie
 * outside the frame, as later siblings of it.
 */
import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { type ComponentType, useCallback, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useBackKey } from '@/core/navigation/useBackKey';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { AppStrings } from '@/core/strings/AppStrings';
import { inGroupedRupees } from '@/core/utility/amounts';
import { LocalPaymentPage } from '@/platform/LocalPaymentPage';
import { CheckoutStore } from '@/stores/checkout/CheckoutStore';
import { MODE } from '@/stores/checkout/PaymentConstants';
import { checkoutParams } from '@/stores/checkout/routeParams';
import { BaseView } from '@/ui/frames/BaseView';
import { RefundGuaranteeBanner } from '@/ui/offers/RefundGuaranteeBanner';
import { useRefundConfig } from '@/ui/offers/useRefundConfig';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { PageScroll } from '@/ui/widgets/PageScroll';
import { CardPaymentMethod } from './methods/CardPaymentMethod';
import { NetBankingMethod } from './methods/NetBankingMethod';
import { PayButton } from './methods/PayButton';
import { RenderPricingBreakup } from './methods/RenderPricingBreakup';
import type { SectionProps } from './methods/sections';
import { UPIPaymentMethod } from './methods/UPIPaymentMethod';
import { WalletMethod } from './methods/WalletMethod';
import { CheckoutSheets } from './sheets/CheckoutSheets';

/**
 * Links a mode from the configuration to the component that draws it. The order of the entries
 * here has no effect on the page. A new payment method needs an entry, or it stays invisible even
 * if the configuration names it.
 */
const sections = new Map<string, ComponentType<SectionProps>>([
  [MODE.CARD, CardPaymentMethod],
  [MODE.UPI, UPIPaymentMethod],
  [MODE.WALLET, WalletMethod],
  [MODE.NB, NetBankingMethod],
]);

/** Covers the page, but not its header: the employer can go back while an order or the payment vendor takes long. */
const Wait = () => (
  <View style={styles.cover}>
    <ActivityIndicator size="large" color={Colors.primary} />
    <AppTextView accessibilityLiveRegion="polite" style={styles.coverText}>
      {AppStrings.please_wait}
    </AppTextView>
  </View>
);

/** The app's own checkout: the chosen plan with its price, and the payment methods. */
const PaymentOptionsV2 = observer(function PaymentOptionsV2() {
  const params = useRouteParams(checkoutParams);
  // The initializer runs once per mounted screen, so the store and the choices in it survive
  // renders. Params that change later don't reach this store.
  const [checkout] = useState(() => new CheckoutStore(params));
  const { key } = useRoute();
  // `key` identifies this screen in the navigator's state. What `open` returns becomes the
  // effect's cleanup, so it has to be either nothing or a function that undoes the opening.
  useEffect(() => checkout.open(key), [checkout, key]);
  // `useCallback` keeps the handler identical between renders. The result of `onBackKey` is passed
  // on to the hook; the arrow in the header has its own handler, `onBackArrow`.
  useBackKey(useCallback(() => checkout.onBackKey(), [checkout]));

  const refund = useRefundConfig('checkout');

  const { order } = checkout;
  // Until this is set, a spinner stands in place of the sections. The price doesn't wait for it:
  // it appears as soon as there is a plan.
  const { paymentsConfig } = checkout.methods;
  const { plan, baseAmount, grandTotalAmount } = order;
  return (
    <View style={styles.screen}>
      <BaseView
        store={checkout.frame}
        title={AppStrings.payment_methods}
        isLogOutVisible={false}
        onBackPress={() => checkout.onBackArrow()}
        onErrorRetryPress={() => checkout.retry()}
      >
        <PageScroll style={styles.page} contentContainerStyle={styles.content}>
          {refund.refundBannerEnabled && (
            <RefundGuaranteeBanner
              source="checkout"
              money_back_experiment_segment={refund.moneyBackExperimentSegment}
              refund_banner_text_config={refund.refundBannerTextConfig}
              style={styles.guarantee}
            />
          )}
          {plan && (
            <RenderPricingBreakup
              planName={plan.planName}
              gstPercent={plan.gst_percent}
              baseAmount={baseAmount}
              grandTotalAmount={grandTotalAmount}
            />
          )}
          {!paymentsConfig && (
            <ActivityIndicator
              accessibilityLabel={AppStrings.loading}
              size="large"
              color={Colors.primary}
              style={styles.wait}
            />
          )}
          {paymentsConfig?.payment_method_order?.map((mode) => {
            // A mode that the map doesn't know gives undefined, and React draws nothing for it.
            // With the order UPI, an unknown mode, CARD, the page shows two sections. The mode is
            // also the React key, so it must not occur twice in the order.
            const Section = sections.get(mode);
            return Section && <Section key={mode} checkout={checkout} />;
          })}
        </PageScroll>
        <PayButton
          text={`PAY ${inGroupedRupees(grandTotalAmount)}`}
          disabled={!checkout.canPay}
          handlePayClick={() => checkout.handlePayClick()}
        />
        {checkout.isLoading && <Wait />}
      </BaseView>
      <CheckoutSheets checkout={checkout} />
      {checkout.payment.isPaying && <LocalPaymentPage />}
    </View>
  );
});

/**
 * `cover` fills its parent, the content of the frame. It relies on `Wait` being the last child
 * there: later siblings are drawn on top, so it lies over both the scrolled page and the pay
 * button.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { flex: 1, backgroundColor: Colors.bgGrey },
  content: { paddingBottom: 16 },
  guarantee: { marginTop: 10 },
  wait: { marginTop: 40 },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    backgroundColor: 'rgba(255, 255, 255, 0.85)',
  },
  coverText: { fontSize: 16, color: Colors.text_dark },
});

export default PaymentOptionsV2;
