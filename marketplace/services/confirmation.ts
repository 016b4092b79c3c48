/*
 * Answers what the app asks after a job is posted: the details for the confirmation page, the
 * wallet balance, and suggestions for a better salary or looser requirements. Each job post is
 * looked up for the signed-in employer. Values in its form can be text, so they are converted
 * before they are compared or added to. The routes compute their answers from the job post, its
 * employer and the job catalogue, and write nothing themselves.
 */
import { type Context, Hono } from 'hono';
import { capitalize } from '@/core/utility/labels';
import { requireApiKey, noJobPost, type SignedIn, requireSignIn } from '../answers';
import type { Marketplace } from '../marketplace';
import type { Employer } from '../records/employers';
import { findTitle } from '../records/jobCatalogue';
import type { JobPost } from '../records/jobPosts';
import { findJobPost } from '../records/reviews';
import { SUPPORT } from '../records/supportDesk';

/**
 * A piece of text that does nothing when tapped. The support number in detailsOf is written out in
 * full because it has an action.
 */
const line = (value: string) => ({ value, action: '', action_value: '' });

/**
 * Fields that are undefined are left out of the JSON, so only delivery jobs have
 * industry_specific_details. Whether the employer is new or paying follows from the number of
 * payments alone: with 0 the wallet user is new, and from 1 on the profile is a paid one.
 */
const detailsOf = (job: JobPost, employer: Employer) => ({
  points: [
    { text: [line('Candidates will call you on '), line(String(job.form.phone_no))], sub_text: [] },
    {
      text: [line('Questions? Call '), { value: SUPPORT.writtenPhone, action: 'call', action_value: SUPPORT.phone }],
      sub_text: [line(SUPPORT.hours)],
    },
  ],
  wallet_configuration: { wallet_balance: employer.walletBalance },
  industry_specific_details:
    job.form.industry === 'delivery'
      ? [
          {
            label: 'Delivery details',
            description: 'Candidates ask for this first',
            inputs: [
              {
                name: 'parcels_per_day',
                type: 'input',
                input_type: 'number',
                value: '',
                placeholder: 'Parcels a day',
                validation: { required: true, min_value: 1, max_value: 500 },
              },
              {
                name: 'vehicle',
                type: 'radio',
                options: [
                  { display: 'Own bike', value: 'own', selected: false },
                  { display: 'Company bike', value: 'company', selected: false },
                ],
                validation: { required: true },
              },
            ],
          },
        ]
      : undefined,
  employer: {
    employer_payment_type: employer.kind,
    is_new_wallet_user: employer.paymentCount === 0,
    new_user_bonus: 0,
  },
  is_off_profile: false,
  is_paid_profile: employer.paymentCount > 0,
  is_free_sector_job: job.isFree,
  employer_availability_communication_messages: callDaysOf(job),
  support_contact_number: [SUPPORT.phone],
  proxy_captcha_response: `checked-${job.id}`,
  job_post: {
    experience: job.form.experience,
    qualification: job.form.qualification,
    english_score: job.form.english_score,
  },
});

/** Texts for the chosen days on which candidates may call. */
const callDays: Record<string, string> = {
  everyday: 'every day',
  mon_fri: 'Monday to Friday',
  mon_sat: 'Monday to Saturday',
};

/**
 * A known choice has a fixed text: 'mon_fri' gives 'You take calls Monday to Friday'. For other
 * choices the single days are joined with commas. If nothing was chosen, the list is empty and the
 * page has no such message.
 */
function callDaysOf({ form }: JobPost): string[] {
  // The form can hold one day or a list of days; flat makes a list of either.
  const chosen = [form.employer_availability_days].flat().map((name) => capitalize(String(name)));
  const days = callDays[String(form.employer_availability)] ?? chosen.join(', ');
  return form.employer_availability ? [`You take calls ${days}`] : [];
}

/** The services used after posting a job: its confirmation page, and suggestions for better requirements. */
export function confirmationService(marketplace: Marketplace) {
  const own = (c: Context<SignedIn>, id: unknown) => findJobPost(marketplace.state, c.get('employer'), id);
  const guard = requireSignIn(marketplace);

  return new Hono<SignedIn>()
    .post('/api/employer/jobposting/posting-flow/:step{confirm-detail|confirm-detail-extended}', guard, async (c) => {
      const { jobpost_id } = await c.req.json<{ jobpost_id: unknown }>();
      const job = own(c, jobpost_id);
      return job ? c.json(detailsOf(job, c.get('employer'))) : noJobPost(c);
    })
    .get('/api/employer/payments/wallet-configuration', guard, (c) =>
      c.json({ wallet_balance: c.get('employer').walletBalance }),
    )
    .get('/api/servicing/emp/suggestion/v1', guard, (c) => {
      // The parameter is a JSON list of ids in base64. A plus sign in a query is read as a space,
      // which atob would skip, so the signs are put back first.
      const ids = JSON.parse(atob((c.req.query('data') ?? '').replaceAll(' ', '+'))) as unknown[];
      const suggested = ids.flatMap((id) => {
        const job = own(c, id);
        const usual = findTitle(job?.form.job_title)?.salary;
        // Leaves out unknown job posts, titles without a usual salary, and posts whose minimum
        // already reaches the usual one. With a usual salary of 15,000 to 25,000, a minimum of
        // 12,000 gets a suggestion and one of 15,000 doesn't.
        if (!job || !usual || Number(job.form.min_salary) >= usual[0]) return [];
        const [min_salary, max_salary] = usual.map((amount) => ({ display: String(amount) }));
        // The outer list is removed by flatMap, which leaves the pairs of id and suggestion that
        // Object.fromEntries needs.
        return [[job.id, { min_salary, max_salary }] as const];
      });
      return c.json(Object.fromEntries(suggested));
    })
    .get('/api/iqt/get-iqt-suggestion-config/:id', requireApiKey, guard, (c) => {
      const job = own(c, c.req.param('id'));
      if (!job) return noJobPost(c);
      const { min_salary, max_salary, qualification, english_score, experience, gender } = job.form;
      // A post without a distance counts as 999, so no wider one is suggested for it. With 10, the
      // suggestion is 999.
      const distance = Number(job.form.max_distance_allowed_in_km ?? 999);
      // Without the conversion, adding 2000 to a salary held as text would append it: '15000'
      // would become '150002000' instead of 17,000.
      const salary = { min_salary: Number(min_salary), max_salary: Number(max_salary) };
      // The suggestion is filled in for each post; should_show_suggestion tells the app whether to
      // use it.
      return c.json({
        should_show_suggestion: job.hasSuggestion,
        existing_config: {
          jobTitle: job.form.job_title,
          jobSalary: salary,
          jobQualification: qualification,
          jobEnglish: Number(english_score),
          jobExperience: experience,
          jobGender: gender ?? 'both',
          jobLocationFilter: distance,
        },
        suggestion_config: {
          jobSalary: { min_salary: salary.min_salary + 2000, max_salary: salary.max_salary + 2000 },
          jobQualification: 'less_than_tenth',
          ...(distance < 999 && { jobLocationFilter: 999 }),
        },
      });
    });
}
