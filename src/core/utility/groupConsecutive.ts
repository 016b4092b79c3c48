/** Groups consecutive entries with the same name, without sorting them. */
export function groupConsecutive<Entry>(
  entries: readonly Entry[],
  nameOf: (entry: Entry) => string,
): { name: string; entries: Entry[] }[] {
  const runs: { name: string; entries: Entry[] }[] = [];
  for (const entry of entries) {
    const name = nameOf(entry);
    const last = runs.at(-1);
    if (last?.name === name) last.entries.push(entry);
    else runs.push({ name, entries: [entry] });
  }
  return runs;
}
