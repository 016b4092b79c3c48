/*
 * Loads the stored push messages into a list for display and opens the target of a tapped one. A
 * load reads the history, converts each entry, and then sets the list, the permission flag and
 * possibly an error together. Routing data is parsed only at the tap, so a message with broken
 * routing is still listed. Loads can overlap or outlive a reset, so each checks that it is still
 * wanted before it changes the state.
 */
import { observableRef } from 'mobx';
import { AppConstants } from '@/core/AppConstants';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { shouldRequestNotificationPermission } from '@/core/notifications/permission';
import { Latest } from '@/core/session/Latest';
import { observeFields } from '@/core/stores/observeFields';
import { ScreenBaseStore } from '@/core/stores/ScreenBaseStore';
import { timeAgo } from '@/core/utility/timeAgo';
import { navigateNotificationDeeplink } from '@/stores/links/notificationLinks';
import { notificationHistory } from './notificationHistory';
import { type DisplayRecord, displayRecordOf, type PushMessageData, routingOf } from './PushMessageData';

/**
 * Carries the routing text and the hash along unparsed, so a tap needs only the item. The time
 * changes from a number to text, hence the Omit.
 */
export interface NotificationHistoryItem
  extends Omit<DisplayRecord, 'formattedTime'>, Pick<PushMessageData, 'activity_params' | 'user_hash'> {
  /** Age of the message, e.g. "5 hours ago". */
  formattedTime: string;
}

/** Converts a stored message for the list. Undefined if it has neither a title nor a text. */
function itemOf(entry: PushMessageData): NotificationHistoryItem | undefined {
  // Invalid JSON gives an empty object here, so the next check drops the message instead of
  // failing the whole load.
  const { formattedTime, ...display } = displayRecordOf(entry) ?? {};
  if (!display.title && !display.body) return undefined;
  const { activity_params, user_hash } = entry;
  // The age is worked out once per load and doesn't advance while the list is shown.
  return { ...display, formattedTime: timeAgo(Number(formattedTime)), activity_params, user_hash };
}

/** The push messages received on this phone. */
export class NotificationHistoryStore extends ScreenBaseStore {
  isRefreshing = false;
  data: NotificationHistoryItem[] = [];
  /** Whether the list is empty and the app lacks the permission for notifications. */
  shouldRequestNotificationPermission = false;
  readonly #loads = new Latest();

  constructor() {
    super();
    // Only the reference to the list is observed, so a change has to assign a new array, not alter
    // the current one.
    observeFields(this, { data: observableRef });
  }

  reset(): void {
    // Makes a load that is still running give up its result, which would otherwise refill the
    // cleared list.
    this.#loads.drop();
    this.isLoading = false;
    this.isRefreshing = false;
    this.data = [];
    this.shouldRequestNotificationPermission = false;
    this.showErrorValue = 0;
    this.errorText = '';
  }

  async getNotifications(): Promise<void> {
    const isWanted = this.#loads.begin();
    try {
      const items = (await notificationHistory.read()).map(itemOf).filter((item) => item !== undefined);
      // The permission is looked up only for an empty list.
      const canAsk = !items.length && (await shouldRequestNotificationPermission());
      // Comes after the last await, so no other load can step in between this check and the
      // assignments.
      if (!isWanted()) return;
      this.data = items;
      this.shouldRequestNotificationPermission = canAsk;
      // With the permission missing, the flag alone describes the empty list, and no error is set.
      if (!items.length && !canAsk) this.showError(1, 'Once you receive a new notification, it will show up here.');
    } catch {
      if (isWanted()) this.showError(3, AppConstants.SOMETHING_WENT_WRONG);
    }
  }

  handleNotifClick(item: NotificationHistoryItem, _index: number): void {
    try {
      const { activity, params } = routingOf(item);
      // An empty hash and a missing one are treated differently there, so the value is passed on
      // unchanged.
      if (activity) void navigateNotificationDeeplink(activity, params, item.user_hash);
      else void navigation.navigateAndReset(RouteNames.HomeNew);
    } catch {
      this.showError(3, AppConstants.SOMETHING_WENT_WRONG);
    }
  }

  /**
   * Type 1 marks an empty history, type 3 a failed load or tap.
   */
  private showError(type: number, text: string): void {
    this.errorText = text;
    this.showErrorValue = type;
  }
}
