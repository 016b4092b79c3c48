import { callAPIs } from '@/api/callAPIs';
import { patiently } from '@/api/endpoint';
import { createPayment, getStaffPaymentTranscation, type NewStaffPayment } from '@/api/endpoints/businessTools';
import { countLike, oneMore } from '@/api/oneMore';
import { sendOnce, type Sight } from '@/api/sendOnce';
import { STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { showToast } from '@/core/showToast';
import type { ErrorFrame } from '@/core/stores/ErrorFrame';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { dateFormatter } from '@/core/utility/clock';
import { formatDate } from '@/core/utility/dates';
import { uuid } from '@/platform/uuid';
import { toastFailure } from '@/ui/failures';
import type { PaymentHistory } from './PaymentHistory';
import type { StaffDetail } from './StaffDetail';
import type { StaffRoster } from './StaffRoster';

const TODAY = 'Today';

interface StaffParts {
  frame: ErrorFrame;
  roster: StaffRoster;
  detail: StaffDetail;
  history: PaymentHistory;
}

interface SentPayment {
  payment: NewStaffPayment;
  /** Number of equal payments that the first payee had before this one. Undefined if not known. */
  before?: number;
}

/** Looks for the payment in the first payee's list. A payment to several people is in the list of each. */
async function lookFor({ payment: { staff_ids, ...payment }, before }: SentPayment): Promise<Sight<unknown>> {
  const result = await callAPIs(getStaffPaymentTranscation(staff_ids[0], 'offset=0&limit=999', patiently.get));
  return result.status === STATUS.SUCCESS ? oneMore(payment, result.data.result, before) : 'unclear';
}

/** The form in which one payment to one or more people is entered. */
export class StaffPayments {
  amount = '';
  notes = '';
  /** "Today", or the chosen day as "22 December 2026". */
  date = TODAY;
  /** The chosen day as "2026-12-22"; empty until one is chosen. */
  dateToSend = '';
  showDatePicker = false;
  readonly #frame: ErrorFrame;
  readonly #roster: StaffRoster;
  readonly #detail: StaffDetail;
  readonly #history: PaymentHistory;
  #isSaving = false;
  /** Identifies the payment of this form, so that it isn't made twice. */
  #key = uuid();

  constructor({ frame, roster, detail, history }: StaffParts) {
    this.#frame = frame;
    this.#roster = roster;
    this.#detail = detail;
    this.#history = history;
    observeFields(this);
  }

  get isPaymentDoneEnable(): boolean {
    return this.#roster.selectedStaffId.length > 0 && this.amount !== '';
  }

  /** Does nothing: `isPaymentDoneEnable` is computed, and so always up to date. */
  enableDisablePaymentDone(): void {}

  /** Selects the person whose page is open. */
  getSelectedStaffIfFromDetails(): void {
    const { employeeDetail } = this.#detail;
    if (employeeDetail) this.#roster.addToSelection(employeeDetail);
  }

  onDateSelected(date: Date): void {
    this.showDatePicker = false;
    this.date = formatDate(date, 'DD MMMM YYYY');
    this.dateToSend = dateFormatter(date);
  }

  resetPaymentData(): void {
    this.amount = '';
    this.notes = '';
    this.date = TODAY;
    this.#key = uuid();
  }

  /** Saves the payment. A second tap meanwhile is ignored. Afterwards nobody is selected for the next payment. */
  async savePayment(isFromDetails = false, from: Pick<typeof navigation, 'replace'> = navigation): Promise<void> {
    if (this.#isSaving || !this.isPaymentDoneEnable) return;
    const { amount, notes: description } = this;
    const staff_ids = this.#roster.selectedStaffId.map(({ id }) => id);
    const date = this.date === TODAY ? dateFormatter(new Date()) : this.dateToSend;
    const staffId = this.#detail.employeeDetail?.id;
    this.#isSaving = true;
    this.#frame.isIntrusiveLoading = true;
    const payment = { staff_ids, date, amount, description };
    const known = this.#history.paymentsOf(staff_ids[0]);
    const result = await whileSignedIn(
      sendOnce<unknown, SentPayment>({
        about: `staff payment ${this.#key}`,
        content: { payment, before: known && countLike({ date, amount, description }, known) },
        send: () => callAPIs(createPayment([payment])),
        look: lookFor,
      }),
    );
    if (!result) return;
    this.#isSaving = false;
    this.#frame.isIntrusiveLoading = false;
    if (result.status === STATUS.ERROR) return toastFailure(result, { notKnown: AppStrings.not_known_if_done });
    const isAsTyped = !result.earlier || JSON.stringify(result.earlier.payment) === JSON.stringify(payment);
    showToast(isAsTyped ? 'Payment Added' : AppStrings.first_version_stands);
    this.resetPaymentData();
    this.#roster.clearSelection();
    // The listed payments lack this one until they are loaded again.
    this.#history.payments.isWhole = false;
    if (isFromDetails) return from.replace(RouteNames.StaffPayment, { staffId, hideFab: true });
    AppConstants.IS_PAYMENT_ADDED = true;
    navigation.pop();
  }
}
