/** Not needed on a phone, where all code is installed. */
export const reloadIfOutdated = async (_: { isAsked: boolean }): Promise<void> => {};
