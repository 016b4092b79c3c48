/** The phone's scroll view reports the end of a fling by itself. */
export const onScrollEnd = (_hear: () => void) => undefined;
