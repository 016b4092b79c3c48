/** Replaces confidential parts of a text. */
export const HIDDEN = 'hidden';

/** Matches a hash in the query of a link. The link may be URL-encoded once or several times. */
const IN_LINK = /((?:[?&]|%(?:25)*(?:3F|26))(?:user_)?hash(?:=|%(?:25)*3D))(?:(?!%(?:25)*(?:26|23))[^&#])+/gi;

/** Matches a hash in JSON text, such as the parameters of a link or a notification. The text may be URL-encoded. */
const IN_RECORD =
  /((?:user_?)?hash\\*(?:["']|%(?:25)*2[27])(?:\s|\+|%(?:25)*20)*(?::|%(?:25)*3A)(?:\s|\+|%(?:25)*20)*\\*(?:["']|%(?:25)*2[27]))(?:(?!%(?:25)*2[27])[^"'\\])+/gi;

const HASHES = [IN_LINK, IN_RECORD];

/**
 * A reviver for `JSON.parse` that removes sign-in hashes. With the hash of a link or a notification anybody can sign in
 * as its employer, so it must neither be reported nor stored.
 */
export function hideHash(key: string, value: unknown): unknown {
  if (typeof value !== 'string') return value;
  return /^(user_?)?hash$/i.test(key)
    ? value && HIDDEN
    : HASHES.reduce((text, hash) => text.replace(hash, `$1${HIDDEN}`), value);
}
