import { isSameValue } from '@/core/utility/isSameValue';
import type { Sight } from './sendOnce';

type Fields = Readonly<Record<string, unknown>>;

/** Counts the entries that have all values of `sent`. Undefined if an entry lacks one of the fields. */
export function countLike(sent: Fields, entries: readonly object[]): number | undefined {
  const names = Object.keys(sent).filter((name) => !isSameValue(sent[name], ''));
  const listed = entries as readonly Fields[];
  if (listed.some((entry) => names.some((name) => entry[name] === undefined))) return undefined;
  return listed.filter((entry) => Object.keys(sent).every((name) => isSameValue(sent[name], entry[name]))).length;
}

/**
 * Checks whether what was sent has become a new entry in the service's list, which has the newest first. Older entries
 * may have the same values, so the number of such entries must have grown. `before` is that number before the request,
 * or undefined if it wasn't known.
 */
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
