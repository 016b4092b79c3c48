/** Not needed on a phone, where all code is installed. */
export async function askForNextCode(): Promise<void> {}
