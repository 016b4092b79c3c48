/** Copies a list and sets the field `name` to true for the entry at `position`, and to false for all others. */
export const markOnly = <Entry extends object, Name extends string>(
  list: readonly Entry[],
  name: Name,
  position?: number | null,
): (Entry & Record<Name, boolean>)[] =>
  list.map((entry, index) => ({ ...entry, [name]: index === position }) as Entry & Record<Name, boolean>);
