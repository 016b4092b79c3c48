/** Not needed on a phone, which focuses nothing outside the window. */
export const inertRef = (_isInert: boolean) => undefined;
