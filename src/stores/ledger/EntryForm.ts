import { callAPIs } from '@/api/callAPIs';
import { type Id, patiently } from '@/api/endpoint';
import {
  editTransaction,
  getCustomerTransaction,
  type KhataEntry,
  saveTransaction,
} from '@/api/endpoints/businessTools';
import { doubts } from '@/api/doubts';
import { countLike, oneMore } from '@/api/oneMore';
import { sendOnce, type Sight } from '@/api/sendOnce';
import { type ApiResult, failed, STATUS, success } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { showToast } from '@/core/showToast';
import { observeFields } from '@/core/stores/observeFields';
import { getStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { dateFormatter } from '@/core/utility/clock';
import type { ContactRow } from '@/core/utility/contactRows';
import { uuid } from '@/platform/uuid';
import { toastFailure } from '@/ui/failures';
import { KhataHomeStore } from './KhataHomeStore';

/** A customer, who is recognised by `number`. Only customers in the ledger have an `id`. */
export interface LedgerCustomer extends Partial<ContactRow> {
  id?: Id;
  number: string;
  phone_no?: string;
}

interface EntryValues extends KhataEntry {
  /** Identifies the entry of this form, so that it isn't created twice. */
  key: string;
  customer_id: Id | null;
  amountError: string | null;
}

const today = () => dateFormatter(new Date());

const emptyEntry = (): EntryValues => ({
  key: uuid(),
  customer_id: null,
  date: today(),
  amount: null,
  description: null,
  transaction_type: null,
  amountError: null,
});

interface SentEntry {
  customer: Id;
  entry: KhataEntry;
  /** Number of equal entries that the customer had before. Undefined if not known. */
  before?: number;
  /** The entry's id, once it was found. From then on only its correction is in doubt. */
  id?: Id;
}

async function lookFor({ customer, entry, before, id }: SentEntry): Promise<Sight<Id | undefined>> {
  if (id !== undefined) return { found: id };
  const result = await callAPIs(getCustomerTransaction(customer, 'offset=0&limit=999', patiently.get));
  if (result.status === STATUS.ERROR) return 'unclear';
  const sight = oneMore(entry, result.data.result, before);
  return typeof sight === 'object' ? { found: sight.found.id } : sight;
}

/** Creates an entry. If an earlier try with other values turns out to have arrived, that entry is corrected instead. */
async function addEntry(form: string, customer: Id, entry: KhataEntry): Promise<ApiResult> {
  const about = `ledger entry ${form} of ${customer}`;
  const known = getStore(KhataHomeStore).entriesOf(customer);
  const result = await sendOnce<Id | undefined, SentEntry>({
    about,
    content: { customer, entry, before: known && countLike({ ...entry }, known) },
    send: async () => {
      const sent = await callAPIs(saveTransaction([{ customer_ids: [customer], ...entry }]));
      return sent.status === STATUS.ERROR ? sent : success(undefined);
    },
    look: lookFor,
  });
  if (result.status === STATUS.ERROR || !result.earlier || !result.data) return result;
  const { earlier, data: id } = result;
  if (earlier.id === undefined && countLike({ ...entry }, [earlier.entry])) return result;
  const doubt = await doubts.note(about, { ...earlier, id });
  const correction = await callAPIs(editTransaction(id, { customer_id: customer, ...entry }));
  if (correction.status === STATUS.SUCCESS) await doubts.end(doubt);
  return correction;
}

/** Writes, corrects and deletes the entries of one customer. */
export class EntryForm {
  selectedCustomer: LedgerCustomer | null = null;
  createTransactionValue = emptyEntry();
  showDeleteDialog = false;
  /** True while a customer or an entry is being saved. Nothing else can be saved meanwhile. */
  API_LOADING = false;

  constructor() {
    observeFields(this);
  }

  /** Selects the customer for the next entries. */
  selectCustomer(customer: LedgerCustomer | null): void {
    this.selectedCustomer = customer;
    this.createTransactionValue.customer_id = customer?.id ?? null;
  }

  toggleDeleteDialog(isShown: boolean): void {
    this.showDeleteDialog = isShown;
  }

  resetTransactionValue(): void {
    this.createTransactionValue = emptyEntry();
  }

  /** Opens the form for a new entry. `isType1` decides the direction of the money. */
  createTransaction(isType1: boolean): void {
    const customer_id = this.selectedCustomer?.id;
    if (customer_id === undefined) return;
    const transaction_type = isType1 ? 1 : 0;
    const kept = this.createTransactionValue;
    // A form without an amount may have been left open since yesterday, so it gets today's date.
    const date = kept.amount ? kept.date : today();
    this.createTransactionValue = { ...kept, date, transaction_type, customer_id };
    navigation.navigate(RouteNames.CreateTransaction);
  }

  /** Saves the form as a new entry, or with `isEdit` as a correction of the entry `id`. */
  async saveTransaction(isEdit = false, id?: Id): Promise<void> {
    const { amount } = this.createTransactionValue;
    this.createTransactionValue.amountError = amount ? '' : 'Please Enter Amount';
    if (!amount) return;
    if (!isEdit) await this.saveTransactionApi();
    else if (id !== undefined) await this.editTransactionApi(id);
  }

  /** The customer of the form. After an entry the form is emptied, and the selected customer counts. */
  get #customer(): Id | undefined {
    return this.createTransactionValue.customer_id ?? this.selectedCustomer?.id;
  }

  async saveTransactionApi(): Promise<void> {
    const { key, date, amount, description, transaction_type } = this.createTransactionValue;
    const id = this.#customer;
    const entry = { date, amount, description, transaction_type: transaction_type ? 1 : 0 };
    if (!(await this.#write((customer) => addEntry(key, customer, entry)))) return;
    navigation.navigate(RouteNames.CustomerTransaction, { id, reload: true });
    showToast('Transaction Successfully Added');
  }

  async editTransactionApi(id: Id, isDelete = false): Promise<void> {
    const { customer_id: _, amountError, key, ...entry } = this.createTransactionValue;
    const changes = isDelete ? { status: 0 as const } : entry;
    if (!(await this.#write((customer_id) => callAPIs(editTransaction(id, { customer_id, ...changes }))))) return;
    navigation.pop();
    showToast(isDelete ? 'Transaction Deleted Successfully' : 'Transaction Edited Successfully');
  }

  /** Sends a change for the customer, one at a time. Returns whether it was made. */
  async #write(send: (customer: Id) => Promise<ApiResult>): Promise<boolean> {
    if (this.API_LOADING) return false;
    this.API_LOADING = true;
    const customer = this.#customer;
    const result = customer ? await whileSignedIn(send(customer)) : failed('There is no customer');
    if (!result) return false;
    this.API_LOADING = false;
    if (result.status === STATUS.ERROR) {
      toastFailure(result, { notKnown: AppStrings.not_known_if_done });
      return false;
    }
    this.resetTransactionValue();
    AppConstants.IS_TRANSCATION_EDITED = true;
    // The listed entries are out of date until they are loaded again.
    getStore(KhataHomeStore).entries.isWhole = false;
    return true;
  }
}
