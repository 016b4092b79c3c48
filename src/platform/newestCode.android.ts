/** The phone has all code at hand. */
export const takeNewestCode = async (_: { isAsked: boolean }): Promise<void> => {};
