import { navigation } from '@/core/navigation/navigation';
import { observeFields } from '@/core/stores/observeFields';
import { contactErrors, contactRow, emptyContact, noContactErrors, sortedByName } from '@/core/utility/contactRows';
import type { ContactChoice, StaffContact } from './ContactChoice';

/** The form for people who aren't among the phone's contacts, and so are typed in. */
export class TypedStaff {
  name = '';
  email = '';
  number = '';
  addEmployeeError = noContactErrors();
  /** State for the screen of this form. No operation of the store reads or changes it. */
  addEmployee = emptyContact();
  /** The people typed in so far, sorted by name. */
  employeeList: StaffContact[] = [];
  /** Index of the entry that is being edited; -1 for a new one. */
  editItemIndex = -1;
  readonly #choice: ContactChoice;

  constructor(choice: ContactChoice) {
    this.#choice = choice;
    observeFields(this);
  }

  get getAddedContactList(): StaffContact[] {
    return sortedByName(this.employeeList);
  }

  get isFromEdit(): boolean {
    return this.editItemIndex >= 0;
  }

  get addEditEmployeeText(): string {
    return this.isFromEdit ? 'Edit Employee' : 'Add Employee';
  }

  resetAddEmployee(): void {
    this.name = '';
    this.email = '';
    this.number = '';
    this.addEmployeeError = noContactErrors();
    this.editItemIndex = -1;
  }

  handleEditEmployee(index: number): void {
    const entry = this.employeeList[index];
    if (!entry) return;
    this.editItemIndex = index;
    this.name = entry.name;
    this.email = entry.email ?? '';
    this.number = entry.number;
  }

  validateNewEmployee(): boolean {
    this.addEmployeeError = contactErrors(this);
    return Boolean(this.name && this.number);
  }

  /** Adds or updates the entry, if the form is complete. */
  addEditEmployeeHandler(): void {
    if (!this.validateNewEmployee()) return;
    const { name, email, number } = this;
    const entry = this.employeeList[this.editItemIndex];
    if (entry) Object.assign(entry, { name, email, number });
    else this.employeeList.push({ ...contactRow(name, number, true), email });
    this.employeeList = sortedByName(this.employeeList);
    this.resetAddEmployee();
  }

  /** Adds the entries to the people who are to join the staff. */
  saveAddedEmployee(goesBack = true): void {
    const { selectedContactsArray } = this.#choice;
    this.#choice.selectedContactsArray = sortedByName([...selectedContactsArray, ...this.employeeList]);
    this.employeeList = [];
    this.resetAddEmployee();
    if (goesBack) navigation.pop();
  }
}
