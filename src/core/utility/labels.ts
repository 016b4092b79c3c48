export const capitalize = (text: string): string =>
  text.toLowerCase().replace(/(^|\s)\S/g, (start) => start.toUpperCase());

export const capitalizeFirstWord = (text: unknown): string =>
  typeof text === 'string' ? text.charAt(0).toUpperCase() + text.slice(1) : '';

export const makeFirstLetterCaps = (text?: string | null): string => capitalizeFirstWord(text);

/** Converts "andheri_west" to " Andheri West". The space before the first word is intended. */
export const toReplaceUnderscoreBySpace = (text: string): string =>
  text
    .split('_')
    .map((piece) => ` ${capitalizeFirstWord(piece)}`)
    .join('');

export const showInitials = (name?: string | null): string =>
  (name || '')
    .split(' ')
    .map(([first = '']) => first.toUpperCase())
    .join('');

/** Inserts a candidate's name into a message template of the service, and converts its line breaks. */
export const generateMessage = (template: string, name: string): string =>
  template.replace('candidate_name', () => name).replaceAll('<br/>', '\n');
