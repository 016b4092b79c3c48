import { identifyInCrashReports } from '@/platform/crashReports';
import { storage } from '@/platform/storage';
import { AppConstants } from '../AppConstants';
import { storageKeys } from '../session/keys';

const LENGTH = 56;

/** Positions (from 0) at which the digit is one of 8, 9, a and b, as in a UUID. */
const VARIANT_DIGITS = [12, 16, 34, 45];

function newInstallId(): string {
  const digits = Array.from({ length: LENGTH }, (_, position) => {
    const digit = Math.floor(Math.random() * 16);
    return (VARIANT_DIGITS.includes(position) ? (digit & 3) + 8 : digit).toString(16);
  });
  return digits.join('');
}

/** Sets the id of this installation. It is created at the first start and survives a logout. */
export async function setFaIdentifier(): Promise<void> {
  const known = await storage.read(storageKeys.INSTALL_ID);
  const id = known?.length === LENGTH ? known : newInstallId();
  if (id !== known) storage.keep(storageKeys.INSTALL_ID, id);
  AppConstants.FA_IDENTIFIER = id;
  identifyInCrashReports(id);
}
