import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { json } from '@/core/describe';
import { storageKeys } from '@/core/session/keys';
import { loginData } from '@/core/session/LoginData';
import { LoginModel, signInEffects } from '@/core/session/LoginModel';
import { AppStrings } from '@/core/strings/AppStrings';
import { captureException } from '@/platform/crashReports';
import { device } from '@/platform/device';
import { EventTransfer } from '@/platform/eventTransfer';
import { storage } from '@/platform/storage';
import { navigateSingularDeepLink } from '@/stores/links/attributionLinks';
import { openedNotification, openNotification } from './openNotification';

/** The next page for somebody who isn't signed in: language, choice between hiring and finding a job, or sign-in. */
async function signedOutPage() {
  if (!(await storage.read(storageKeys.IS_LANGUAGE_SELECTED))) return RouteNames.LanguageSelection;
  // If this can't be read, the choice counts as made.
  if (await storage.get(storageKeys.IS_PRE_LOGIN_PAGE_SHOW).catch(() => true)) return RouteNames.Login;
  if (device.apiLevel > 25) return RouteNames.PreloginPage;
  AppAnalytics.logEvent(AnalyticsEvents.LAND_ON_LOGIN_DIRECT);
  return RouteNames.Login;
}

/** Applies the stored sign-in record, and opens the first screen after a tapped notification. */
export class AppsNavigation {
  /** The stored sign-in record as JSON text; null if nobody is signed in. */
  loginData: string | null = null;

  /** Throws if the text isn't a valid record. */
  setLoginData(text: string | null): void {
    this.loginData = null;
    if (!text) return;
    const record = json(loginData)(text);
    if (!record) throw new TypeError('The stored sign-in record is unreadable');
    this.loginData = text;
    LoginModel.setData(record).catch(captureException);
    void signInEffects.uploadPushToken();
  }

  /** Opens the target of the tapped notification; without one, the home or the sign-in. */
  async navigateToNextPage(): Promise<void> {
    const { notificationData } = await EventTransfer.passNotificationData().catch(() => ({ notificationData: '' }));
    if (notificationData) await this.navigateUserToUserScreens(notificationData);
    else await this.navigateToHome();
  }

  async navigateUserToUserScreens(text: string): Promise<void> {
    try {
      const notification = json(openedNotification)(text);
      if (!notification) await this.navigateToHome();
      else if (this.loginData || notification.activity_open === RouteNames.PackageList)
        await openNotification(notification);
      else await this.navigateToLoginPage();
    } catch {
      await this.navigateToHome();
    }
  }

  async navigateToLoginPage(): Promise<void> {
    storage.keep(storageKeys.NOTIFICATION_DATA, '');
    EventTransfer.resetNotificationData();
    const link = AppConstants.SINGULAR_DDL;
    if (!link) return navigation.navigateAndReset(await signedOutPage());
    AppConstants.SINGULAR_DDL = null;
    // Somebody who comes by a link is not asked for a language, nor whether they are hiring.
    storage.keep(storageKeys.SELECTED_LANGUAGE, 'en');
    storage.keep(storageKeys.IS_LANGUAGE_SELECTED, 'true');
    storage.keep(storageKeys.IS_PRE_LOGIN_PAGE_SHOW, 'true');
    void AppStrings.setLanguage('en');
    await navigateSingularDeepLink(link);
  }

  async takeUserToLoginIsNotLoggedIn(): Promise<void> {
    if (!this.loginData) await this.navigateToLoginPage();
  }

  private navigateToHome(): Promise<void> {
    return this.loginData ? navigation.navigateAndReset(RouteNames.HomeNew) : this.navigateToLoginPage();
  }
}
