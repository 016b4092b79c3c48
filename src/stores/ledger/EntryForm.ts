import { callAPIs } from '@/api/callAPIs';
import { ChangedOnce } from '@/api/ChangedOnce';
import type { Id } from '@/api/endpoint';
import {
  editTransaction,
  getCustomerTransaction,
  type KhataEntry,
  saveTransaction,
} from '@/api/endpoints/businessTools';
import type { Answer } from '@/api/serviceClients';
import { failed, STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { showToast } from '@/core/showToast';
import { observeFields } from '@/core/stores/observeFields';
import { dateFormatter } from '@/core/utility/clock';
import type { ContactRow } from '@/core/utility/contactRows';
import { toastUnsent } from '@/ui/failures';

/** With an id, the customer stands in the ledger; `number` is what he or she is recognised by. */
export interface LedgerCustomer extends Partial<ContactRow> {
  id?: Id;
  number: string;
  phone_no?: string;
}

interface EntryValues extends KhataEntry {
  customer_id: Id | null;
  amountError: string | null;
}

const today = () => dateFormatter(new Date());

const emptyEntry = (): EntryValues => ({
  customer_id: null,
  date: today(),
  amount: null,
  description: null,
  transaction_type: null,
  amountError: null,
});

/** Writes, corrects and deletes the entries of one customer. */
export class EntryForm {
  selectedCustomer: LedgerCustomer | null = null;
  createTransactionValue = emptyEntry();
  showDeleteDialog = false;
  /** A customer or an entry is being written: nothing else is meanwhile. */
  API_LOADING = false;
  readonly #entries = new ChangedOnce();

  constructor() {
    observeFields(this);
  }

  /** From now on entries are for this customer. */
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

  /** Opens the form for a new entry; the flag decides the direction of the money. */
  createTransaction(isType1: boolean): void {
    const customer_id = this.selectedCustomer?.id;
    if (customer_id === undefined) return;
    const transaction_type = isType1 ? 1 : 0;
    const kept = this.createTransactionValue;
    // An empty form may have been left open since another day; with an amount, the day belongs to it.
    const date = kept.amount ? kept.date : today();
    this.createTransactionValue = { ...kept, date, transaction_type, customer_id };
    navigation.navigate(RouteNames.CreateTransaction);
  }

  /** `id`: the entry to correct. */
  async saveTransaction(isEdit = false, id?: Id): Promise<void> {
    const { amount } = this.createTransactionValue;
    this.createTransactionValue.amountError = amount ? '' : 'Please Enter Amount';
    if (!amount) return;
    if (!isEdit) await this.saveTransactionApi();
    else if (id !== undefined) await this.editTransactionApi(id);
  }

  /** A form that was emptied after an entry names nobody: the next one is for whom is chosen. */
  get #customer(): Id | undefined {
    return this.createTransactionValue.customer_id ?? this.selectedCustomer?.id;
  }

  async saveTransactionApi(): Promise<void> {
    const { date, amount, description, transaction_type } = this.createTransactionValue;
    const id = this.#customer;
    const entry = { date, amount, description, transaction_type: transaction_type ? 1 : 0 };
    const isSaved = await this.#write(id, entry, (customer) =>
      saveTransaction([{ customer_ids: [customer], ...entry }]),
    );
    if (!isSaved) return;
    navigation.navigate(RouteNames.CustomerTransaction, { id, reload: true });
    showToast('Transaction Successfully Added');
  }

  async editTransactionApi(id: Id, isDelete = false): Promise<void> {
    const { customer_id: _, amountError, ...entry } = this.createTransactionValue;
    const changes = isDelete ? { status: 0 as const } : entry;
    const isSaved = await this.#write(this.#customer, { id, ...changes }, (customer_id) =>
      editTransaction(id, { customer_id, ...changes }),
    );
    if (!isSaved) return;
    navigation.pop();
    showToast(isDelete ? 'Transaction Deleted Successfully' : 'Transaction Edited Successfully');
  }

  /** Sends one change at a time, and none for nobody. Tells whether it was made. */
  async #write(customer: Id | undefined, change: object, send: (customer: Id) => Promise<Answer>): Promise<boolean> {
    if (this.API_LOADING) return false;
    this.API_LOADING = true;
    const result = customer
      ? await whileSignedIn(
          this.#entries.send(
            { customer, ...change },
            () => callAPIs(send(customer)),
            () => callAPIs(getCustomerTransaction(customer, 'offset=0&limit=10')),
          ),
        )
      : failed('There is no customer');
    if (!result) return false;
    this.API_LOADING = false;
    if (result.status === STATUS.ERROR) {
      toastUnsent(result);
      return false;
    }
    this.resetTransactionValue();
    AppConstants.IS_TRANSCATION_EDITED = true;
    return true;
  }
}
