/*
 * Fills the shared confirmation frame with the parts for employers who may still buy: balance,
 * points, salary card, industry questions, contact line and the free trial sheet. The parts read
 * one ConfirmDetailStore and decide for themselves whether to show, so data that arrives late
 * fills the page piece by piece. The store also chooses the next page when the employer skips.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { useStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { ConfirmDetailStore } from '@/stores/confirmation/ConfirmDetailStore';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { ContactUs } from '@/ui/widgets/ContactUs';
import { ConfirmationFrame, useShowSkip } from './ConfirmationFrame';
import { FreeTrialSheet } from './FreeTrialSheet';
import { IndustrySpecificDetails } from './IndustrySpecificDetails';
import { PointRow, Points, PointsCard, PointsTitle } from './PointsCard';
import { SalaryCard } from './SalaryCard';
import { StepHeader } from './StepHeader';

/**
 * Hidden for corporate accounts, while a free trial is on offer, and if there is no balance to
 * show. A balance of ₹250 gives "Wallet Balance: ₹250".
 */
const Balance = observer(function Balance() {
  const { isCorporate, freeTrialData } = useStore(ConfirmDetailStore);
  const { balance } = UserConfigurationModel;
  if (isCorporate || freeTrialData.show || !balance) return null;
  return <AppTextView style={styles.balance}>{`${AppStrings.wallet_balance}: ${balance}`}</AppTextView>;
});

/**
 * Needs two things: a reason to show the card, which is one of three profile flags or the presence
 * of messages, and at least one point or message to put in it. The second check matters because an
 * empty message list is truthy and would pass the first one. Points without any flag or messages
 * stay hidden.
 */
const PointsForYou = observer(function PointsForYou() {
  const { isOffProfile, isPaidProfile, isNewUser, points, confirmDetailData } = useStore(ConfirmDetailStore);
  const messages = confirmDetailData?.employer_availability_communication_messages;
  const isShown = isOffProfile || isPaidProfile || isNewUser || messages;
  if (!isShown || !(points?.length || messages?.length)) return null;
  return (
    <PointsCard>
      {!!points?.length && <Points points={points} />}
      {!!messages?.length && (
        <>
          <PointsTitle>- As per your availability -</PointsTitle>
          {messages.map((message, position) => (
            <PointRow key={position} title={message} />
          ))}
        </>
      )}
    </PointsCard>
  );
});

/** The page after a new job post, for employers without a hired plan. */
export const JobPostInfo = observer(function JobPostInfo() {
  const store = useStore(ConfirmDetailStore);
  const showSkip = useShowSkip();
  // The sheet is a sibling of the frame, so it lies outside the frame's loading view and scroll
  // area. That is why it checks the loading state itself.
  return (
    <>
      <ConfirmationFrame
        store={store}
        header={
          <StepHeader>
            <Balance />
          </StepHeader>
        }
        onSkip={() => void store.redirectToNextPage(showSkip)}
      >
        <PointsForYou />
        {store.showJobSuggestions && <SalaryCard />}
        <IndustrySpecificDetails />
        <ContactUs source="confirmation details" />
      </ConfirmationFrame>
      <FreeTrialSheet />
    </>
  );
});

const styles = StyleSheet.create({
  balance: { marginTop: 8, fontSize: 15, fontWeight: 'bold', textAlign: 'center', color: Colors.text_dark },
});
