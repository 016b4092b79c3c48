import { storage } from '@/platform/storage';
import { AnalyticsEvents } from '../events/AnalyticsEvents';
import { AppAnalytics } from '../events/AppAnalytics';
import { storageKeys } from '../session/keys';
import { dateDiff, type DateInput, dayText, formatDate, localMidnight, parseDate, readDate } from './dates';

type MaybeDate = DateInput | null | undefined;

const DAY = 86_400_000;

export const DateTimeUtility = {
  /** Formats a date, by default the current time. Yields "" for null and for an unreadable date. */
  convertDateToDateFormat(date: MaybeDate, pattern: string): string {
    const known = date === undefined ? new Date() : readDate(date ?? '');
    return known ? formatDate(known, pattern) : '';
  },

  /** Converts a date from one pattern to another. An unreadable text is returned unchanged. */
  convertDateFormatterV2(text: string, inputPattern: string, outputPattern: string): string {
    const date = parseDate(text, inputPattern) ?? readDate(text);
    return date ? formatDate(date, outputPattern) : text;
  },

  /** Whether the date is before today. */
  compareDateWithCurrent(date: MaybeDate): boolean {
    const known = date ? readDate(date) : undefined;
    return known !== undefined && known < localMidnight();
  },

  /** Number of days between the date and now, rounded, for past and future dates. Undefined for an unreadable date. */
  getDaysDiff(date: MaybeDate): number | undefined {
    const days = date ? Math.abs(dateDiff(date, 'd', Date.now())) : NaN;
    return Number.isNaN(days) ? undefined : days;
  },

  /** `first` minus `second` in days, not rounded. */
  getGapsBetweenTwoDates: (first: DateInput, second: DateInput): number =>
    (Number(readDate(first) ?? NaN) - Number(readDate(second) ?? NaN)) / DAY,

  /** Stores that the low-balance popup was shown today, and reports it. */
  storedRechargePopupLastSeenDate(): void {
    AppAnalytics.logEvent(AnalyticsEvents.LOW_BALANCE_POPUP_SHOWN);
    storage.keep(storageKeys.RECHARGE_POPUP_LAST_SEEN_DATE, dayText());
  },
};
