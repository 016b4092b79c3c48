import { AppConstants } from '@/core/AppConstants';
import { navigation } from '@/core/navigation/navigation';
import { showToast } from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';
import { canOpen, openAddress } from '@/platform/links';

export { openDialer } from '@/core/utility/outsideApps';
export { generateMessage } from '@/core/utility/labels';

/** Opens an address, or says why it can't be opened. `probe`: what the phone is asked about in its place. */
async function openOrTell(address: string, refusal: string, probe = address): Promise<void> {
  const opens = await canOpen(probe).catch(() => false);
  if (opens) await openAddress(address).catch(() => showToast(refusal));
  else showToast(refusal);
}

const WHATSAPP = 'whatsapp://send?text=';

export const canOpenWhatsapp = (): Promise<boolean> => canOpen(WHATSAPP).catch(() => false);

/** Begins a chat with a candidate. The message holds names that others have chosen: it must not end the address's field. */
export const openWhatsapp = (number: string, message: string): Promise<void> =>
  openOrTell(
    `${WHATSAPP}${encodeURIComponent(message)}&phone=91${number}`,
    AppConstants.APPLICATION_NOT_INSTALLED,
    WHATSAPP,
  );

/** Opens the phone's composer with the message written. */
export const openSMS = (number: string, message: string): Promise<void> =>
  openAddress(`sms:${number}?body=${encodeURIComponent(message)}`).catch(() =>
    showToast(AppConstants.APPLICATION_NOT_INSTALLED),
  );

/**
 * Gets in touch after an unlock that was asked for on a screen. Who has gone on to another one is left there, and is
 * told of the unlock.
 */
export async function contactFrom(
  screenKey: string | undefined,
  name: string | undefined,
  contact: () => unknown,
): Promise<void> {
  if (navigation.isInFront(screenKey)) await contact();
  else showToast([name, AppStrings.unlocked].filter(Boolean).join(': '));
}

export const openResume = (link: string | undefined): Promise<void> =>
  openOrTell(link ?? '', AppConstants.INVALID_RESUME);
