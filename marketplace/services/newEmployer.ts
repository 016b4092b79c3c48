import { randomUUID } from 'node:crypto';
import type { Marketplace } from '../marketplace';
import { daysFromNow } from '../records/dates';
import { createEmployer, type Employer } from '../records/employers';
import type { JobForm } from '../records/jobPosts';

/**
 * The account for a job post that was sent without signing in: the account with the post's phone number, or a new one
 * with a free trial. Undefined if a new phone number wasn't verified.
 */
export function accountForFirstPost({ state }: Marketplace, form: JobForm): Employer | undefined {
  const known = state.employers.find(({ phone }) => phone === form.phone_no);
  if (known) return known;
  const token = state.jobPostTokens.get(form.phone_no);
  if (!token || (form.job_post_token && form.job_post_token !== token)) return undefined;

  const userId = Math.max(...state.employers.map((employer) => employer.userId)) + 1;
  const employer = createEmployer({
    userId,
    phone: form.phone_no,
    token: randomUUID(),
    hash: randomUUID(),
    companyName: form.company_name,
    contactPerson: form.contact_person,
    email: form.email,
    address: form.address,
    location: form.location,
    city: form.city,
    trial: { endsAt: daysFromNow(7) },
  });
  state.jobPostTokens.delete(form.phone_no);
  state.employers.push(employer);
  return employer;
}
