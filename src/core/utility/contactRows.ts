import { readContacts } from '@/platform/contacts';
import { holds } from './holds';
import { getRandomColor } from './values';

/** A person in a list from which customers or staff are chosen. */
export interface ContactRow {
  name: string;
  number: string;
  /** Background of the initials. */
  color: string;
  isSelected: boolean;
  /** Whether the person was typed in and can be edited. Contacts of the phone can't. */
  showEdit: boolean;
}

export const contactRow = (name: string, number: string, showEdit = false): ContactRow => ({
  name,
  number,
  color: getRandomColor(),
  isSelected: false,
  showEdit,
});

/** The phone's contacts that have a number, each with its first number. Throws if the contacts can't be read. */
export async function phoneContactRows(): Promise<ContactRow[]> {
  const contacts = await readContacts();
  return contacts.flatMap(({ displayName, phoneNumbers: [first] }) =>
    first ? contactRow(displayName ?? '', first.number ?? '') : [],
  );
}

/** Initial values of the form in which a person is typed in. */
export const emptyContact = () => ({ name: '', email: '', number: '' });
export const noContactErrors = () => ({ phoneError: '', emailError: '', nameError: '' });

/** Error messages for a typed-in person. The email address is optional. */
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
