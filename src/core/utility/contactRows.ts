import { readContacts } from '@/platform/contacts';
import { holds } from './holds';
import { getRandomColor } from './values';

/** A person to be chosen from a list. */
export interface ContactRow {
  name: string;
  number: string;
  /** Behind the initials. */
  color: string;
  isSelected: boolean;
  /** Typed in by hand: it can be corrected. */
  showEdit: boolean;
}

export const contactRow = (name: string, number: string, showEdit = false): ContactRow => ({
  name,
  number,
  color: getRandomColor(),
  isSelected: false,
  showEdit,
});

/** Those of the phone's contacts who have a number, with the first one as it is stored. It fails like `readContacts`. */
export async function phoneContactRows(): Promise<ContactRow[]> {
  const contacts = await readContacts();
  return contacts.flatMap(({ displayName, phoneNumbers: [first] }) =>
    first ? contactRow(displayName ?? '', first.number ?? '') : [],
  );
}

/** The form in which a person is typed in, and what is missing there. */
export const emptyContact = () => ({ name: '', email: '', number: '' });
export const noContactErrors = () => ({ phoneError: '', emailError: '', nameError: '' });

/** What is missing in a person who was typed in. An email address is never asked for. */
export const contactErrors = ({ name, number }: Pick<ContactRow, 'name' | 'number'>) => ({
  nameError: name ? '' : 'Please Enter Name',
  phoneError: number ? '' : 'Please Enter Phone-Number',
  emailError: '',
});

interface Named {
  name?: string;
}

export const sortedByName = <Row extends Named>(rows: readonly Row[]): Row[] =>
  [...rows].sort((a, b) => (a.name ?? '').localeCompare(b.name ?? ''));

export const searchedByName = <Row extends Named>(rows: readonly Row[], text: string): Row[] =>
  sortedByName(rows.filter(({ name = '' }) => holds(name, text)));
