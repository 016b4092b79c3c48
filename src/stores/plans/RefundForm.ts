import { observableRef } from 'mobx';
import type { RefundFormField } from '@/api/endpoints/refunds';
import { STATUS } from '@/core/ApiResult';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { FeatureAnalyticsEvents } from '@/core/events/FeatureAnalyticsEvents';
import { showToast } from '@/core/showToast';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { toastFailure } from '@/ui/failures';
import { requestRefund } from './requestRefund';

const events = FeatureAnalyticsEvents.refund_flow_v2;

export interface RefundAnswer extends RefundFormField {
  /** Null until the field is answered. */
  value: string | number | null;
  showError: boolean;
}

/** Compiles a pattern that the service sent. Invalid patterns are ignored. */
function pattern(source: string | undefined, flags?: string): RegExp | null {
  try {
    return source ? new RegExp(source, flags) : null;
  } catch {
    return null;
  }
}

const isText = ({ type }: RefundFormField) => type === 'text' || type === 'textarea';
const isWrong = ({ value, validator, ...field }: RefundAnswer) =>
  value === null || (isText(field) && pattern(validator)?.test(String(value)) === false);

/** The refund request form. It is created anew each time its sheet opens. */
export class RefundForm {
  /** Null once the request has succeeded. */
  fields: readonly RefundAnswer[] | null;
  /** Null until the request has succeeded. Empty if the service returned no ticket id. */
  ticketId: string | null = null;
  isSending = false;
  /** Answers, as JSON, of requests that may or may not have arrived. */
  readonly #inDoubt = new Set<string>();

  constructor(fields: readonly RefundFormField[]) {
    this.fields = fields.map((field) => ({ ...field, value: null, showError: false }));
    observeFields(this, { fields: observableRef });
  }

  #change(key: string, change: (field: RefundAnswer) => Partial<RefundAnswer>): void {
    this.fields = this.fields?.map((field) => (field.key === key ? { ...field, ...change(field) } : field)) ?? null;
  }

  /** Stores typed text, without the characters that the field forbids. */
  type(key: string, text: string): void {
    this.#change(key, ({ invalid_characters, max_length }) => {
      const invalid = pattern(invalid_characters, 'g');
      const allowed = invalid ? text.toUpperCase().replace(invalid, '') : text;
      return { value: max_length ? allowed.slice(0, max_length) : allowed, showError: false };
    });
  }

  choose(key: string, value: string | number): void {
    this.#change(key, () => ({ value, showError: false }));
  }

  /** Validates a field once the employer has left it. */
  leave(key: string): void {
    this.#change(key, (field) => ({ showError: field.showError || isWrong(field) }));
  }

  get isComplete(): boolean {
    return this.fields?.every(({ value, showError }) => value !== null && !showError) ?? false;
  }

  /** Sends the answers. They stay in the form if the request fails. */
  async submit(): Promise<void> {
    if (!this.fields || this.isSending) return;
    for (const { key } of this.fields) this.leave(key);
    if (!this.isComplete) return;

    AppAnalytics.logEvent(events.clicked_submit_on_refund_ticket_form);
    this.isSending = true;
    const answers = Object.fromEntries(this.fields.map(({ key, value }) => [key, value]));
    const version = JSON.stringify(answers);
    const result = await requestRefund(answers);
    this.isSending = false;
    if (result.kind === 'declined') return;
    if (result.status === STATUS.ERROR) {
      AppAnalytics.logEvent(events.refund_ticket_raised, { status: 'failed' });
      if (result.outcome === 'unknown') this.#inDoubt.add(version);
      toastFailure(result, { refused: 'Could not raise support ticket', notKnown: AppStrings.not_known_if_done });
      return;
    }
    const isAsTyped = this.#inDoubt.size === 1 && this.#inDoubt.has(version);
    if (result.earlier && !isAsTyped) showToast(AppStrings.first_version_stands);
    const ticket_id = result.data.ticket_id;
    this.fields = null;
    this.ticketId = ticket_id ?? '';
    AppAnalytics.logEvent(events.refund_ticket_raised, { status: 'successful', ticket_id });
  }
}
