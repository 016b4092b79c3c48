/*
 * Supplies the lower card of the payment status page, one component for each outcome. The pending
 * and failed cards get everything through props, show the order id as a reference and end in the
 * same retry button. The success card instead observes the session models for its button title and
 * the invoice address, and leaves navigation to its onHome callback.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text } from 'react-native';
import type { Id } from '@/api/endpoint';
import { LoginModel } from '@/core/session/LoginModel';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { AppStrings } from '@/core/strings/AppStrings';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ButtonV2 } from '@/ui/widgets/ButtonV2';

interface RetryProps {
  orderId: Id;
  /**
   * The parent owns this flag and sets the button's loader with it; the cards keep no state of
   * their own.
   */
  isRetrying?: boolean;
  onRetry: () => void;
}

/**
 * The order id is left out because onRetry takes no argument: the caller already knows which order
 * it retries.
 */
const Retry = ({ isRetrying, onRetry }: Omit<RetryProps, 'orderId'>) => (
  <ButtonV2
    type="primary"
    title={AppStrings.retry_payment}
    width="100%"
    height={44}
    showLoader={isRetrying}
    onPress={onRetry}
  />
);

/**
 * Takes orderId off for the text, so that the rest holds exactly the props that Retry accepts.
 */
export const PendingCard = ({ orderId, ...retry }: RetryProps) => (
  <>
    <AppTextView style={styles.text}>
      {AppStrings.we_are_waiting_for_your_payment}
      <Text style={styles.bold}>{orderId}</Text>
      {`\n${AppStrings.you_can_try_again_by_clicking_below}`}
    </AppTextView>
    <Retry {...retry} />
  </>
);

/**
 * The pieces are nested in one text element, so they wrap as a single paragraph. Spaces at the end
 * of a piece sit inside the template strings, because JSX drops white space that contains a line
 * break.
 */
export const FailedCard = ({ orderId, ...retry }: RetryProps) => (
  <>
    <AppTextView style={styles.text}>
      {`${AppStrings.the_payment_was_not_successful}\n${AppStrings.if} `}
      <Text style={styles.bold}>{AppStrings.money}</Text> {AppStrings.was_deducted_from_your_mode_of_payment}
      <Text style={styles.aside}> ({AppStrings.dont_worry})</Text>
      {'\n\nTransaction Reference: #'}
      <Text style={styles.bold}>{orderId}</Text>
      {`\n${AppStrings.you_can_try_again_by_clicking_below}`}
    </AppTextView>
    <Retry {...retry} />
  </>
);

export const SuccessCard = observer(function SuccessCard({ onHome }: { onHome: () => void }) {
  // Changes only the title of the button. Both titles lead to the same onHome.
  const isHiredPlan = UserConfigurationModel.response.is_hired_plan_applicable;
  return (
    <>
      <AppTextView style={styles.text}>{AppStrings.add_new_jobs_or_activate}</AppTextView>
      <ButtonV2
        type="primary"
        title={isHiredPlan ? 'Home' : AppStrings.jobs}
        width={140}
        height={44}
        onPress={onHome}
      />
      <AppTextView style={[styles.text, styles.last]}>
        An invoice will be sent to <Text style={styles.bold}>{LoginModel.data.email}</Text>
      </AppTextView>
    </>
  );
});

const styles = StyleSheet.create({
  text: { marginBottom: 14, fontSize: 14, lineHeight: 21, color: Colors.text_dark },
  last: { marginTop: 14, marginBottom: 0 },
  bold: { fontWeight: 'bold' },
  aside: { fontSize: 12, fontWeight: 'bold' },
});
