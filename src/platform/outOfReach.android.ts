/** Not needed on a phone, which focuses nothing outside the window. */
export const outOfReach = (_isOutOfReach: boolean) => undefined;
