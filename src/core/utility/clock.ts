import { type DateInput, formatDate, readDate } from './dates';

export const dateFormatter = (date: Date): string => formatDate(date, 'YYYY-MM-DD');

/** Formats a time as "09:05 AM" or, with its date, as "2024-03-07 09:05 AM". */
export function formattedTime(time: DateInput, withDate = false): string {
  const date = readDate(time);
  if (!date) return '';
  const clock = formatDate(date, 'hh:mm a').toUpperCase();
  return withDate ? `${dateFormatter(date)} ${clock}` : clock;
}

/** Whether account managers can be reached: from 10:00 to 19:00. */
export function isWithInOfficeHours(): boolean {
  const hour = new Date().getHours();
  return hour > 9 && hour < 19;
}
