import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import { type ChatConfiguration, getFreshworksConfig } from '@/api/endpoints/support';
import { STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { forgetOnLogout } from '@/core/session/accountData';
import { showToast } from '@/core/showToast';
import { BaseStore } from '@/core/stores/BaseStore';
import { observeFields } from '@/core/stores/observeFields';
import { supportChat } from '@/platform/supportChat';

/** The chat with the marketplace's support desk, while the marketplace offers one. */
export class SupportChatStore extends BaseStore {
  /** Null until it has been read. */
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

  /** A read that fails leaves the chat as it was. */
  getFreshworksConfig = async (): Promise<void> => {
    const result = await callAPIs(getFreshworksConfig());
    if (result.status === STATUS.ERROR) return;
    const config = (this.freshWorksConfig = result.data);
    if (config.manager_phone_number) AppConstants.SUPPORT_CONTACT_NUMBER_DEFAULT = config.manager_phone_number;
    if (config.isLive) this.#start(config);
  };

  #start(config: ChatConfiguration): void {
    const { app_id = '', app_key = '', domain = '', first_name = '', email = '', phone_no = '', user_id } = config;
    supportChat.initialise({ appId: app_id, appKey: app_key, domain });
    supportChat.setUser({ firstName: first_name, email, phoneCountryCode: '+91', phone: phone_no }).catch(() => {});
    if (user_id) supportChat.identifyUser(String(user_id));
  }

  /** Whether there is a chat may not be known yet: the answer is on its way, or was lost. */
  launchSupportChat(): void {
    if (this.freshWorksConfig) this.#open();
    else void this.getFreshworksConfig().then(() => this.#open());
  }

  #open(): void {
    if (this.isLive) return supportChat.showConversations();
    showToast('Could not open support chat');
    AppAnalytics.logEvent(AnalyticsEvents.SUPPORT_CHAT_COULD_NOT_BE_OPENED);
  }
}

forgetOnLogout(supportChat.resetUser);
