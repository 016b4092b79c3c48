export interface TextPiece {
  /** "HIGHLIGHT" for what was searched for, the tag's name in capitals for a tagged phrase, else "NORMAL". */
  type: string;
  value: string;
}

const normal = (value = ''): TextPiece[] => (value ? [{ type: 'NORMAL', value }] : []);

/** Cuts a title at every occurrence of the query, in whatever case. */
export function parseJobText(text: string, query: string): TextPiece[] {
  if (!query) return normal(text);
  const literal = query.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&');
  return text
    .split(new RegExp(`(${literal})`, 'i'))
    .flatMap((value, index) => (index % 2 ? [{ type: 'HIGHLIGHT', value }] : normal(value)));
}

/** A "<" that no name follows is a character like any other. */
const TAG = /<(\/?[a-z][^<>]*)>/i;

/** Cuts a text with tagged phrases. The next tag ends a phrase, whatever its name. */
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
