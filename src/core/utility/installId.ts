import { identifyInCrashReports } from '@/platform/crashReports';
import { storage } from '@/platform/storage';
import { AppConstants } from '../AppConstants';
import { storageKeys } from '../session/keys';

const LENGTH = 56;

/** Counted from 0: the digits here are 8, 9, a or b. */
const MARKED = [12, 16, 34, 45];

function newInstallId(): string {
  const digits = Array.from({ length: LENGTH }, (_, position) => {
    const digit = Math.floor(Math.random() * 16);
    return (MARKED.includes(position) ? (digit & 3) + 8 : digit).toString(16);
  });
  return digits.join('');
}

/** Puts the id of this installation in place. It is made at the first start and outlives a logout. */
export async function setFaIdentifier(): Promise<void> {
  const known = await storage.read(storageKeys.INSTALL_ID);
  const id = known?.length === LENGTH ? known : newInstallId();
  if (id !== known) storage.keep(storageKeys.INSTALL_ID, id);
  AppConstants.FA_IDENTIFIER = id;
  identifyInCrashReports(id);
}
