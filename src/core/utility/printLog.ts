/** Writes to the console during development. A release build writes nothing. */
export function printLog(...values: unknown[]): void {
  if (__DEV__) console.log(...values);
}
