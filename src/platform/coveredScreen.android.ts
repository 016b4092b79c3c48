/** The phone keeps a covered screen by itself. */
export const presentation = undefined;
export const coveredScreen = undefined;
