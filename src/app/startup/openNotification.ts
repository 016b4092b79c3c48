/*
 * Turns the data of a tapped notification into a screen. The record description reads the JSON
 * that `AppsNavigation` receives, and `openNotification` then notes the source of this opening,
 * logs the tap and branches on the route name. The opening helpers read the employer from
 * `LoginModel`, so the stored sign-in must have been applied before. An error from here is caught
 * in `navigateUserToUserScreens`, which opens the home or the sign-in pages instead.
 */
import { AppConstants } from '@/core/AppConstants';
import { type Described, id, record, text } from '@/core/describe';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { storageKeys } from '@/core/session/keys';
import { LoginModel } from '@/core/session/LoginModel';
import { salaryRange } from '@/core/utility/amounts';
import { storage } from '@/platform/storage';
import { loginViaUserHash } from '@/stores/links/hashSignIn';
import { openAbove } from '@/stores/links/openAbove';

/** The data of a tapped notification. `activity_open` is the name of a route. */
export const openedNotification = record(
  {},
  {
    activity_open: text,
    activity_params: record(
      {},
      {
        job_id: id,
        jobTitle: text,
        min_salary: id,
        max_salary: id,
        phone_no: text,
        address: text,
        location: text,
        company_name: text,
      },
    ),
    notif_ref: text,
    user_hash: text,
  },
);
type OpenedNotification = Described<typeof openedNotification>;

function openCandidates({ activity_params: job }: OpenedNotification): Promise<void> {
  // Missing `activity_params` and a `job_id` of 0 both end here. The throw rejects the promise of
  // `openNotification`, and its caller falls back to the home.
  if (!job?.job_id) throw new Error('The notification names no job post');
  return navigation.navigateAndReset(RouteNames.ViewCandidates, {
    id: job.job_id,
    jobTitle: job.jobTitle,
    salary: salaryRange(job),
    number: job.phone_no,
    location: `${job.address}, ${job.location}`,
    companyName: job.company_name,
    is_wallet_user: LoginModel.data.is_wallet_user,
    showHome: true,
  });
}

/**
 * This is the one target that `navigateUserToUserScreens` lets through for somebody who is signed
 * out, so it has to handle an employer, a hash alone, and neither.
 */
function openPlans({ notif_ref, user_hash }: OpenedNotification): Promise<void> | void {
  if (notif_ref) AppConstants.PAYMENT_SOURCE = AppConstants.PAYMENT_FROM_NOTIFICATION;
  const params = { showHome: true, showBack: true };
  if (LoginModel.data.userId) return openAbove(RouteNames.PackageList, params);
  // Only a signed-in employer can see the plans. The hash of a notification signs its employer in.
  if (user_hash) return loginViaUserHash(user_hash, RouteNames.PackageList, { ...params, fromNotif: true });
  return navigation.navigateAndReset(RouteNames.Login);
}

/** Opens the screen that a tapped notification names, or the home if it names no known one. */
export async function openNotification(notification: OpenedNotification): Promise<void> {
  const { activity_open, notif_ref } = notification;
  AppConstants.APP_OPEN_SOURCE = 'Notification';
  // A reference of `r1` gives the referrer `QV_NOTIF | r1`. Without a reference, the stored one
  // and the payment referrer keep their earlier values.
  if (notif_ref) {
    storage.keep(storageKeys.NOTIF_REF, notif_ref);
    AppConstants.PAYMENT_REFERRER = `QV_NOTIF | ${notif_ref}`;
  }
  AppAnalytics.logEvent(AnalyticsEvents.CLICK_ON_NOTIFICATION, notification);
  if (activity_open === RouteNames.ViewCandidates) await openCandidates(notification);
  else if (activity_open === RouteNames.PackageList) await openPlans(notification);
  else if (activity_open === RouteNames.FormMain) await navigation.navigateAndReset(activity_open, { showHome: true });
  else await navigation.navigateAndReset(RouteNames.HomeNew);
}
