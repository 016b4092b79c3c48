/** A page may not name its own browser: there the header stays out. */
export const userAgentHeader = (_name: string): Record<string, string> => ({});
