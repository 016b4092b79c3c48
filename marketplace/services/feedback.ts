/*
 * Decides which survey an employer is offered, serves its questions and stores the answers, and
 * also takes support and callback requests. The offers depend on the employer's payment count and
 * on flags such as `hasRatedDatabase`, which the answering routes set so that the same question
 * isn't offered again. All submitted bodies, whatever their kind, end up in the one feedback list
 * of the marketplace state.
 */
import { Hono } from 'hono';
import { type SignedIn, requireSignIn, respondWithUrls } from '../answers';
import type { Marketplace } from '../marketplace';
import { closure, databaseSurvey, olderSurvey, paymentRating, replyTo, surveys } from '../records/surveys';

/** Surveys, ratings and support requests. */
export function feedbackService(marketplace: Marketplace) {
  const service = new Hono<SignedIn>();
  const nps = '/api/nps/employer';
  const legacy = '/api/employer/v3';
  const protectedPaths = [`${nps}/*`, `${legacy}/*`, '/api/employer/account/support/*', '/api/employer/corporate/*'];
  // Hono runs handlers in the order of registration, so the sign-in check must be added before the
  // routes below. Routes outside these patterns, such as the chat configuration, name
  // `requireSignIn` themselves; a new route elsewhere must do the same to have an employer in its
  // context.
  for (const path of protectedPaths) service.use(path, requireSignIn(marketplace));

  // Takes the promise of a body, so that callers can pass `c.req.json()` directly. If the body
  // can't be parsed, the await throws and nothing is stored.
  const store = async (body: Promise<unknown>) => void marketplace.state.feedback.push(await body);

  return (
    service
      // The survey appears once after each deactivation of a job post.
      .get(`${nps}/get-nps-event-v2`, (c) => {
        const employer = c.get('employer');
        // The answer has to be built before the flag is reset on the next line, or the survey
        // would never show. `deactivate` in `jobPosting.ts` sets the flag when an active job post
        // is stopped.
        const answer = employer.hasDeactivated ? { event_name: 'deactivate_job', showNPS: true } : {};
        employer.hasDeactivated = false;
        return c.json(answer);
      })
      .get(`${nps}/get-questions-v2/:event`, (c) =>
        respondWithUrls(c, JSON.stringify(surveys[c.req.param('event')] ?? {})),
      )
      .post(`${nps}/save-responses-v2`, async (c) => {
        await store(c.req.json());
        // The body can be read a second time because Hono keeps it after the first read in
        // `store`.
        return respondWithUrls(c, JSON.stringify(replyTo(await c.req.json(), new URL(c.req.url).origin)));
      })
      .get(`${nps}/get-questions/:source`, (c) => respondWithUrls(c, JSON.stringify(olderSurvey)))
      .post(`${nps}/save-responses`, async (c) => {
        await store(c.req.json());
        return c.json({ description: 'Thank you for your feedback', link: [] });
      })
      // Only employers with more than two payments are asked about the candidate database.
      .get(`${nps}/get-nps-event`, (c) => {
        const { paymentCount, hasRatedDatabase } = c.get('employer');
        // With 2 payments the answer is empty; from the third on it names `db_visit`, until the
        // employer has rated or skipped.
        return c.json(paymentCount > 2 && !hasRatedDatabase ? { event_name: 'db_visit' } : {});
      })
      .get(`${nps}/get-dbnps`, (c) =>
        respondWithUrls(c, JSON.stringify({ should_ask_dbnps: true, dbnps_question_config: databaseSurvey })),
      )
      .post(`${nps}/save-dbnps-response`, async (c) => {
        await store(c.req.json());
        c.get('employer').hasRatedDatabase = true;
        return respondWithUrls(c, JSON.stringify(closure));
      })
      .get(`${nps}/skip-dbnps`, (c) => {
        // Skipping sets the same flag as answering, so `get-nps-event` stops offering this survey
        // in both cases.
        c.get('employer').hasRatedDatabase = true;
        return c.json({});
      })

      .get(`${legacy}/nps-feedback`, (c) => {
        const { paymentCount, hasRatedPayment } = c.get('employer');
        // The threshold is exclusive: 10 payments give `nps: false`, 11 give the rating questions.
        return c.json(paymentCount > 10 && !hasRatedPayment ? paymentRating : { nps: false });
      })
      .get(`${legacy}/specific-job-nps-feedback/:job/:location`, (c) => c.json({ nps: false }))
      .post(`${legacy}/nps-feedback/:action`, async (c) => {
        await store(c.req.json());
        // The flag is set whatever the `:action` in the path is, so any such request ends the
        // payment question.
        c.get('employer').hasRatedPayment = true;
        return c.json({});
      })
      .put(`${legacy}/deactivate-nps-feedback/stop`, (c) => c.json({}))
      .post(`${legacy}/jobposts/bulk-update-ats-data`, (c) => c.json({ success: 1 }))

      .post('/api/employer/account/support/raise-ticket', async (c) => {
        await store(c.req.json());
        // The ticket number is the length of the shared feedback list, so survey answers stored in
        // between leave gaps between ticket numbers.
        return c.json({ ticket_raised: true, ticket_id: marketplace.state.feedback.length });
      })
      .post('/api/employer/corporate/callback-requested', async (c) => {
        await store(c.req.json());
        return c.json({});
      })
      .get('/api/employer/fulfillment-manager-number', requireSignIn(marketplace), (c) => c.json({ number: '' }))
      .get('/api/fulfilment-service/api/fresh-works-configuration', requireSignIn(marketplace), (c) => {
        const employer = c.get('employer');
        return c.json({
          app_id: 'local-chat',
          app_key: 'local-chat',
          domain: 'chat.example.test',
          first_name: employer.contactPerson.split(' ')[0],
          email: employer.email,
          phone_no: employer.phone,
          user_id: employer.userId,
          // Support chat is not available after a corporate plan has expired.
          isLive: employer.kind !== 'corporate_expired',
          manager_phone_number: employer.managerPhone ?? '',
        });
      })
  );
}
