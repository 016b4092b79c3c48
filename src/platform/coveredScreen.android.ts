/** Not needed on a phone, which keeps covered screens as they are. */
export const presentation = undefined;
export const coveredScreen = undefined;
