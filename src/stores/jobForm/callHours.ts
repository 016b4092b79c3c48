const HOURS = Array.from({ length: 24 }, (_, hour) => hour);

const periodOf = (hour: number) => (hour < 12 ? 'AM' : 'PM');

/** Converts an hour of the 24-hour clock to a label such as "9 AM". */
export const twentyFourToTwelve = (hour: number | string): string =>
  `${Number(hour) % 12 || 12} ${periodOf(Number(hour))}`;

/** The options for an hour, from midnight on. The job post stores `value`, a text of two digits. */
export const hourOptions = HOURS.map((hour) => ({
  label: twentyFourToTwelve(hour),
  value: String(hour).padStart(2, '0'),
  period: periodOf(hour),
}));
