import { isSameValue } from '@/core/utility/isSameValue';
import type { Sight } from './sendOnce';

type Fields = Readonly<Record<string, unknown>>;

/** How many of the entries say what was sent. Undefined: they lack a field, so nobody can tell. */
export function countLike(sent: Fields, entries: readonly object[]): number | undefined {
  const names = Object.keys(sent).filter((name) => !isSameValue(sent[name], ''));
  const listed = entries as readonly Fields[];
  if (listed.some((entry) => names.some((name) => entry[name] === undefined))) return undefined;
  return listed.filter((entry) => Object.keys(sent).every((name) => isSameValue(sent[name], entry[name]))).length;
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
