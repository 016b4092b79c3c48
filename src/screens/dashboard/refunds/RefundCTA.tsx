/*
 * Offers a refund on a card and sends the request, either at the first tap or after a question in
 * a bottom sheet. Both ways end in the same `send`, which locks the buttons, waits for the result,
 * and then reports it by a toast and the matching callback. Two flags carry the state: one for the
 * open question, one for the running request.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isSilent, STATUS } from '@/core/ApiResult';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { showToast } from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';
import { requestRefund } from '@/stores/plans/requestRefund';
import { toastFailure } from '@/ui/failures';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { BottomSheet } from '@/ui/widgets/BottomSheet';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';
import { RefundCard } from './RefundCard';

const events = FeatureAnalyticsEvents.refund_flow;

interface RefundCTAProps {
  showConfirmationPopup?: boolean;
  onRefundRequestSuccess?: () => void;
  onRefundRequestFailure?: () => void;
}

/** Card to request a refund with one tap, possibly after a confirmation. */
export function RefundCTA({
  showConfirmationPopup = false,
  onRefundRequestSuccess,
  onRefundRequestFailure,
}: RefundCTAProps) {
  // The two flags are independent: while a confirmed request runs, both are true, so the sheet
  // stays open with its buttons disabled.
  const [isAsking, setIsAsking] = useState(false);
  const [isBusy, setIsBusy] = useState(false);

  const send = async () => {
    setIsBusy(true);
    const result = await requestRefund();
    // Unlocked before the result is examined, so that the buttons work again after a refusal as
    // well as after a success.
    setIsBusy(false);
    // Only a success closes the question. After a failure the sheet stays open, so the employer
    // can confirm again or cancel. A silent result leads to neither a toast nor a callback.
    if (result.status === STATUS.SUCCESS) {
      onRefundRequestSuccess?.();
      setIsAsking(false);
      showToast('Refund successfully initiated');
    } else if (!isSilent(result)) {
      onRefundRequestFailure?.();
      const refused = 'Something went wrong, please try again';
      // Two texts, because a refused request and one with an unknown outcome must not read alike:
      // after the second, the refund may already have been initiated.
      toastFailure(result, { refused, notKnown: AppStrings.not_known_if_done });
    }
  };

  // With the confirmation required, this tap sends nothing; the request waits for `confirm`. The
  // click is logged in both cases, along with whether the question was asked.
  const initiate = () => {
    AppAnalytics.logEvent(events.refund_cta_click, { confirmation_prompted: showConfirmationPopup });
    if (showConfirmationPopup) setIsAsking(true);
    else void send();
  };
  const cancel = () => {
    AppAnalytics.logEvent(events.refund_cancel_click);
    setIsAsking(false);
  };
  // Leaves the sheet open on purpose: `send` closes it once the request has succeeded.
  const confirm = () => {
    AppAnalytics.logEvent(events.refund_confirm_click);
    void send();
  };

  return (
    <>
      <RefundCard button="Initiate Refund" isBusy={isBusy} onPress={initiate} />
      {isAsking && (
        <BottomSheet>
          <View style={styles.question}>
            <AppTextView accessibilityRole="header" style={styles.title}>
              Request Refund
            </AppTextView>
            <AppTextView>
              It usually takes at least 2 days to find the right candidate through Zentrovia. Are you sure you want to
              request refund right now?
            </AppTextView>
            <View style={styles.buttons}>
              <ButtonV2
                type="secondary"
                title="No, I'll wait"
                width="39%"
                height={60}
                disabled={isBusy}
                textStyle={styles.button}
                onPress={cancel}
              />
              <ButtonV2
                type="primary"
                title="Yes, I'm not satisfied"
                width="54%"
                height={60}
                disabled={isBusy}
                textStyle={styles.button}
                onPress={confirm}
              />
            </View>
          </View>
        </BottomSheet>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  question: { gap: 16, paddingHorizontal: 16 },
  title: { fontSize: 26, fontWeight: 'bold' },
  buttons: { flexDirection: 'row', justifyContent: 'space-between' },
  button: { fontSize: 18 },
});
