/** The query parameters of a URL, without decoding them. */
export const getParamsFromURL = (url: string): Record<string, string | undefined> =>
  Object.fromEntries(Array.from(url.matchAll(/[?&]([^=#]+)=([^&#]*)/g), ([, key, value]) => [key, value]));

function decoded(value: string): string {
  const text = value.replace(/\+/g, ' ');
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** A query parameter of a URL, decoded. "" if it is empty, null if it is missing. */
export function getParameterByName(name: string, url: string | null | undefined): string | null {
  const literal = name.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
  const found = new RegExp(`[?&]${literal}(?:=([^&#]*)|&|#|$)`).exec(url || '');
  return found && decoded(found[1] ?? '');
}
