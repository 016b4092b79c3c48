import type { PhoneContact } from './interfaces';

/** The app doesn't ask for the permission to read contacts, since no screen shows them. */
export const readContacts = async (): Promise<PhoneContact[]> => {
  throw new Error('The contacts may not be read');
};
