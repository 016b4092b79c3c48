export interface TextPiece {
  /** "HIGHLIGHT" for a search term, the tag's name in capitals for text inside a tag, otherwise "NORMAL". */
  type: string;
  value: string;
}

const normal = (value = ''): TextPiece[] => (value ? [{ type: 'NORMAL', value }] : []);

/** Splits a text at each occurrence of the search term, ignoring case. */
export function parseJobText(text: string, query: string): TextPiece[] {
  if (!query) return normal(text);
  const literal = query.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&');
  return text
    .split(new RegExp(`(${literal})`, 'i'))
    .flatMap((value, index) => (index % 2 ? [{ type: 'HIGHLIGHT', value }] : normal(value)));
}

/** Matches a tag. A "<" without a letter after it is plain text. */
const TAG = /<(\/?[a-z][^<>]*)>/i;

/** Splits a text by its tags, which can't be nested: the next tag ends the previous one, whatever its name. */
export function getFormattedHTML(text?: string | null): TextPiece[] {
  const parts = (text ?? '').split(TAG);
  const pieces: TextPiece[] = [];
  for (let i = 0; i < parts.length; i += 4) {
    const [before, tag, phrase = '', end] = parts.slice(i, i + 4);
    pieces.push(...normal(before));
    if (tag === undefined) break;
    const isEnded = end !== undefined;
    pieces.push({ type: tag.toUpperCase(), value: isEnded ? phrase : '' });
    if (!isEnded) pieces.push(...normal(phrase));
  }
  return pieces;
}
