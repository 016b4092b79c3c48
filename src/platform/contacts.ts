import type { PhoneContact } from './interfaces';

/** Samples for a browser, which has no contacts. */
const samples: PhoneContact[] = [
  { displayName: 'Vimala Traders', phoneNumbers: [{ number: '+91 98200-11223' }, { number: '022 2644 1100' }] },
  { displayName: 'Anil Kirana Store', phoneNumbers: [{ number: '98200 44556' }] },
  { displayName: 'Bank', phoneNumbers: [] },
  { displayName: 'Mohan (driver)', phoneNumbers: [{ number: '9820077889' }] },
  { displayName: 'सीता बाई', phoneNumbers: [{ number: '9820099001' }] },
];

/** All contacts, without their photos. Fails where they can't be read. */
export const readContacts = async (): Promise<PhoneContact[]> => samples;
