/** Not needed on a phone, where all code is installed. */
export const takeNewestCode = async (_: { isAsked: boolean }): Promise<void> => {};
