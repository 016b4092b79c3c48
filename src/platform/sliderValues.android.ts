/** Not needed on a phone, where the slider itself tells screen readers its values. */
export const sliderValues = (_values: readonly number[], _limits: readonly [number, number]) => undefined;
