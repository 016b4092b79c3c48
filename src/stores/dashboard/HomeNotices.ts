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

/** What the home shows automatically, mostly once: tooltips, the learning video, app updates and surveys. */
export class HomeNotices {
  /** Whether the tooltip on the recharge button is shown. */
  showToolTip = true;
  showVideoDialog = false;
  showUpdateDialog = false;
  updateDialogResponse: UpdateDialogData = {};
  /** The survey that the service wants, and whether it may be shown now. */
  npsEvent: string | null = null;
  showNPSv2: boolean | null = false;
  /** Whether a job post was deactivated since the app was started. */
  _fromManual: boolean | null = null;

  constructor() {
    observeFields(this);
  }

  /** Shows the recharge tooltip on the first visit of a day. On later visits, the chat tooltip may be shown instead. */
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
    // An answer that isn't a record, such as a web page, would open a dialog without a button to close it.
    this.showUpdateDialog = isObject(result.data) && Object.keys(result.data).length > 0;
    if (this.showUpdateDialog) this.updateDialogResponse = result.data;
  }

  /** Loads which survey the service wants now, if any. */
  async handleNps(): Promise<void> {
    const result = await whileSignedIn(callAPIs(getNpsEventV2()));
    if (result?.status !== STATUS.SUCCESS) return;
    this.npsEvent = result.data.event_name ?? null;
    this.showNPSv2 = result.data.showNPS ?? null;
  }
}
