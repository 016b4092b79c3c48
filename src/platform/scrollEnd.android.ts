/** Not needed on a phone, whose scroll view itself reports the end of a scroll. */
export const onScrollEnd = (_hear: () => void) => undefined;
