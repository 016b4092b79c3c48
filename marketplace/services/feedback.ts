import { Hono } from 'hono';
import { type SignedIn, signedIn, withAddresses } from '../answers';
import type { Marketplace } from '../marketplace';
import { closure, databaseSurvey, olderSurvey, survey } from '../records/surveys';

/** Surveys, ratings and support of the main API. The employer is asked once after each deactivation. */
export function feedbackService(marketplace: Marketplace) {
  const service = new Hono<SignedIn>();
  const nps = '/api/nps/employer';
  const older = '/api/employer/v3';
  const guarded = [`${nps}/*`, `${older}/*`, '/api/employer/account/support/*', '/api/employer/corporate/*'];
  for (const path of guarded) service.use(path, signedIn(marketplace));

  const keep = async (body: Promise<unknown>) => void marketplace.state.feedback.push(await body);

  return service
    .get(`${nps}/get-nps-event-v2`, (c) => {
      const employer = c.get('employer');
      const answer = employer.hasDeactivated ? { event_name: 'deactivate_job', showNPS: true } : {};
      employer.hasDeactivated = false;
      return c.json(answer);
    })
    .get(`${nps}/get-questions-v2/:event`, (c) => withAddresses(c, JSON.stringify(survey)))
    .post(`${nps}/save-responses-v2`, async (c) => {
      await keep(c.req.json());
      return withAddresses(c, JSON.stringify(closure));
    })
    .get(`${nps}/get-questions/:source`, (c) => withAddresses(c, JSON.stringify(olderSurvey)))
    .post(`${nps}/save-responses`, async (c) => {
      await keep(c.req.json());
      return c.json({ description: 'Thank you for your feedback', link: [] });
    })
    .get(`${nps}/get-nps-event`, (c) => c.json({}))
    .get(`${nps}/get-dbnps`, (c) =>
      withAddresses(c, JSON.stringify({ should_ask_dbnps: true, dbnps_question_config: databaseSurvey })),
    )
    .post(`${nps}/save-dbnps-response`, async (c) => {
      await keep(c.req.json());
      return withAddresses(c, JSON.stringify(closure));
    })
    .get(`${nps}/skip-dbnps`, (c) => c.json({}))

    .get(`${older}/nps-feedback`, (c) => c.json({ nps: false }))
    .get(`${older}/specific-job-nps-feedback/:job/:location`, (c) => c.json({ nps: false }))
    .post(`${older}/nps-feedback/:action`, async (c) => {
      await keep(c.req.json());
      return c.json({});
    })
    .put(`${older}/deactivate-nps-feedback/stop`, (c) => c.json({}))
    .post(`${older}/jobposts/bulk-update-ats-data`, (c) => c.json({ success: 1 }))

    .post('/api/employer/account/support/raise-ticket', async (c) => {
      await keep(c.req.json());
      return c.json({});
    })
    .post('/api/employer/corporate/callback-requested', async (c) => {
      await keep(c.req.json());
      return c.json({});
    })
    .get('/api/employer/fulfillment-manager-number', signedIn(marketplace), (c) => c.json({ number: '' }))
    .get('/api/fulfilment-service/api/fresh-works-configuration', signedIn(marketplace), (c) => {
      const employer = c.get('employer');
      return c.json({
        app_id: 'local-chat',
        app_key: 'local-chat',
        domain: 'chat.example.test',
        first_name: employer.contactPerson.split(' ')[0],
        email: employer.email,
        phone_no: employer.phone,
        user_id: employer.userId,
        // Nobody answers those whose plan has ended.
        isLive: employer.kind !== 'corporate_expired',
        manager_phone_number: employer.kind === 'corporate' ? '08041234567' : '',
      });
    });
}
