/*
 * Shows how a payment stands and offers what fits its outcome: a retry while it is pending or
 * failed, the way home once it has succeeded. PaymentStatusStore holds the state, and the small
 * observers below read it themselves, so a new outcome redraws them without props. The page first
 * opens the store with its original parameters and route key, then asks it to check again whenever
 * the page gains focus, receives new parameters or the app returns to the foreground. Upsell and
 * rating cards follow below when the store has data for them.
 */
import { useIsFocused, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useLayoutEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { GetUserInfo } from '@/api/GetUserInfo';
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { useBackKey } from '@/core/navigation/useBackKey';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { onForeground } from '@/platform/foreground';
import { NpsFeedbackComonent } from '@/screens/feedback/NpsFeedbackComonent';
import { planIn } from '@/stores/checkout/CheckoutPlan';
import { paymentStatusParams, PaymentStatusStore } from '@/stores/checkout/PaymentStatusStore';
import { BaseView } from '@/ui/frames/BaseView';
import { SvgIcon } from '@/ui/icons/SvgIconIndex';
import { Ionicons } from '@/ui/icons/vectorIcons';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { PageScroll } from '@/ui/widgets/PageScroll';
import { ShadowCard } from '@/ui/widgets/ShadowCard';
import { Touchable } from '@/ui/widgets/Touchable';
import { FailedCard, PendingCard, SuccessCard } from './StateCards';
import { UpsellBanner } from './UpsellBanner';

/**
 * Resets the stack instead of pushing, so the finished checkout is not left beneath the home
 * screen. The promise is dropped because press handlers have no use for it.
 */
const goHome = () => void navigation.navigateAndReset(RouteNames.HomeNew);

const StatusGlyph = observer(function StatusGlyph() {
  const { isAsking, outcome } = useStore(PaymentStatusStore);
  // Asking takes precedence over the outcome. During a repeated check the spinner replaces the
  // icon, while the title in StatusCard still shows the last known outcome.
  if (isAsking)
    return <ActivityIndicator accessibilityLabel={AppStrings.loading} size="large" color={Colors.primary} />;
  if (outcome === 'failed') return <SvgIcon name="ic_payment_failed" size={36} color={Colors.red} />;
  if (outcome === 'successful') return <SvgIcon name="ic_payment_success" size={36} color={Colors.green} />;
  // An outcome that is neither failed nor successful ends here, so the pending icon is also the
  // fallback.
  return <SvgIcon name="ic_payment_pending" size={36} color={Colors.text} />;
});

const Balance = observer(function Balance() {
  const { balance, response } = UserConfigurationModel;
  // Only wallet employers see a balance. During loading the line appears with a spinner even if an
  // older balance is known; after loading, an empty balance hides the whole line, so the label
  // never stands alone.
  if (response.employer_type !== 'wallet' || !(GetUserInfo.loading || balance)) return null;
  return (
    <View style={styles.balance}>
      <AppTextView style={styles.note}>Your wallet balance : </AppTextView>
      {GetUserInfo.loading ? (
        <ActivityIndicator size="small" color={Colors.primary} />
      ) : (
        <AppTextView style={styles.note}>{balance}</AppTextView>
      )}
    </View>
  );
});

/**
 * The outcome is used as a key into AppStrings: 'successful' gives the title "Payment Successful".
 * A new outcome therefore needs a string under the same name. The polite live region lets a screen
 * reader announce the title when a later check changes it. A failure without a reason shows the
 * title alone, with no blank line below it.
 */
const StatusCard = observer(function StatusCard() {
  const { outcome, failure } = useStore(PaymentStatusStore);
  return (
    <ShadowCard style={[styles.card, styles.status]}>
      <View style={styles.glyph}>
        <StatusGlyph />
      </View>
      <View style={styles.words}>
        <AppTextView accessibilityRole="header" accessibilityLiveRegion="polite" style={styles.title}>
          {AppStrings.payment} {AppStrings[outcome]}
        </AppTextView>
        {outcome === 'pending' && (
          <AppTextView style={styles.note}>{AppStrings.please_wait_while_we_process_your_transaction}</AppTextView>
        )}
        {outcome === 'failed' && failure !== '' && <AppTextView style={styles.note}>{failure}</AppTextView>}
        {outcome === 'successful' && <Balance />}
      </View>
    </ShadowCard>
  );
});

/** The status of a payment, and what the employer can do next. */
const PaymentStatusNew = observer(function PaymentStatusNew() {
  // These are the latest parameters. After the first render they serve only to trigger another
  // check, since the store is opened with the first ones.
  const params = useRouteParams(paymentStatusParams);
  // The route key differs for each instance of the page in the stack, even when two of them show
  // the same order.
  const { key } = useRoute();
  const paymentStatusStore = useStore(PaymentStatusStore);

  // Keeps the first parameters: a link to the same order brings this page to the front with new ones, without the plan.
  const [opened] = useState(params);
  // A layout effect runs before the passive effect below in the same commit, so the store is
  // already open when comeBack is first called. Both opened and key stay the same while the page
  // is mounted, so this runs once per page, and whatever open returns becomes the cleanup.
  useLayoutEffect(() => paymentStatusStore.open(opened, key), [paymentStatusStore, opened, key]);
  const isFocused = useIsFocused();
  // The effect does not read params, yet depends on them: a link may deliver new parameters to a
  // page that already has focus, and that should cause a check too.
  useEffect(() => {
    // A page covered by another screen neither checks nor listens. When focus is lost, React runs
    // the cleanup that onForeground returned, and the next focus sets up a new listener.
    if (!isFocused) return;
    paymentStatusStore.comeBack();
    // The employer may be returning from the bank's app.
    return onForeground(() => paymentStatusStore.comeBack());
  }, [paymentStatusStore, isFocused, params]);
  // After a purchase, Back leads home, since the screens below may still ask for a plan. If a link has opened the
  // page, Back leads to the previous screen.
  const leave = planIn(opened) ? goHome : navigation.goBack;
  // The back key leads to the same place as the arrow in the header, but only the arrow logs the
  // analytics event.
  useBackKey(leave);

  // PendingCard and FailedCard are not observers. These values have to be read here, during the
  // page's own render, for a change of isRetrying to reach the button.
  const unpaid = {
    orderId: paymentStatusStore.order_id,
    isRetrying: paymentStatusStore.isRetrying,
    onRetry: () => void paymentStatusStore.retryPayment(),
  };
  // The cards for pending, failed and successful payments share one frame. The upsell and rating
  // cards depend on their own data in the store and not on the outcome, so either can appear
  // beside any of the three.
  return (
    <BaseView
      store={paymentStatusStore.frame}
      title={AppStrings.payment_status}
      isLogOutVisible={false}
      onBackPress={() => {
        AppAnalytics.logEvent(AnalyticsEvents.CLICK_BACK_ON_PAYMENT_STATUS_PAGE, {
          order_id: paymentStatusStore.order_id,
        });
        leave();
      }}
      onErrorRetryPress={() => void paymentStatusStore.fetchPaymentStatus(true)}
    >
      <PageScroll style={styles.page} contentContainerStyle={styles.content}>
        <StatusCard />
        <ShadowCard style={styles.card}>
          {paymentStatusStore.isPaymentPending && <PendingCard {...unpaid} />}
          {paymentStatusStore.isPaymentFailed && <FailedCard {...unpaid} />}
          {paymentStatusStore.isPaymentSuccessful && <SuccessCard onHome={goHome} />}
        </ShadowCard>
        {paymentStatusStore.upsellData && (
          <UpsellBanner
            skuId={paymentStatusStore.upsellData.upsell_sku_id}
            upsellText={paymentStatusStore.upsellData.upsell_text}
            paymentSource={AppConstants.PAYMENT_FROM_PAYMENT_STATUS_PAGE}
            upgradePressSideEffect={() => {
              // Clearing the data unmounts the banner. UpsellBanner calls this before it
              // navigates.
              paymentStatusStore.upsellData = null;
            }}
          />
        )}
        {paymentStatusStore.rating.showNpsFeedback && (
          <ShadowCard style={styles.card}>
            <NpsFeedbackComonent
              npsData={paymentStatusStore.rating.npsData}
              onRequestClose={() => paymentStatusStore.rating.setNpsValue(false)}
            />
          </ShadowCard>
        )}
      </PageScroll>
      <Touchable style={styles.bottomBar} onPress={goHome}>
        <Ionicons name="arrow-back" size={20} color={Colors.primary} />
        <AppTextView style={styles.bottomText}>{AppStrings.back_to_dashboard}</AppTextView>
      </Touchable>
    </BaseView>
  );
});

/**
 * The glyph column has a fixed width of 40, wider than the icons of 36, so the words beside it
 * stay in place when the spinner gives way to an icon.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.bgGrey },
  content: { gap: 12, padding: 12 },
  card: { padding: 16, borderRadius: 6, backgroundColor: Colors.white },
  status: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 60 },
  glyph: { alignItems: 'center', width: 40 },
  words: { flex: 1, gap: 4 },
  title: { fontSize: 17, fontWeight: 'bold', color: Colors.text_dark },
  balance: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  note: { fontSize: 14, color: Colors.text_dark },
  bottomBar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    height: 52,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.borderGrey,
    backgroundColor: Colors.white,
  },
  bottomText: { fontSize: 16, color: Colors.primary },
});

export default PaymentStatusNew;
