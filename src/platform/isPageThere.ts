import { inTime } from './inTime';
import { isOfSameSite } from './sameSite';

const LONGEST_WAIT = 15_000;

const request: RequestInit = { cache: 'no-store', credentials: 'omit', referrerPolicy: 'no-referrer' };

/** Whether anything answers at the address's host. The page itself isn't asked for: opening it may begin something. */
export async function isSiteThere(address: string): Promise<boolean> {
  try {
    await inTime(fetch(new URL('/', address), { ...request, method: 'HEAD', mode: 'no-cors' }), LONGEST_WAIT);
    return true;
  } catch {
    return false;
  }
}

/** A browser doesn't tell what came of an embedded page, but a site that lets itself be read does. */
export async function isPageThere(address: string): Promise<boolean> {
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
