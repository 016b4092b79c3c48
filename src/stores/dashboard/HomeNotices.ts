import { callAPIs } from '@/api/callAPIs';
import { checkForUpdate, type UpdateDialogData } from '@/api/endpoints/account';
import { getNpsEventV2 } from '@/api/endpoints/feedback';
import { STATUS } from '@/core/ApiResult';
import { storageKeys } from '@/core/session/keys';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { observeFields } from '@/core/stores/observeFields';
import { _rootStore } from '@/core/stores/rootStore';
import { dayText } from '@/core/utility/dates';
import { DateTimeUtility } from '@/core/utility/DateTimeUtility';
import { pause } from '@/core/utility/pause';
import { isObject } from '@/core/utility/values';
import { storage } from '@/platform/storage';

async function isChatTooltipDue(): Promise<boolean> {
  const wasShown = await storage.get(storageKeys.IS_CHAT_TOOLTIP_SHOWN);
  await pause(300);
  return !wasShown || !JSON.parse(wasShown);
}

/** What the home shows by itself, mostly once: tooltips, the learning video, updates and questions for feedback. */
export class HomeNotices {
  /** The recharge tooltip. */
  showToolTip = true;
  showVideoDialog = false;
  showUpdateDialog = false;
  updateDialogResponse: UpdateDialogData = {};
  /** Which feedback the server asks for, and whether it may ask now. */
  npsEvent: string | null = null;
  showNPSv2: boolean | null = false;
  /** The employer has deactivated a job post in this run. */
  _fromManual: boolean | null = null;

  constructor() {
    observeFields(this);
  }

  /** The recharge tooltip comes once a day; at further visits the chat's may come instead. */
  async checkToolTip(): Promise<void> {
    const day = await whileSignedIn(storage.read(storageKeys.IS_TOOLTIP_SHOWN));
    if (day === undefined) return;
    storage.keep(storageKeys.IS_TOOLTIP_SHOWN, dayText());
    this.showToolTip = !day || DateTimeUtility.compareDateWithCurrent(day);
    if (!this.showToolTip) await this.checkChatTooltip();
  }

  async checkChatTooltip(): Promise<void> {
    const isDue = await whileSignedIn(isChatTooltipDue().catch(() => undefined));
    if (isDue !== undefined) _rootStore.showChatTooltip = isDue;
  }

  async checkVideoDialog(): Promise<void> {
    const isNew = await whileSignedIn(storage.read(storageKeys.IS_NEW_USER));
    if (isNew !== 'true') return;
    this.showVideoDialog = true;
    storage.keep(storageKeys.IS_NEW_USER, 'false');
  }

  async callCheckUpdateAPI(): Promise<void> {
    const result = await whileSignedIn(callAPIs(checkForUpdate()));
    if (result?.status !== STATUS.SUCCESS) return;
    // A page that answers in the service's place is no dialog: there would be no way out of it.
    this.showUpdateDialog = isObject(result.data) && Object.keys(result.data).length > 0;
    if (this.showUpdateDialog) this.updateDialogResponse = result.data;
  }

  /** Asks which feedback the server wants now, if any. */
  async handleNps(): Promise<void> {
    const result = await whileSignedIn(callAPIs(getNpsEventV2()));
    if (result?.status !== STATUS.SUCCESS) return;
    this.npsEvent = result.data.event_name ?? null;
    this.showNPSv2 = result.data.showNPS ?? null;
  }
}
