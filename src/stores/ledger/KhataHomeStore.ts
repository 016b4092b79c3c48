import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import {
  getAllTransaction,
  getCustomerTransaction,
  type KhataCustomer,
  type KhataCustomerPage,
  type KhataTransaction,
  type KhataTransactionPage,
} from '@/api/endpoints/businessTools';
import { STATUS } from '@/core/ApiResult';
import { observeFields } from '@/core/stores/observeFields';
import { PagedList } from '@/core/stores/PagedList';
import { ScreenBaseStore } from '@/core/stores/ScreenBaseStore';
import { toastFailure } from '@/ui/failures';

const balances = [
  { title: '   All   ', query: '' },
  { title: 'You will get', query: 'khata_balance=1' },
  { title: 'You will give', query: 'khata_balance=-1' },
  { title: 'Settled', query: 'khata_balance=0' },
];
const orders = ['Most Recent', 'Most Amount', 'By Name - A-Z sorting'];

/** Choices of which the first is selected. */
const choicesOf = (titles: string[]) => titles.map((title, index) => ({ title, isSelected: index === 0 }));

/** The customers of the ledger with its totals, and the entries of one customer. */
export class KhataHomeStore extends ScreenBaseStore {
  totalCustomers = 0;
  total_amount_got = 0;
  total_amount_gave = 0;
  /** This and the next field are the totals of the customer whose entries are shown. */
  total_amount_employer_got = 0;
  total_amount_employer_gave = 0;
  searchText = '';
  searchLoading = false;
  toggleFilter = false;
  isFilterApplied = false;
  /** The applied filter, as it is added to the query for customers. */
  khataBalance = '';
  sortArray = choicesOf(orders);
  filterArray = choicesOf(balances.map(({ title }) => title));
  readonly customers: PagedList<KhataCustomer, KhataCustomerPage>;
  readonly entries: PagedList<KhataTransaction, KhataTransactionPage>;
  #customer: Id = '';

  constructor() {
    super();
    const keyOf = ({ id }: { id: Id }) => id;
    this.customers = new PagedList<KhataCustomer, KhataCustomerPage>({
      ask: (page) => callAPIs(getAllTransaction(page, this.khataBalance)),
      pageIn: ({ result, next }) => ({ items: result, next }),
      keyOf,
    });
    this.entries = new PagedList<KhataTransaction, KhataTransactionPage>({
      ask: (page) => callAPIs(getCustomerTransaction(this.#customer, page)),
      pageIn: ({ result, next }) => ({ items: result, next }),
      keyOf,
    });
    observeFields(this, { customers: false, entries: false });
  }

  get array(): readonly KhataCustomer[] {
    return this.customers.items;
  }

  get customerTransArray(): readonly KhataTransaction[] {
    return this.entries.items;
  }

  // These two return copies, so that the caller may change them.
  get getKhatas(): KhataCustomer[] {
    return [...this.array];
  }

  get getTransactions(): KhataTransaction[] {
    return [...this.customerTransArray];
  }

  /** All entries of a customer. Undefined unless the list shows this customer, and all entries have been loaded. */
  entriesOf(customer: Id): readonly KhataTransaction[] | undefined {
    const isListed = String(customer) === String(this.#customer) && this.entries.isWhole;
    return isListed ? this.customerTransArray : undefined;
  }

  // These two are the queries of the lists' next pages.
  get offset(): string {
    return this.customers.nextPage;
  }

  get customerOffset(): string {
    return this.entries.nextPage;
  }

  get loadMore(): boolean {
    return this.customers.hasMore;
  }

  get loadMoreCustomerTransaction(): boolean {
    return this.entries.hasMore;
  }

  toggleLoading(isLoading: boolean): void {
    this.isLoading = isLoading;
  }

  toggleSearchLoading(isLoading: boolean): void {
    this.searchLoading = isLoading;
  }

  toggleFilterValue(isShown: boolean): void {
    this.toggleFilter = isShown;
  }

  resetData(): void {
    this.customers.clear();
    this.entries.clear();
    this.isLoading = false;
    this.searchLoading = false;
  }

  resetFilters(): void {
    this.filterArray.forEach((choice, index) => {
      choice.isSelected = index === 0;
    });
  }

  /** Applies the chosen balance, or with `reset` shows all customers again. */
  async getFilter(reset = false): Promise<void> {
    if (reset) this.resetFilters();
    this.toggleFilter = false;
    this.isFilterApplied = !reset;
    const before = this.khataBalance;
    this.filterArray.forEach(({ isSelected }, index) => {
      if (isSelected) this.khataBalance = balances[index]?.query ?? '';
    });
    // The listed customers may not match the new filter.
    if (this.khataBalance !== before) this.customers.clear();
    await this.callGetTransactionsAPI();
  }

  /** Loads the customers. `isSearch`: without the page's progress indicator, since a search has one of its own. */
  async callGetTransactionsAPI(isPaging = false, isSearch = false): Promise<void> {
    if (!isPaging && !isSearch) this.isLoading = true;
    const result = await (isPaging ? this.customers.loadMore() : this.customers.load());
    if (!result) return;
    this.searchLoading = false;
    this.isLoading = false;
    if (result.status === STATUS.ERROR) return toastFailure(result);
    if (isPaging) return;
    const { count = 0, total_amount_employer_got = 0, total_amount_employer_gave = 0 } = result.data;
    this.totalCustomers = count;
    this.total_amount_got = total_amount_employer_got;
    this.total_amount_gave = total_amount_employer_gave;
  }

  async callGetACustomerTransactionsAPI(customer: Id, isPaging = false): Promise<void> {
    const isAnother = customer !== this.#customer;
    if (isAnother) {
      this.#customer = customer;
      this.entries.clear();
      this.#takeBalance({});
    }
    const isFurther = isPaging && !isAnother;
    if (!isFurther) this.isLoading = true;
    const result = await (isFurther ? this.entries.loadMore() : this.entries.load());
    if (!result) return;
    this.isLoading = false;
    if (result.status === STATUS.ERROR) toastFailure(result);
    else this.#takeBalance(result.data);
  }

  #takeBalance({
    total_amount_employer_got = 0,
    total_amount_employer_gave = 0,
  }: Pick<KhataTransactionPage, 'total_amount_employer_got' | 'total_amount_employer_gave'>): void {
    this.total_amount_employer_got = total_amount_employer_got;
    this.total_amount_employer_gave = total_amount_employer_gave;
  }
}
