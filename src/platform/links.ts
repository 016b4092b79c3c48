/** Web pages that a browser opens in place of phone apps. */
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
  if (!OPENABLE.test(page)) throw new Error(`A browser can't open ${address}`);
  if (!/^http/i.test(page)) return window.location.assign(page);
  const opened = window.open(page, '_blank');
  if (!opened) throw new Error(`The browser refused to open ${address}`);
  opened.opener = null;
}

/** Shows a page over the app. On a phone, closing it leads back to the app. */
export const openInAppTab = openAddress;
