/** Walks a list round and round. */
export const pick = <T>(values: readonly T[], index: number): T => values[index % values.length] as T;
