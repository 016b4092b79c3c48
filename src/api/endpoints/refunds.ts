import { type Described, flag, id, listOf, number, record, text } from '@/core/describe';
import { get, patiently, query, read } from '../endpoint';

const refundConfig = record(
  {},
  {
    money_back_experiment_segment: text,
    refund_banner_enabled: flag,
    refund_banner_text_config: record({}, { refund_banner_header: text }),
    refund_feature_enabled: flag,
    refund_confirmation_required: flag,
    refund_status_enabled: flag,
    refund_ticket_status: text,
  },
);
export type RefundConfig = Described<typeof refundConfig>;

/** The pages that offer refunds. The service has a separate configuration for each. */
export type RefundPage = 'pricing' | 'checkout' | 'dashboard' | 'job_post_form';

export const getRefundConfig = (page_source: RefundPage | null = null, ask = get) =>
  read(refundConfig, ask('ACCOUNT_MS', '/refund/config/' + query({ page_source }), 'bearer'));

const refundField = record(
  { key: text },
  {
    label: text,
    /** "text", "textarea" or "dropdown". For any other type only the label is shown. */
    type: text,
    placeholder: text,
    /** Regular expressions: text must match the first one, and what matches the second one is removed. */
    validator: text,
    invalid_characters: text,
    validation_text: text,
    max_length: number,
    options: listOf(record({ label: text, value: id })),
  },
);
export type RefundFormField = Described<typeof refundField>;

export const getRefundTicketFormConfig = () =>
  read(
    record({}, { form_header: text, fields: listOf(refundField) }),
    get('ACCOUNT_MS', '/refund/form-config/', 'bearer'),
  );

/**
 * An answer without a ticket id is a success, too: an employer who is told of a failure would ask for a second refund.
 */
const ticket = (answer: unknown) => record({}, { ticket_id: text })(answer) ?? {};

/** `answers` are those of the refund form. They are absent if the marketplace has no form. */
export const initiateRefund = (answers?: object) =>
  read(ticket, patiently.post('ACCOUNT_MS', '/refund/initiate/', answers, 'bearer', 'label'));
