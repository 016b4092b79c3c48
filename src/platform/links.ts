/**
 * Hands addresses over to whatever opens them. In a browser that is the browser itself: it opens
 * pages, mail and telephone addresses, and the web pages of the two phone apps that have one.
 */
const webPages = [
  ['market://details', 'https://play.google.com/store/apps/details'],
  ['whatsapp://send', 'https://api.whatsapp.com/send'],
] as const;

const OPENABLE = /^(https?|mailto|tel|sms):/i;

function pageOf(address: string): string {
  const known = webPages.find(([scheme]) => address.startsWith(scheme));
  return known ? address.replace(known[0], known[1]) : address;
}

export const canOpen = async (address: string): Promise<boolean> => OPENABLE.test(pageOf(address));

export async function openAddress(address: string): Promise<void> {
  const page = pageOf(address);
  if (!OPENABLE.test(page)) throw new Error(`Nothing here opens ${address}`);
  if (!/^http/i.test(page)) return window.location.assign(page);
  const opened = window.open(page, '_blank');
  if (!opened) throw new Error(`The browser refused to open ${address}`);
  opened.opener = null;
}

/** Shows a page over the app; closing it leads back. */
export const openInAppTab = openAddress;
