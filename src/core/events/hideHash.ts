/** Stands where something was that nobody else may know. */
export const HIDDEN = 'hidden';

/** A link may be encoded as a whole, too, and a link that holds that one encodes it once more. */
const IN_LINK = /((?:[?&]|%(?:25)*(?:3F|26))(?:user_)?hash(?:=|%(?:25)*3D))(?:(?!%(?:25)*(?:26|23))[^&#])+/gi;

/** In a record that is written as text: in the parameters of a link or a notification. */
const IN_RECORD =
  /((?:user_?)?hash\\*(?:["']|%(?:25)*2[27])(?:\s|\+|%(?:25)*20)*(?::|%(?:25)*3A)(?:\s|\+|%(?:25)*20)*\\*(?:["']|%(?:25)*2[27]))(?:(?!%(?:25)*2[27])[^"'\\])+/gi;

const HASHES = [IN_LINK, IN_RECORD];

/**
 * With the hash of a link or a notification anybody signs in as that employer: nothing that is reported
 * or kept may hold it. For `JSON.parse`, which hands over every value with its key.
 */
export function hideHash(key: string, value: unknown): unknown {
  if (typeof value !== 'string') return value;
  return /^(user_?)?hash$/i.test(key)
    ? value && HIDDEN
    : HASHES.reduce((text, hash) => text.replace(hash, `$1${HIDDEN}`), value);
}
