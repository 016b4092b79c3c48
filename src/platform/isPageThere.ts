import { isOfSameSite } from './sameSite';
import { withTimeLimit } from './withTimeLimit';

const LONGEST_WAIT = 15_000;

const request: RequestInit = { cache: 'no-store', credentials: 'omit', referrerPolicy: 'no-referrer' };

/** Whether the address's host answers. The page itself isn't requested, since opening it may have side effects. */
export async function isSiteThere(address: string): Promise<boolean> {
  try {
    await withTimeLimit(fetch(new URL('/', address), { ...request, method: 'HEAD', mode: 'no-cors' }), LONGEST_WAIT);
    return true;
  } catch {
    return false;
  }
}

/** Whether the page can be loaded. A frame doesn't report that; a request does, if the site allows it (CORS). */
export async function isPageThere(address: string): Promise<boolean> {
  try {
    const { ok, headers, url } = await fetch(address, request);
    return ok && /html/i.test(headers.get('Content-Type') ?? '') && isOfSameSite(url || address, address);
  } catch {
    // Without that permission, a browser only tells whether the site answers.
    return fetch(address, { ...request, mode: 'no-cors' }).then(
      () => true,
      () => false,
    );
  }
}
