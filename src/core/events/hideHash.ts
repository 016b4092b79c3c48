/** Stands where a hash was. */
const HIDDEN = 'hidden';

/** A link may be encoded as a whole, too. */
const IN_LINK = /((?:[?&]|%3F|%26)(?:user_)?hash(?:=|%3D))(?:(?!%26|%23)[^&#])+/gi;

/** In a record that is written as text: in the parameters of a link or a notification. */
const IN_RECORD =
  /((?:user_?)?hash\\*(?:["']|%22|%27)(?:\s|\+|%20)*(?::|%3A)(?:\s|\+|%20)*\\*(?:["']|%22|%27))(?:(?!%22|%27)[^"'\\])+/gi;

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
