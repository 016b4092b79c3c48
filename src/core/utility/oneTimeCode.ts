export const CODE_LENGTH = 4;

/** The code in what was typed or pasted: an SMS can bring it with blanks. */
export const codeIn = (text: string): string => text.replace(/\s/g, '').slice(0, CODE_LENGTH);
