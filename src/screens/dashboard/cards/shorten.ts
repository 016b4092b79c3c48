/** What is read as one: a letter with its signs, an emoji with its colour or with those that it is joined to. */
const CHARACTER = /.(?:\p{M}|[\u{1F3FB}-\u{1F3FF}]|\u200D.)*/gsu;

/** A text that is longer than `longest` ends after `kept` characters, in dots. */
export function shorten(text: string, longest: number, kept = longest): string {
  const characters = text.match(CHARACTER) ?? [];
  return characters.length > longest ? `${characters.slice(0, kept).join('')}...` : text;
}
