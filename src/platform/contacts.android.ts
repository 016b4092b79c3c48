import type { PhoneContact } from './interfaces';

/** Always fails: the app doesn't ask for the permission to read contacts, since no screen shows them yet. */
export const readContacts = async (): Promise<PhoneContact[]> => {
  throw new Error('The contacts may not be read');
};
