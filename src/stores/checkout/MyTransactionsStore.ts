import { callAPIs } from '@/api/callAPIs';
import { getMyTransactions, type WalletTransaction, type WalletTransactionPage } from '@/api/endpoints/payments';
import { type ApiResult, STATUS } from '@/core/ApiResult';
import { AnalyticsEvents } from '@/core/events/AnalyticsEvents';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { LoginModel } from '@/core/session/LoginModel';
import type { UserConfig } from '@/core/session/UserConfig';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { startTransaction } from '@/core/startTransaction';
import { observeFields } from '@/core/stores/observeFields';
import { PagedList } from '@/core/stores/PagedList';
import { ScreenBaseStore } from '@/core/stores/ScreenBaseStore';
import { DateTimeUtility } from '@/core/utility/DateTimeUtility';
import { groupConsecutive } from '@/core/utility/groupConsecutive';
import { toastFailure } from '@/ui/failures';
import { errorTypes } from '@/ui/widgets/errorTypes';

/** Consecutive transactions of one day. */
export interface TransactionDateGroup {
  id: number;
  date: string;
  dateArray: WalletTransaction[];
}

const filters = [
  { header: 'All', type: 'both', value: 'ALL' },
  { header: 'My Payments', type: 'credit', value: 'MY TRANSACTION' },
  { header: 'Candidate Charges', type: 'debit', value: 'CANDIDATE CHARGES' },
] as const;

/** Distance (px) of an error from the top of the page, which leaves room for the balance. */
const ERROR_TOP = 150;

const hasWallet = ({ user_id, is_wallet_user }: UserConfig) =>
  Boolean(user_id ? is_wallet_user : LoginModel.data.is_wallet_user);

/** Updates the balance from a page of transactions. If a wallet has no amount there, it is empty. */
function takeBalance({ balance }: WalletTransactionPage): void {
  const amount = balance.wallet_amount ?? (hasWallet(UserConfigurationModel.response) ? 0 : undefined);
  if (amount !== undefined) UserConfigurationModel.setBalance(amount);
}

/**
 * Removes from the start of a page what repeats the end of the list. That happens if there are new transactions since
 * the earlier pages were loaded. Transactions have no ids, so their content is compared.
 */
function withoutRepeated(page: WalletTransaction[], groups: readonly TransactionDateGroup[]): WalletTransaction[] {
  const listed = groups.flatMap(({ dateArray }) => dateArray);
  const repeatsEnd = (count: number) => JSON.stringify(page.slice(0, count)) === JSON.stringify(listed.slice(-count));
  return page.slice(page.findLastIndex((_, index) => repeatsEnd(index + 1)) + 1);
}

/** The wallet's balance, and its transactions by day. */
export class MyTransactionsStore extends ScreenBaseStore {
  showFilter = false;
  isFilterApplied = false;
  isFilterDisplay = true;
  /** Position of the chosen filter, -1 for none. */
  filter = -1;
  readonly groups: PagedList<TransactionDateGroup, WalletTransactionPage>;
  #lastId = 0;

  constructor() {
    super();
    const firstPage = () => `offset=0&limit=10&trx_type=${filters[this.filter]?.type ?? 'both'}`;
    this.groups = new PagedList<TransactionDateGroup, WalletTransactionPage>({
      ask: (page) => this.#request(page),
      pageIn: ({ data, next = '' }) => ({
        items: this.segregateListDateWise(withoutRepeated(data, this.groups.items)),
        next: data.length && next.includes('offset') ? next : undefined,
      }),
      keyOf: ({ id }) => id,
      get firstPage() {
        return firstPage();
      },
    });
    observeFields(this, { groups: false });
  }

  get isWalletUser(): boolean {
    return hasWallet(this.userConfig);
  }

  /** The wallet's balance in rupees, as the service sent it. Empty while the page shows a failure. */
  get availableAmt(): string {
    return this.showTryAgain ? '' : String(this.userConfig.employer_configuration?.wallet_balance ?? '');
  }

  /** The properties of `groups` that the screen's list needs, with a `loadMore` that also updates the balance. */
  get pages() {
    const { items, hasMore, isLoadingMore, keyOf } = this.groups;
    return { items, hasMore, isLoadingMore, keyOf, loadMore: () => this.loadMore() };
  }

  get filterData() {
    return filters.map(({ header }, index) => ({ title: header, isSelected: index === this.filter }));
  }

  override resetValues(): void {
    super.resetValues();
    this.groups.clear();
    this.showFilter = false;
    this.isFilterApplied = false;
    this.filter = -1;
  }

  async #request(page: string): Promise<ApiResult<WalletTransactionPage>> {
    // A link may have opened this page before the account was loaded.
    await UserConfigurationModel.restore();
    const trace = startTransaction('my-transaction');
    const result = await callAPIs(getMyTransactions(page));
    trace?.finish();
    if (result.status === STATUS.SUCCESS) AppAnalytics.logEvent(AnalyticsEvents.API_MY_TRANSACTION_SUCCESS);
    else AppAnalytics.logEvent(AnalyticsEvents.API_MY_TRANSACTION_FAILURE, { error: String(result.error) });
    return result;
  }

  /** Loads the first page of the chosen filter. */
  async load(): Promise<void> {
    this.isLoading = true;
    this.showErrorValue = -1;
    this.showTryAgain = false;
    this.groups.clear();
    const result = await this.groups.load();
    if (!result) return;
    this.isLoading = false;
    if (result.status === STATUS.ERROR) {
      const isOffline = result.kind === 'offline';
      return this.showError(isOffline ? errorTypes.NO_INTERNET_CONNECTION : errorTypes.SOMETHING_WENT_WRONG);
    }
    takeBalance(result.data);
    if (!this.groups.items.length) this.showError(errorTypes.NO_DATA_FOUND, false);
  }

  /** Appends the next page. If that fails, the list stays, and the next scrolling tries again. */
  async loadMore(): Promise<void> {
    const result = await this.groups.loadMore();
    if (result?.status === STATUS.SUCCESS) takeBalance(result.data);
    else if (result) toastFailure(result);
  }

  /** Groups transactions by day. A day that continues on the next page gets a second group there. */
  segregateListDateWise(transactions: WalletTransaction[]): TransactionDateGroup[] {
    const dayOf = ({ transaction_date }: WalletTransaction) =>
      DateTimeUtility.convertDateToDateFormat(transaction_date, 'DD MMMM YYYY');
    return groupConsecutive(transactions, dayOf).map(({ name, entries }) => ({
      id: ++this.#lastId,
      date: name,
      dateArray: entries,
    }));
  }

  /** `index` is a position in `filterData`; -1 removes the filter. */
  async onFilterApplied(index: number): Promise<void> {
    this.showFilter = false;
    this.filter = index;
    this.isFilterApplied = index >= 0;
    AppAnalytics.logEvent(AnalyticsEvents.MY_TRANSACTION_FILTER_APPLIED, { value: filters[index]?.value ?? 'ALL' });
    await this.load();
  }

  toggleFilter(isShown: boolean): void {
    this.showFilter = isShown;
  }

  showError(code: number, canRetry = true): void {
    this.showErrorValue = code;
    this.errorMarginTop = ERROR_TOP;
    this.showTryAgain = canRetry;
  }
}
