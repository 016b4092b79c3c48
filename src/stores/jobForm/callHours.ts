const HOURS = Array.from({ length: 24 }, (_, hour) => hour);

const periodOf = (hour: number) => (hour < 12 ? 'AM' : 'PM');

/** An hour of the 24-hour clock, as a number or a text, in words. */
export const twentyFourToTwelve = (hour: number | string): string =>
  `${Number(hour) % 12 || 12} ${periodOf(Number(hour))}`;

/** The hours to choose from, from midnight on. The record takes the value as a text of two digits. */
export const hourOptions = HOURS.map((hour) => ({
  label: twentyFourToTwelve(hour),
  value: String(hour).padStart(2, '0'),
  period: periodOf(hour),
}));
