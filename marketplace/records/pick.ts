/** The element at an index. After the last element, the list starts over. */
export const pick = <T>(values: readonly T[], index: number): T => values[index % values.length] as T;
