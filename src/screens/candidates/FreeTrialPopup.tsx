/*
 * Chooses one advertising popup when the component mounts and shows it as soon as the Database tab
 * is in front. The chosen type is kept in local state and selects the text and icon from a table,
 * which the shared dialog then draws. Closing the dialog or following its button clears the type.
 * Nothing chooses again until the component is mounted anew.
 */
import { observer } from 'mobx-react-lite';
import { type ComponentProps, type ReactNode, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { AppConstants } from '@/core/AppConstants';
import { openPricing } from '@/core/navigation/openPricing';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { useStore } from '@/core/stores/useStore';
import { chooseFreeTrialPopup, type FreeTrialPopupType } from '@/stores/candidates/freeTrialPopup';
import { DATABASE, type ShownJob } from '@/stores/candidates/ShownJob';
import { MatchedCandidateStore } from '@/stores/candidates/tabStores';
import { Colors } from '@/ui/theme/Colors';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { UnorderedListComponent } from '@/ui/widgets/UnorderedListComponent';
import { PopupV2 } from './PopupV2';

/**
 * A function, so that each use reads the current configuration. The result is undefined when the
 * employer has no configuration or no trial.
 */
const trialOf = () => UserConfigurationModel.response.employer_configuration?.free_trial;

const Point = ({ children }: { children: ReactNode }) => (
  <UnorderedListComponent styles={styles.point} elementStyles={styles.bullet}>
    <AppTextView style={styles.text}>{children}</AppTextView>
  </UnorderedListComponent>
);

/**
 * The parts of the dialog that differ between popups. The button text and the handlers are the
 * same for all and are set where the dialog is drawn.
 */
type Content = Pick<ComponentProps<typeof PopupV2>, 'topIcon' | 'titleText' | 'titleColor' | 'titleStyle' | 'body'>;

/**
 * The values are functions for two reasons: the styles are defined further down and don't exist
 * yet when this table is created, and the unlock limit must be read when the popup is shown. The
 * Record type makes the compiler demand an entry for each popup type.
 */
const contents: Record<FreeTrialPopupType, () => Content> = {
  RECIEVED_MIN_FOUR_CALLS_ON_ACTIVE_FREE_TRIAL: () => ({
    topIcon: 'wallet-outline',
    titleText: 'We hope you’re enjoying your FREE TRIAL.',
    titleColor: Colors.primaryNew,
    body: (
      <>
        <AppTextView style={styles.black}>
          Did you know with our <AppTextView style={[styles.black, styles.bold]}>Calls + Database</AppTextView> Plan you
          can Unlock profiles from our Database too based on the filters to exactly match your requirements
        </AppTextView>
        <AppTextView style={[styles.text, styles.next]}>
          Learn more about our Plans and Hire best candidates like a PRO.
        </AppTextView>
      </>
    ),
  }),
  FREE_TRIAL_EXPIRES_XTH_DAY: () => ({
    topIcon: 'face-agent',
    titleText: 'Did you know?',
    titleColor: Colors.primaryNew,
    titleStyle: styles.centred,
    body: (
      <>
        <Point>
          80% of Employers with Calls + Database Plan find relevant Employees for their business through Zentrovia
          within 48hrs.
        </Point>
        <Point>Our Priority Support will assist you in getting relevant candidates after you Purchase a Plan</Point>
      </>
    ),
  }),
  // With a limit of 5 the first point reads "You can unlock only 5 Profiles". Without a limit the
  // number is left blank instead of printing "undefined".
  AFTER_X_UNLOCKS: () => ({
    topIcon: 'lock-outline',
    titleText: 'Candidate Database Limit Reached',
    titleColor: Colors.text_red,
    body: (
      <>
        <Point>{`You can unlock only ${trialOf()?.unlock_limit ?? ''} Profiles as part of FREE TRIAL`}</Point>
        <Point>Purchase a Plan and Unlock upto 3000 Profiles from our Database based on your requirements.</Point>
      </>
    ),
  }),
};

/** Advertises the plans to employers on a free trial. It shows at most one popup per visit, over the Database tab. */
export const FreeTrialPopup = observer(function FreeTrialPopup({ shown }: { shown: ShownJob }) {
  // Undefined means that no popup is due: either the choice is still pending, there was nothing to
  // choose, or the popup was closed.
  const [type, setType] = useState<FreeTrialPopupType>();
  useEffect(() => {
    void chooseFreeTrialPopup().then(setType);
  }, []);
  // If the explainer video opens, the popup waits until it is closed.
  const { showVideo } = useStore(MatchedCandidateStore);
  // Switching to another tab hides the popup but keeps its type, so it comes back with the
  // Database tab until it is closed.
  const isDatabaseShown = shown.job && shown.tab === DATABASE && !showVideo;
  // An unlock count of 0 or a missing trial also suppresses the popup. This return must stay below
  // the hooks, which React needs in the same order on each render.
  if (!type || !isDatabaseShown || !trialOf()?.unlock_count) return null;
  const close = () => setType(undefined);
  return (
    <PopupV2
      {...contents[type]()}
      ctaText="Explore All Plans"
      ctaClick={() => {
        // Closes first, so the dialog isn't still open over the list when the employer returns
        // from the plans.
        close();
        openPricing(AppConstants.PAYMENT_FROM_VIEWCANDIDATE_DATABASE_POPUP);
      }}
      onClose={close}
    />
  );
});

const styles = StyleSheet.create({
  black: { color: 'black' },
  bold: { fontWeight: 'bold' },
  text: { color: Colors.text_black },
  next: { marginTop: 10 },
  centred: { textAlign: 'center' },
  point: { marginLeft: 0 },
  bullet: { width: 4, height: 4 },
});
