/** The slider tells them by itself. */
export const sliderValues = (_values: readonly number[], _limits: readonly [number, number]) => undefined;
