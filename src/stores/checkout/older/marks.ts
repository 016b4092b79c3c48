/** The list with a mark on the entry of that position alone; without a position on none. */
export const markOnly = <Entry extends object, Name extends string>(
  list: readonly Entry[],
  name: Name,
  position?: number | null,
): (Entry & Record<Name, boolean>)[] =>
  list.map((entry, index) => ({ ...entry, [name]: index === position }) as Entry & Record<Name, boolean>);
