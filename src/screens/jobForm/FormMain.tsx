/*
 * Draws the three-step form in which a job is posted or edited. One `JobFormVisit`, made on the
 * first render, does the loading and saving and handles the back key, while its `FormController`
 * in the store holds the answers, the current step and the flags for the dialogs. Below the
 * header, a failure with a retry takes precedence over the loading indicator, and that over the
 * current step. The dialogs for the code and the first password, like the support sheet, are
 * outside this choice and follow the controller's flags.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { jobFormParams } from '@/core/navigation/routeParams';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { showToast } from '@/core/showToast';
import { useStore, useVisit } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { FormController } from '@/stores/jobForm/FormController';
import { POSTED } from '@/stores/jobForm/postOnce';
import { errorTypeOf } from '@/ui/failures';
import { Colors } from '@/ui/theme/Colors';
import { ContactusBottomSheet } from '@/ui/widgets/ContactusBottomSheet';
import { ErrorNoData } from '@/ui/widgets/ErrorNoData';
import { Progress } from '@/ui/widgets/Progress';
import { CodeDialog } from './CodeDialog';
import { CompanyDetails } from './companyDetails/CompanyDetails';
import { FormPage } from './fields/FormPage';
import { FormHeader } from './FormHeader';
import { JobDescription } from './jobDescription/JobDescription';
import { JobDetails } from './jobDetails/JobDetails';
import { JobFormVisit } from './JobFormVisit';
import { PasswordDialog } from './PasswordDialog';

/** The form in which a job post is written, edited or continued. */
export default observer(function FormMain() {
  const params = useRouteParams(jobFormParams);
  const screen = useNavigation();
  const owner = useVisit();
  // The visit is made on the first render and kept, so re-renders don't replace the store and the
  // answers in it. Parameters that change later don't reach this visit.
  const [visit] = useState(() => new JobFormVisit(params, screen, owner));
  // `open` returns the function that closes the form, and React calls it on unmount to remove the
  // listeners and end the draft.
  useEffect(() => visit.open(), [visit]);

  const { form, failure, isPreparing } = visit;
  const { fromEdit } = visit.origin;
  const goBack = () => {
    // The visit returns true when it has dealt with the tap itself, for example by going from step
    // 3 to step 2 or by asking a question. Popping the screen in that case too would close a form
    // that the employer is still using.
    if (!visit.goBack()) navigation.goBack();
  };

  return (
    <View style={styles.screen}>
      {form.showPassowordDialog && <FirstPassword />}
      <CodeQuestion />
      <FormHeader isEdit={fromEdit} onBack={goBack} />
      {failure ? (
        <ErrorNoData type={errorTypeOf(failure)} showRetry onErrorRetryPress={() => void visit.load()} />
      ) : isPreparing ? (
        <Progress />
      ) : (
        <>
          <Step visit={visit} />
          {form.isLoading && <Progress isIntrusive loadingMsg={visit.loadingMessage} />}
        </>
      )}
      {form.showCustomerSupport && (
        <ContactusBottomSheet
          source="JPF"
          close={() => {
            form.showCustomerSupport = false;
          }}
        />
      )}
    </View>
  );
});

/**
 * Reads the position from the store itself, so a change of step renders this part again. A
 * position other than 1 or 2 shows the company details.
 */
const Step = observer(function Step({ visit }: { visit: JobFormVisit }) {
  const { currentPosition } = useStore(FormController);
  return (
    // The key resets the scroll position at each step.
    <FormPage key={currentPosition}>
      {currentPosition === 1 ? (
        <JobDetails visit={visit} />
      ) : currentPosition === 2 ? (
        <JobDescription origin={visit.origin} />
      ) : (
        <CompanyDetails origin={visit.origin} />
      )}
    </FormPage>
  );
});

const CodeQuestion = observer(function CodeQuestion() {
  const { showOtpVerificationDialog, formInputJson } = useStore(FormController);
  // The effect runs again when the dialog reopens or `formInputJson` is replaced. This ref
  // outlives both, so the event is sent at most once while the screen is mounted.
  const isReported = useRef(false);
  useEffect(() => {
    if (!showOtpVerificationDialog || isReported.current) return;
    isReported.current = true;
    AppAnalytics.sendEventToMetabase(AnalyticsEvents.LAND_OTP_DIALOG_JP, { phone_no: formInputJson.phone_no });
  }, [showOtpVerificationDialog, formInputJson]);
  return showOtpVerificationDialog && <CodeDialog />;
});

/** Asks new employers for a password. Their account was created with their first job post. */
const FirstPassword = observer(function FirstPassword() {
  const form = useStore(FormController);
  return (
    <PasswordDialog
      userName={form.formInputJson.phone_no}
      navigateTo={form.newSkillsForm ? RouteNames.AdditionalInfo : RouteNames.JobPostInfo}
      onDone={() => {
        const pageParams = { showBack: false, jobId: form.job_post_id, showSkip: true };
        form.checkForNavigation({ className: RouteNames.JobPostInfo, pageParams }, POSTED);
      }}
      onRequestClose={() => {
        AppAnalytics.logEvent(AnalyticsEvents.PASSWORD_DIALOG_CLOSE_CLICKED);
        // The job is already posted at this point, so declining a password leaves the form instead
        // of returning to it.
        form.showPassowordDialog = false;
        showToast(AppStrings.posted_sign_in);
        navigation.pop();
      }}
    />
  );
});

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.white } });
