import { type DateInput, formatDate, readDate } from './dates';

export const dateFormatter = (date: Date): string => formatDate(date, 'YYYY-MM-DD');

/** "09:05 AM", with the date "2024-03-07 09:05 AM". */
export function formattedTime(time: DateInput, withDate = false): string {
  const date = readDate(time);
  if (!date) return '';
  const clock = formatDate(date, 'hh:mm a').toUpperCase();
  return withDate ? `${dateFormatter(date)} ${clock}` : clock;
}

/** Account managers answer from 10 to 19 o'clock. */
export function isWithInOfficeHours(): boolean {
  const hour = new Date().getHours();
  return hour > 9 && hour < 19;
}
