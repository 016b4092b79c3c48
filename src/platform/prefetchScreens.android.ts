/** Not needed on a phone, where all code is installed. */
export async function prefetchScreens(): Promise<void> {}
