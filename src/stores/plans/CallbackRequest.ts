/*
 * Keeps the answers of a form that asks for a call, and sends them. What the form shows, what
 * isComplete tests and what send() submits all come from the phone and company getters, so typed
 * text and profile values are treated alike. send() doesn't consult isComplete; that check is left
 * to its caller.
 */
import { callAPIs } from '@/api/callAPIs';
import { requestCallback } from '@/api/endpoints/plans';
import { sendOnce } from '@/api/sendOnce';
import { isSilent, STATUS } from '@/core/ApiResult';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { LoginModel } from '@/core/session/LoginModel';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { isPhoneNumber, phoneDigits } from '@/core/utility/phoneNumber';
import { toastFailure } from '@/ui/failures';

const events = FeatureAnalyticsEvents.pricing.contactSection;

/** Form to request a call about a custom plan. A field shows the employer's profile until something is typed in it. */
export class CallbackRequest {
  /**
   * A missing key means untouched and an empty string means cleared. The getters use ?? to keep
   * the two apart, so a cleared phone stays empty instead of turning back into the profile's
   * number.
   */
  typed: { phone?: string; company?: string } = {};
  openings = 1;
  showLoader = false;
  requested = false;

  constructor() {
    observeFields(this);
  }

  get phone(): string {
    return this.typed.phone ?? phoneDigits(LoginModel.data.profileInfo?.phone_no ?? '');
  }

  get company(): string {
    return this.typed.company ?? LoginModel.data.profileInfo?.company_name ?? '';
  }

  setPhone(phone: string): void {
    this.typed.phone = phone;
  }

  setCompany(company: string): void {
    // A company of spaces alone becomes empty and keeps isComplete false. Trailing spaces stay, or
    // nobody could type a space between two words.
    this.typed.company = company.trimStart();
  }

  changeOpenings(change: 1 | -1): void {
    const new_val = this.openings + change;
    // At 1 opening, a change of -1 gives 0, so nothing is stored or logged.
    if (new_val < 1) return;
    const type = change > 0 ? 'positive' : 'negative';
    // Logged before the assignment below, because prev_val reads the old count.
    AppAnalytics.logEvent(events.openings_change, { type, prev_val: this.openings, new_val });
    this.openings = new_val;
  }

  get isComplete(): boolean {
    return isPhoneNumber(this.phone) && this.company !== '';
  }

  async send(): Promise<void> {
    if (this.showLoader) return;
    // Copied once, so edits made during the wait change neither the request nor the events logged
    // about it.
    const { openings, phone, company } = this;
    const request = { company, openings, phone };
    AppAnalytics.logEvent(events.request_callback_clicked, request);
    this.showLoader = true;
    const send = () => callAPIs(requestCallback(request));
    const result = await sendOnce({ about: 'call', canRecur: true, content: request, send });
    this.showLoader = false;
    // A silent error ends here with no event and no toast, and requested keeps its earlier value.
    if (result.status === STATUS.ERROR && isSilent(result)) return;
    this.requested = result.status === STATUS.SUCCESS;
    AppAnalytics.logEvent(
      this.requested ? events.request_callback_api_successful : events.request_callback_api_failure,
      request,
    );
    if (result.status === STATUS.ERROR) {
      toastFailure(result, { refused: 'Something went wrong', notKnown: AppStrings.call_may_come });
    }
  }
}
