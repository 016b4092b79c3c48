/** On a phone all code is there from the start. */
export async function askForNextCode(): Promise<void> {}
