/** The phone knows by itself what is in the window. */
export const outOfReach = (_isOutOfReach: boolean) => undefined;
