/**
 * Adds one to the highest id, so an empty list gives 1.
 */
export const nextIdOf = (records: { id: number }[]): number => Math.max(0, ...records.map(({ id }) => id)) + 1;
