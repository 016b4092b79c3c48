/**
 * Whether a text contains a search term. Spaces at its end don't count: phone keyboards add one to a completed word.
 */
export const holds = (text: string, sought: string): boolean =>
  text.toLowerCase().includes(sought.trimEnd().toLowerCase());
