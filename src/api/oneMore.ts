import { formatDate, readDate } from '@/core/utility/dates';
import type { Sight } from './sendOnce';

type Fields = Readonly<Record<string, unknown>>;

const DAY = /^\d{4}-\d\d-\d\d$/;

/** Services write an amount as a number or as a text, a day in their own way, and nothing as null or not at all. */
function isSame(sent: unknown, listed: unknown): boolean {
  const [one, other] = [String(sent ?? '').trim(), String(listed ?? '').trim()];
  if (one === other) return true;
  if (!one || !other) return false;
  if (!DAY.test(one)) return Number(one) === Number(other);
  const day = readDate(other);
  return day !== undefined && one === formatDate(day, 'YYYY-MM-DD');
}

/** How many of the entries say what was sent. Undefined: they lack a field, so nobody can tell. */
export function countLike(sent: Fields, entries: readonly object[]): number | undefined {
  const names = Object.keys(sent).filter((name) => !isSame(sent[name], ''));
  const listed = entries as readonly Fields[];
  if (listed.some((entry) => names.some((name) => entry[name] === undefined))) return undefined;
  return listed.filter((entry) => Object.keys(sent).every((name) => isSame(sent[name], entry[name]))).length;
}

/** What was sent is in a list when that has one more entry like it than before. The newest stands first. */
export function oneMore<Entry extends object>(
  sent: object,
  entries: readonly Entry[],
  before: number | undefined,
): Sight<Entry> {
  const now = countLike(sent as Fields, entries);
  if (now === undefined || (now > 0 && before === undefined)) return 'unclear';
  const found = entries.find((entry) => countLike(sent as Fields, [entry]));
  return found && now > (before ?? 0) ? { found } : 'absent';
}
