import { Hono } from 'hono';
import { type SignedIn, signedIn } from '../answers';
import type { Marketplace } from '../marketplace';
import type { Employer } from '../records/employers';

export const profileOf = (employer: Employer) => ({
  company_name: employer.companyName,
  employer_name: employer.contactPerson,
  phone_no: employer.phone,
  email_id: employer.email,
  profile_pic_path: null,
  progress: 60,
  is_ats_enabled: false,
});

const restriction = (origin: string, { contactPerson }: Employer) => ({
  title: 'Account on hold',
  salutation: `Dear ${contactPerson.split(' ')[0]},`,
  description: 'We could not verify your company.',
  reason_text: 'Documents are missing',
  help_text: `Write to <a href="${origin}/contact">our support</a><br/>or <b>call us</b>.`,
  note: 'The check takes 2 days.',
  component: 'document_upload',
});

/** The employer's account: its state, its profile header. */
export const accountService = (marketplace: Marketplace) =>
  new Hono<SignedIn>()
    .use(signedIn(marketplace))
    .get('/status', (c) => {
      const employer = c.get('employer');
      return c.json(employer.isRestricted ? { modal_content: restriction(new URL(c.req.url).origin, employer) } : {});
    })
    .get('/profile/navbar', (c) => c.json(profileOf(c.get('employer'))))
    .get('/get-juspay-customer-id', (c) => c.json({ juspay_customer_id: `cust_${c.get('employer').userId}` }));
