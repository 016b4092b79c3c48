import { canOpen, openAddress, openInAppTab } from '@/platform/links';
import { showToast } from '@/ui/toast/showToast';

/** Opens an address in whatever app takes it, and says so when there is none. */
export async function openUrl(url: string): Promise<void> {
  const opens = await canOpen(url).catch(() => undefined);
  if (opens === false) showToast('Your phone does not support');
  else if (opens) await openAddress(url).catch(() => {});
}

/** Shows a page in a browser tab over the app. */
export const openCustomTab = (url: string): Promise<void> => openInAppTab(url).catch(() => {});
