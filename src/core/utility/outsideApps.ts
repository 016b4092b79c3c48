import { canOpen, openAddress, openInAppTab } from '@/platform/links';
import { Settings } from '@/settings';
import { AppConstants } from '../AppConstants';
import { showToast } from '../showToast';
import { printLog } from './printLog';

export const PLAY_STORE_LINK = 'market://details?id=in.zentrovia.quenvar';
export const SUPPORT_WHATSAPP_NUMBER = Settings.SUPPORT_WHATSAPP_NUMBER;

const open = (address: string): void => {
  openAddress(address).catch(printLog);
};

export const openDialer = (number: string): void => open(`tel:${number}`);
export const callToNumber = openDialer;

export const openEmail = (address: string): void => open(`mailto:${address}`);

export const rateOnPlayStore = (): void => open(PLAY_STORE_LINK);

/** Opens an address in another app, or shows a message if no app can open it. */
export function openUrl(url: string): void {
  canOpen(url).then(
    (opens) => (opens ? open(url) : showToast('Your phone does not support')),
    (error) => printLog('An error occurred', error),
  );
}

/** Shows a web page in a browser tab above the app. */
export function openCustomTab(url: string): void {
  openInAppTab(url).catch(printLog);
}

export async function sendMessageToSupport(): Promise<void> {
  const opens = await canOpen('whatsapp://send?').catch(() => false);
  if (opens) open(`whatsapp://send?text=Hi, I need some help&phone=${SUPPORT_WHATSAPP_NUMBER}`);
  else showToast(AppConstants.APPLICATION_NOT_INSTALLED);
}
