/*
 * Keeps the support chat's configuration and drives the platform's chat from it.
 * `getFreshworksConfig` stores the result, sets the support number for the whole app and, if the
 * chat is live, starts it for the user. `launchSupportChat` works from the stored configuration,
 * or loads one first if there is none. Without a live chat it ends in a toast and an event.
 */
import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import { type ChatConfiguration, getFreshworksConfig } from '@/api/endpoints/support';
import { STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { showWait } from '@/core/navigation/showWait';
import { forgetOnLogout } from '@/core/session/accountData';
import { showToast } from '@/core/showToast';
import { BaseStore } from '@/core/stores/BaseStore';
import { observeFields } from '@/core/stores/observeFields';
import { supportChat } from '@/platform/supportChat';

/** The chat with the support desk. The marketplace's configuration says whether there is one. */
export class SupportChatStore extends BaseStore {
  /** Null until it is loaded. */
  freshWorksConfig: ChatConfiguration | null = null;

  constructor() {
    super();
    observeFields(this, { freshWorksConfig: observableRef });
  }

  resetValues(): void {
    this.resetAll();
    this.freshWorksConfig = null;
  }

  get isLive(): boolean {
    return this.freshWorksConfig?.isLive === true;
  }

  /** Loads the configuration and starts the chat. A failed load changes nothing. */
  getFreshworksConfig = async (): Promise<void> => {
    const result = await callAPIs(getFreshworksConfig());
    if (result.status === STATUS.ERROR) return;
    const config = (this.freshWorksConfig = result.data);
    // This happens even if the chat is not live. Without a number in the configuration, the
    // current one stays.
    if (config.manager_phone_number) AppConstants.SUPPORT_CONTACT_NUMBER_DEFAULT = config.manager_phone_number;
    if (config.isLive) this.#start(config);
  };

  #start(config: ChatConfiguration): void {
    const { app_id = '', app_key = '', domain = '', first_name = '', email = '', phone_no = '', user_id } = config;
    supportChat.initialise({ appId: app_id, appKey: app_key, domain });
    // Not awaited, and a rejection is ignored, so starting the chat does not depend on these
    // details.
    supportChat.setUser({ firstName: first_name, email, phoneCountryCode: '+91', phone: phone_no }).catch(() => {});
    if (user_id) supportChat.identifyUser(String(user_id));
  }

  /** Opens the chat, after loading its configuration if that is missing. */
  launchSupportChat(): void {
    // After a failed load the configuration is still null, so `#open` shows the toast and the next
    // launch loads again.
    if (this.freshWorksConfig) this.#open();
    else void showWait(this.getFreshworksConfig()).then(() => this.#open());
  }

  #open(): void {
    if (this.isLive) return supportChat.showConversations();
    showToast('Could not open support chat');
    AppAnalytics.logEvent(AnalyticsEvents.SUPPORT_CHAT_COULD_NOT_BE_OPENED);
  }
}

// Registered once, when the module is first imported. The method is passed without its object, so
// it must not rely on being called on `supportChat`.
forgetOnLogout(supportChat.resetUser);
