/** A text that is longer than `longest` ends after `kept` characters, in dots. */
export const shorten = (text: string, longest: number, kept = longest): string =>
  text.length > longest ? `${text.slice(0, kept)}...` : text;
