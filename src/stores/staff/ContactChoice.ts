import { observable } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import { getAllStaffDetail, type StaffPage } from '@/api/endpoints/businessTools';
import { STATUS } from '@/core/ApiResult';
import type { BaseStore } from '@/core/stores/BaseStore';
import { observeFields } from '@/core/stores/observeFields';
import { PagedList } from '@/core/stores/PagedList';
import {
  type ContactRow,
  contactRow,
  phoneContactRows,
  searchedByName,
  sortedByName,
} from '@/core/utility/contactRows';
import { toastFailure } from '@/ui/failures';

/** A member of the staff, or a contact who may join it. All lists share one record, so a selection shows in each. */
export interface StaffContact extends ContactRow {
  email?: string;
  /** The phone number as the service has it. */
  phone_no?: string;
  /** Only members of the staff have an id. */
  id?: Id;
}

interface SavedContact extends StaffContact {
  id: Id;
  phone_no: string;
}

/** The phone's contacts, from which the employer chooses new members of the staff. */
export class ContactChoice {
  searchValue = '';
  /** The contacts that match the search. */
  contactsArray: StaffContact[] = [];
  /** All contacts, whatever the search. */
  contactsArrayCopy: StaffContact[] = [];
  /** The people who are to join the staff: chosen contacts, and people who were typed in. */
  selectedContactsArray: StaffContact[] = [];
  alwaysEnableDone = false;
  isFabActive = false;
  readonly savedContacts: PagedList<SavedContact, StaffPage>;
  readonly #frame: BaseStore;

  constructor(frame: BaseStore) {
    this.#frame = frame;
    this.savedContacts = new PagedList<SavedContact, StaffPage>({
      ask: (page) => callAPIs(getAllStaffDetail('', '', page)),
      pageIn: ({ result, next }) => ({
        items: result.map(({ id, name = '', phone_no = '', email }) =>
          observable({ ...contactRow(name, phone_no), id, phone_no, email }),
        ),
        next,
      }),
      keyOf: ({ id }) => id,
    });
    observeFields(this, { savedContacts: false });
  }

  /** The staff as last loaded. */
  get selectedContactsFromServerArray(): readonly SavedContact[] {
    return this.savedContacts.items;
  }

  get loadMore(): boolean {
    return this.savedContacts.hasMore;
  }

  /** The query of the next page of the staff. */
  get offset(): string {
    return this.savedContacts.nextPage;
  }

  get getContactList(): StaffContact[] {
    return sortedByName(this.contactsArray);
  }

  get isDoneEnabled(): boolean {
    return this.alwaysEnableDone || this.contactsArrayCopy.some(({ isSelected }) => isSelected);
  }

  /** Does nothing: `isDoneEnabled` is computed, and so always up to date. */
  enableDisableButton(): void {}

  /** Empties the list, but keeps in mind who is on the staff. */
  clearList(): void {
    this.savedContacts.drop();
    this.#list([]);
  }

  #list(contacts: StaffContact[]): void {
    this.contactsArrayCopy = sortedByName(contacts);
    this.filterBySearch();
  }

  filterBySearch(): void {
    this.contactsArray = searchedByName(this.contactsArrayCopy, this.searchValue);
  }

  #isOnStaff = ({ number }: StaffContact) => this.savedContacts.items.some((saved) => saved.number === number);

  /** Adds the phone's contacts to the list. Those who are on the staff are shown as chosen. */
  async getAllContacts(): Promise<void> {
    this.#frame.isLoading = true;
    const contacts = await phoneContactRows().catch(() => []);
    this.#frame.isLoading = false;
    this.#list([
      ...this.contactsArrayCopy,
      ...contacts.map((contact) => ({ ...contact, isSelected: this.#isOnStaff(contact) })),
    ]);
  }

  /** Adds the employer's staff to the list, page by page. */
  async getAllSavedContacts(isPaging = false): Promise<void> {
    if (!isPaging) this.#frame.isLoading = true;
    const result = await (isPaging ? this.savedContacts.loadMore() : this.savedContacts.load());
    if (!result) return;
    this.#frame.isLoading = false;
    if (result.status === STATUS.ERROR) return toastFailure(result);
    this.#list([...this.contactsArrayCopy.filter(({ id }) => id === undefined), ...this.savedContacts.items]);
  }

  toggleContactIsSelected(index: number): void {
    const contact = this.contactsArray[index];
    if (contact) contact.isSelected = !contact.isSelected;
  }

  /** Adds the contacts selected in the list to the people who are to join the staff, unless they are on it already. */
  getSelectedContacts(): void {
    this.searchValue = '';
    this.filterBySearch();
    const before = this.selectedContactsArray.filter(({ isSelected, showEdit }) => isSelected || showEdit);
    const chosen = this.contactsArray.filter((contact) => contact.isSelected && !this.#isOnStaff(contact));
    this.selectedContactsArray = [...new Set([...before, ...chosen])];
  }

  /** Selects the contacts in the list who were chosen before. */
  mergeWithSelectedContacts(): void {
    const listed = new Map(this.contactsArrayCopy.map((contact) => [contact.number, contact]));
    const chosen = new Set(this.selectedContactsArray.map(({ number }) => number));
    for (const contact of this.contactsArrayCopy) contact.isSelected = chosen.has(contact.number);
    // Contacts that were loaded again are new records. The chosen people must be the same records as in the list, or
    // removing a tick there wouldn't deselect them.
    this.selectedContactsArray = this.selectedContactsArray.map((contact) =>
      contact.showEdit ? contact : (listed.get(contact.number) ?? contact),
    );
    this.alwaysEnableDone = true;
  }
}
