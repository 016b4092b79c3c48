import { isOfSameSite } from './sameSite';

/** A browser doesn't tell what came of an embedded page, but a site that lets itself be read does. */
export async function isPageThere(address: string): Promise<boolean> {
  const request: RequestInit = { cache: 'no-store', credentials: 'omit', referrerPolicy: 'no-referrer' };
  try {
    const { ok, headers, url } = await fetch(address, request);
    return ok && /html/i.test(headers.get('Content-Type') ?? '') && isOfSameSite(url || address, address);
  } catch {
    // Others can only be reached or not.
    return fetch(address, { ...request, mode: 'no-cors' }).then(
      () => true,
      () => false,
    );
  }
}
