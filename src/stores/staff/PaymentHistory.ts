import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import { getStaffPaymentTranscation, type StaffPayment, type StaffPaymentPage } from '@/api/endpoints/businessTools';
import { STATUS } from '@/core/ApiResult';
import type { ErrorFrame } from '@/core/stores/ErrorFrame';
import { observeFields } from '@/core/stores/observeFields';
import { PagedList } from '@/core/stores/PagedList';
import { DateTimeUtility } from '@/core/utility/DateTimeUtility';
import { groupConsecutive } from '@/core/utility/groupConsecutive';
import { toastFailure } from '@/ui/failures';
import type { LastLoaded } from './LastLoaded';

/** Successive payments of the same month. */
export interface MonthGroup {
  id: number;
  month: string;
  data: StaffPayment[];
}

/** The payments to one person or to all of the staff, grouped by month. */
export class PaymentHistory {
  /** Total of the current month. */
  sumOfPayments = '';
  readonly payments: PagedList<MonthGroup, StaffPaymentPage>;
  readonly #frame: ErrorFrame;
  readonly #pages: LastLoaded;
  #staff: Id | undefined;
  #lastId = 0;

  constructor(frame: ErrorFrame, pages: LastLoaded) {
    this.#frame = frame;
    this.#pages = pages;
    this.payments = new PagedList<MonthGroup, StaffPaymentPage>({
      ask: (page) => callAPIs(getStaffPaymentTranscation(this.#staff, page)),
      pageIn: ({ result, next }) => ({ items: this.#byMonth(result), next }),
      keyOf: ({ id }) => id,
    });
    observeFields(this, { payments: false });
  }

  get paymentTransList(): readonly MonthGroup[] {
    return this.payments.items;
  }

  /** All payments to a person. Undefined unless the list shows this person, and all payments have been loaded. */
  paymentsOf(staff: Id | undefined): readonly StaffPayment[] | undefined {
    const isListed = staff !== undefined && staff === this.#staff && this.payments.isWhole;
    return isListed ? this.paymentTransList.flatMap(({ data }) => data) : undefined;
  }

  /** Returns a copy, so that the caller may change it. */
  get getTransList(): MonthGroup[] {
    return [...this.paymentTransList];
  }

  /** Adds payments to the list, grouped by month. A month that began on the page before gets a second group. */
  distinguishTransByMonth(payments: StaffPayment[], _isPaging = false): void {
    this.payments.items = [...this.payments.items, ...this.#byMonth(payments)];
  }

  #byMonth(payments: StaffPayment[]): MonthGroup[] {
    const monthOf = ({ date }: StaffPayment) => DateTimeUtility.convertDateToDateFormat(date, 'MMMM');
    return groupConsecutive(payments, monthOf).map(({ name, entries }) => ({
      id: ++this.#lastId,
      month: name,
      data: entries,
    }));
  }

  async getPaymentTransactions(staff?: Id, isPaging = false): Promise<void> {
    this.#pages.lastLoaded = this.payments;
    const isAnother = staff !== this.#staff;
    if (isAnother) {
      this.#staff = staff;
      this.payments.clear();
      this.sumOfPayments = '';
    }
    const isFurther = isPaging && !isAnother;
    if (!isFurther) this.#frame.isLoading = true;
    const result = await (isFurther ? this.payments.loadMore() : this.payments.load());
    if (!result) return;
    this.#frame.isLoading = false;
    if (result.status === STATUS.ERROR) toastFailure(result);
    else this.sumOfPayments = result.data.sum_current_month ?? '';
  }
}
