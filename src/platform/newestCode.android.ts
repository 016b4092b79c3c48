/** The phone has all code at hand. */
export const takeNewestCode = async (): Promise<void> => {};
