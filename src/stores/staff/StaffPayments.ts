import { callAPIs } from '@/api/callAPIs';
import { ChangedOnce } from '@/api/ChangedOnce';
import { createPayment, getStaffPaymentTranscation } from '@/api/endpoints/businessTools';
import { STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { showToast } from '@/core/showToast';
import type { ErrorFrame } from '@/core/stores/ErrorFrame';
import { observeFields } from '@/core/stores/observeFields';
import { dateFormatter } from '@/core/utility/clock';
import { formatDate } from '@/core/utility/dates';
import { toastUnsent } from '@/ui/failures';
import type { StaffDetail } from './StaffDetail';
import type { StaffRoster } from './StaffRoster';

const TODAY = 'Today';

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
  #isSaving = false;
  readonly #payments = new ChangedOnce();

  constructor(frame: ErrorFrame, roster: StaffRoster, detail: StaffDetail) {
    this.#frame = frame;
    this.#roster = roster;
    this.#detail = detail;
    observeFields(this);
  }

  get isPaymentDoneEnable(): boolean {
    return this.#roster.selectedStaffId.length > 0 && this.amount !== '';
  }

  /** Leaves nothing to do: `isPaymentDoneEnable` is up to date at any time. */
  enableDisablePaymentDone(): void {}

  /** Chooses the person whose page is open. */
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
  }

  /** Pays once, whoever taps again meanwhile, and nobody a second time with the next payment. */
  async savePayment(isFromDetails = false, from: Pick<typeof navigation, 'replace'> = navigation): Promise<void> {
    if (this.#isSaving || !this.isPaymentDoneEnable) return;
    const { amount, notes: description } = this;
    const staff_ids = this.#roster.selectedStaffId.map(({ id }) => id);
    const date = this.date === TODAY ? dateFormatter(new Date()) : this.dateToSend;
    const staffId = this.#detail.employeeDetail?.id;
    this.#isSaving = true;
    this.#frame.isIntrusiveLoading = true;
    const payment = { staff_ids, date, amount, description };
    const result = await whileSignedIn(
      this.#payments.send(
        payment,
        () => callAPIs(createPayment([payment])),
        () => callAPIs(getStaffPaymentTranscation(staff_ids[0], 'offset=0&limit=999')),
      ),
    );
    if (!result) return;
    this.#isSaving = false;
    this.#frame.isIntrusiveLoading = false;
    if (result.status === STATUS.ERROR) return toastUnsent(result);
    showToast('Payment Added');
    this.resetPaymentData();
    this.#roster.clearSelection();
    if (isFromDetails) return from.replace(RouteNames.StaffPayment, { staffId, hideFab: true });
    AppConstants.IS_PAYMENT_ADDED = true;
    navigation.pop();
  }
}
