/** The phone presses what has the focus by itself. */
export const onSpaceKey = (_press: () => void) => ({});
