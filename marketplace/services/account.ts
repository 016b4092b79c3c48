/*
 * Answers the account requests of a signed-in employer: a hold on the account, the profile, the
 * expiring bonus, the trial notice and refunds. `requireSignIn` runs first and provides the
 * employer that the handlers read from the context. The functions and the form above the routes
 * supply the larger contents, with links built on the origin of the request. Of the handlers, only
 * the refund request changes a record: it sets `refundTicket`, from which the refund configuration
 * derives its status.
 */
import { Hono } from 'hono';
import { respondEncoded, type SignedIn, requireSignIn } from '../answers';
import type { Marketplace } from '../marketplace';
import { progressOf } from '../records/companyProfile';
import { dayMonthYear } from '../records/dates';
import { type Employer, TRIAL_RESPONSES } from '../records/employers';
import { bonusOf } from '../records/transactions';

/**
 * The picture path uses `||`, not `??`, so that an empty path becomes null just like a missing
 * profile.
 */
export const profileOf = (employer: Employer) => ({
  company_name: employer.companyName,
  employer_name: employer.contactPerson,
  phone_no: employer.phone,
  email_id: employer.email,
  profile_pic_path: employer.profile?.profile_pic_path || null,
  progress: progressOf(employer),
  is_ats_enabled: false,
});

/**
 * The greeting uses the name up to its first space, so 'Test Employer' becomes 'Dear Test,'.
 * Unlike the other texts, `help_text` contains HTML.
 */
const restriction = (origin: string, { contactPerson }: Employer) => ({
  title: 'Account on hold',
  salutation: `Dear ${contactPerson.split(' ')[0]},`,
  description: 'We could not verify your company.',
  reason_text: 'Documents are missing',
  help_text: `Write to <a href="${origin}/contact">our support</a><br/>or <b>call us</b>.`,
  note: 'The check takes 2 days.',
  component: 'document_upload',
});

const trialNotice = (origin: string) => ({
  small_icon_url: `${origin}/employer/assets/img/bulb.svg`,
  title: 'Your free trial has begun',
  free_trial_benefits: { title: 'Free trial', points: [`${TRIAL_RESPONSES} calls from candidates`, 'No payment'] },
  paid_plan_benefits: { title: 'Paid plans', points: ['Unlimited calls', 'Candidate database', 'Priority support'] },
  cta: { text: 'See plans' },
});

/**
 * `validator` and `invalid_characters` are regular expressions in strings, hence the doubled
 * backslashes. The first describes a valid value, the second a single character that doesn't
 * belong in it. Each `max_length` has to agree with its pattern: an IFSC code has 4 letters, a 0
 * and 6 more characters, which makes 11. The pattern for the reason refuses a text of spaces
 * alone.
 */
const refundForm = {
  form_header: 'Tell us where to send the money',
  fields: [
    {
      key: 'reason',
      label: 'Reason',
      type: 'textarea',
      placeholder: 'What went wrong?',
      validator: '\\S',
      validation_text: 'Please tell us the reason',
      max_length: 300,
    },
    {
      key: 'account_number',
      label: 'Account number',
      type: 'text',
      placeholder: '9 to 18 digits',
      validator: '^\\d{9,18}$',
      validation_text: 'Please enter a valid account number',
      invalid_characters: '[^0-9]',
      max_length: 18,
    },
    {
      key: 'ifsc',
      label: 'IFSC code',
      type: 'text',
      placeholder: 'HDFC0001234',
      validator: '^[A-Z]{4}0[A-Z0-9]{6}$',
      validation_text: 'Please enter a valid IFSC code',
      invalid_characters: '[^A-Z0-9]',
      max_length: 11,
    },
    {
      key: 'account_type',
      label: 'Account type',
      type: 'dropdown',
      placeholder: 'Choose',
      options: [
        { label: 'Savings', value: 'savings' },
        { label: 'Current', value: 'current' },
      ],
    },
  ],
};

/**
 * Hono runs handlers in the order of registration, so `requireSignIn` has to stay ahead of the
 * routes, which expect an employer in the context.
 */
export const accountService = (marketplace: Marketplace) =>
  new Hono<SignedIn>()
    .use(requireSignIn(marketplace))
    .get('/status', (c) => {
      const employer = c.get('employer');
      return c.json(employer.isRestricted ? { modal_content: restriction(new URL(c.req.url).origin, employer) } : {});
    })
    .get('/profile/navbar', (c) => c.json(profileOf(c.get('employer'))))
    .get('/get-juspay-customer-id', (c) => c.json({ juspay_customer_id: `cust_${c.get('employer').userId}` }))
    .get('/get-db-monetization-status/:id', (c) => c.json({ is_db_monetization_experiment_enabled: false }))
    .get('/expiring-wallet', (c) => {
      // Without a remaining bonus, the field is null but still present. The amount is sent as text
      // with two decimals, so 40 becomes '40.00'.
      const bonus = bonusOf(marketplace.state, c.get('employer'));
      return respondEncoded(c, {
        expiring_wallet: bonus
          ? { wallet_amount: bonus.amount.toFixed(2), wallet_expiry: dayMonthYear(bonus.endsAt) }
          : null,
      });
    })
    .get('/free-trial', (c) =>
      c.get('employer').trial ? respondEncoded(c, trialNotice(new URL(c.req.url).origin)) : c.text(''),
    )
    .get('/refund/config', (c) => {
      // A refund is on offer after at least one payment and as long as there is no ticket. Once a
      // ticket exists, the offer is switched off and the status is shown as 'open'.
      const { paymentCount, refundTicket } = c.get('employer');
      return c.json({
        money_back_experiment_segment: 'v2',
        refund_banner_enabled: true,
        refund_banner_text_config: { refund_banner_header: '100% Money Back Guarantee' },
        refund_feature_enabled: paymentCount > 0 && !refundTicket,
        refund_confirmation_required: true,
        refund_status_enabled: Boolean(refundTicket),
        refund_ticket_status: refundTicket ? 'open' : '',
      });
    })
    .get('/refund/form-config', (c) => c.json(refundForm))
    .post('/refund/initiate', (c) => {
      const employer = c.get('employer');
      // This refusal has status 200, so a client has to look for `error` in the body.
      if (employer.paymentCount === 0) return c.json({ error: 'There is no payment to refund' });
      // An existing ticket is kept, so asking again returns the same id. Employer 4211 gets
      // 'RF4211'.
      employer.refundTicket ??= `RF${employer.userId}`;
      return c.json({ ticket_id: employer.refundTicket });
    });
