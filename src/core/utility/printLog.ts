/** For developers: a release build writes nothing. */
export function printLog(...values: unknown[]): void {
  if (__DEV__) console.log(...values);
}
