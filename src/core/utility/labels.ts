/** Names, server keys and message templates as people read them. */

export const capitalize = (text: string): string =>
  text.toLowerCase().replace(/(^|\s)\S/g, (start) => start.toUpperCase());

export const capitalizeFirstWord = (text: unknown): string =>
  typeof text === 'string' ? text.charAt(0).toUpperCase() + text.slice(1) : '';

export const makeFirstLetterCaps = (text?: string | null): string => capitalizeFirstWord(text);

/** Puts a space in front of each piece, also of the first. */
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

/** Fills a text template of the server. */
export const generateMessage = (template: string, name: string): string =>
  template.replace('candidate_name', () => name).replaceAll('<br/>', '\n');
