type Empty = null | undefined | '' | false | 0;

/** Absent, null, the empty text, false, 0 and not-a-number are empty; nothing else is. */
export const isEmpty = (value: unknown): value is Empty => !value;
