import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import { patiently } from '@/api/endpoint';
import { createKhataCustomer, getAllTransaction, type NewCustomers } from '@/api/endpoints/businessTools';
import { orFound } from '@/api/sendOnce';
import { type ApiResult, STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { showToast } from '@/core/showToast';
import type { ErrorFrame } from '@/core/stores/ErrorFrame';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import {
  type ContactRow,
  contactErrors,
  contactRow,
  emptyContact,
  noContactErrors,
  phoneContactRows,
  searchedByName,
} from '@/core/utility/contactRows';
import { toastFailure } from '@/ui/failures';
import type { EntryForm, LedgerCustomer } from './EntryForm';
import type { KhataHomeStore } from './KhataHomeStore';

/**
 * The choice of the customer for whom entries are written: one of the phone's contacts, or a person who is typed in.
 * New customers are first added to the ledger.
 */
export class CustomerChoice {
  /** The contacts that match the search. */
  contactsArray: ContactRow[] = [];
  /** All contacts, whatever the search. */
  contactsArrayCopy: ContactRow[] = [];
  searchValue = '';
  customers: LedgerCustomer[] = [];
  khatahomeStore: KhataHomeStore | null = null;
  isFabActive = false;
  showAddCustomer = false;
  addCustomer = emptyContact();
  addCustomerError = noContactErrors();
  readonly #frame: ErrorFrame;
  readonly #entryForm: EntryForm;

  constructor(frame: ErrorFrame, entryForm: EntryForm) {
    this.#frame = frame;
    this.#entryForm = entryForm;
    observeFields(this, { contactsArray: observableRef, contactsArrayCopy: false, khatahomeStore: observableRef });
  }

  init(): void {
    this.#frame.isLoading = false;
    this.contactsArray = [];
    this.customers = [];
    this.#entryForm.selectCustomer(null);
    this.isFabActive = false;
    this.showAddCustomer = false;
    this.addCustomer = emptyContact();
    this.addCustomerError = noContactErrors();
  }

  /** Takes over the customers listed on the ledger's home, so that they are recognised by their numbers. */
  setKhataHomeStore(home: KhataHomeStore): void {
    this.khatahomeStore = home;
    this.customers = home.array.map((customer) => Object.assign(customer, { number: customer.phone_no ?? '' }));
  }

  async getAllContacts(): Promise<void> {
    this.#frame.isLoading = true;
    const rows = await phoneContactRows().catch(() => null);
    this.#frame.isLoading = false;
    if (!rows) return showToast(AppConstants.SOMETHING_WENT_WRONG);
    this.contactsArrayCopy = rows.map((row) => ({ ...row, number: row.number.replace(/[^0-9]/g, '') }));
    this.contactsArray = this.contactsArrayCopy;
  }

  filterBySearch(): void {
    this.contactsArray = searchedByName(this.contactsArrayCopy, this.searchValue);
  }

  validateNewCustomer(): boolean {
    const { name, number } = this.addCustomer;
    this.addCustomerError = contactErrors(this.addCustomer);
    return Boolean(name && number);
  }

  async handleCustomerAdd(): Promise<void> {
    if (!this.validateNewCustomer()) return;
    this.showAddCustomer = false;
    await this.handleCutomerSelection();
  }

  /** Chooses the contact at `index` as the customer, or without an index the person who was typed in. */
  async handleCutomerSelection(index?: number): Promise<void> {
    this.searchValue = '';
    if (this.#entryForm.API_LOADING) return;
    const { name, number } = this.addCustomer;
    const chosen = index === undefined ? { ...contactRow(name, number), phone_no: number } : this.contactsArray[index];
    if (!chosen) return;
    // Without a number nobody can be recognised.
    const known = this.customers.find((customer) => chosen.number && customer.number === chosen.number);
    if (known) return this.#open(known);
    this.#entryForm.selectCustomer(chosen);
    await this.createCustomerApi();
  }

  #open(customer: LedgerCustomer, name = customer.name): void {
    this.#entryForm.selectCustomer(customer);
    this.addCustomer = emptyContact();
    navigation.replace(RouteNames.CustomerTransaction, { id: customer.id, name });
  }

  /** Creates a customer. If the answer gets lost, the ledger is searched for the phone number. */
  #send(name: string, phone_no: string): Promise<ApiResult<NewCustomers>> {
    return orFound(callAPIs(createKhataCustomer([{ name, phone_no }])), async () => {
      const customers = await callAPIs(getAllTransaction('offset=0&limit=999', null, patiently.get));
      if (customers.status === STATUS.ERROR || !phone_no) return 'unclear';
      const created = customers.data.result.find((customer) => customer.phone_no === phone_no);
      return created ? { found: { success_data: [created] } } : 'absent';
    });
  }

  /** Adds the selected customer to the ledger, and opens his or her page. */
  async createCustomerApi(): Promise<void> {
    const form = this.#entryForm;
    const { selectedCustomer } = form;
    if (!selectedCustomer || form.API_LOADING) return;
    form.API_LOADING = true;
    const result = await whileSignedIn(this.#send(selectedCustomer.name ?? '', selectedCustomer.number));
    if (!result) return;
    form.API_LOADING = false;
    // The employer may have left the ledger meanwhile.
    if (form.selectedCustomer !== selectedCustomer) return;
    const { success_data: [created] = [], failures: [refused] = [] } =
      result.status === STATUS.SUCCESS ? result.data : {};
    const id = created?.id ?? refused?.error?.existing_customer_id;
    if (id === undefined) {
      form.selectCustomer(null);
      if (result.outcome === 'unknown') toastFailure(result, { notKnown: AppStrings.not_known_if_done });
      else showToast(refused?.error?.error || 'Error Creating Customer');
      return;
    }
    const place = this.customers.push({ ...selectedCustomer, id }) - 1;
    this.#open(this.customers[place]!, (created ?? refused)?.name);
    if (!created && refused?.error?.error) showToast(refused.error.error);
  }
}
