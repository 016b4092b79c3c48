/** Milliseconds of a day. */
export const DAY = 86_400_000;

/**
 * Adds multiples of 24 hours to the current moment and keeps the time of day. Negative values give
 * past dates.
 */
export const daysFromNow = (days: number): Date => new Date(Date.now() + days * DAY);

/**
 * Reads the date in the local time zone, so the same moment can give another day elsewhere. Months
 * count from 0, hence the 1 added. March 5 gives "05", "03" and "Mar".
 */
const parts = (date: Date) => ({
  day: String(date.getDate()).padStart(2, '0'),
  month: String(date.getMonth() + 1).padStart(2, '0'),
  monthName: date.toLocaleString('en', { month: 'short' }),
  year: date.getFullYear(),
});

/** "18 Dec 2026" */
export function dayMonthYear(date: Date): string {
  const { day, monthName, year } = parts(date);
  return `${day} ${monthName} ${year}`;
}

/** "31/12/2026" */
export function slashedDate(date: Date): string {
  const { day, month, year } = parts(date);
  return `${day}/${month}/${year}`;
}

/** "Mar 5, 2027" */
export function monthDayYear(date: Date): string {
  const { monthName, year } = parts(date);
  // Takes the day from the date itself, because the one in `parts` is padded to "05".
  return `${monthName} ${date.getDate()}, ${year}`;
}

/** "2026-12-18" */
export function isoDay(date: Date): string {
  const { day, month, year } = parts(date);
  return `${year}-${month}-${day}`;
}

/** The date `days` days from today, such as "2026-12-18". */
export const localDay = (days = 0): string => isoDay(daysFromNow(days));
