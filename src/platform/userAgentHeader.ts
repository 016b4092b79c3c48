/** No header: a web page may not set its browser's User-Agent. */
export const userAgentHeader = (_name: string): Record<string, string> => ({});
