/** What a reader sees as one character: a letter with its marks, or an emoji with its skin tone and joined emojis. */
const CHARACTER = /.(?:\p{M}|[\u{1F3FB}-\u{1F3FF}]|\u200D.)*/gsu;

/** If a text has more than `longest` characters, cuts it after `kept` characters and adds dots. */
export function shorten(text: string, longest: number, kept = longest): string {
  const characters = text.match(CHARACTER) ?? [];
  return characters.length > longest ? `${characters.slice(0, kept).join('')}...` : text;
}
