const MINUTE = 60_000;
const DAY = 1440 * MINUTE;

/** Each unit with its length (ms), and the highest number for which it is used: 45 minutes become "an hour". */
const units = [
  ['minute', MINUTE, 44],
  ['hour', 60 * MINUTE, 21],
  ['day', DAY, 25],
  ['month', 30.4375 * DAY, 10],
  ['year', 365.25 * DAY, Infinity],
] as const;

/** Describes a time (epoch milliseconds) in English, e.g. "3 hours ago". */
export function timeAgo(moment: number): string {
  const passed = Date.now() - moment;
  if (Number.isNaN(passed)) return '';
  if (passed < 0.75 * MINUTE) return 'a few seconds ago';
  for (const [unit, length, most] of units) {
    const count = Math.max(1, Math.round(passed / length));
    if (count > most) continue;
    return count === 1 ? `${unit === 'hour' ? 'an' : 'a'} ${unit} ago` : `${count} ${unit}s ago`;
  }
  return '';
}
