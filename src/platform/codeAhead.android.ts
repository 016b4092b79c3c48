/** On a phone all code is there from the start. */
export async function askForCode(_signIn: string): Promise<void> {}
export async function askForNextCode(): Promise<void> {}
