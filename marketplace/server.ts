/*
 * Assembles the marketplace from its services and runs it as a local HTTP server.
 * `createMarketplace` builds one Hono app around an object with the records, the received
 * requests, the simulated failures and the phone, and hands this object to the services that need
 * it. A request passes compression and CORS, then the local service, then the recorder and the
 * failures, before one of the other services answers. This order is the order of registration, so
 * moving a line can change which requests are recorded or can fail. `startMarketplace` puts the
 * app behind a Node server.
 */
import { createAdaptorServer, type HttpBindings } from '@hono/node-server';
import { type Context, Hono } from 'hono';
import { compress } from 'hono/compress';
import { cors } from 'hono/cors';
import type { Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { createFailures } from './local/failures';
import { localService } from './local/localService';
import { createPhone } from './local/phone';
import type { Marketplace, ReceivedRequest } from './marketplace';
import { createState } from './records/state';
import { accountService } from './services/account';
import { analyticsService } from './services/analytics';
import { trackingService } from './services/applicantTracking';
import { candidateService } from './services/candidates';
import { checkoutService } from './services/checkout';
import { companyProfileService } from './services/companyProfile';
import { confirmationService } from './services/confirmation';
import { documentService } from './services/documents';
import { draftService } from './services/drafts';
import { employerApi } from './services/employerApi';
import { eventCollector } from './services/events';
import { feedbackService } from './services/feedback';
import { fileService } from './services/files';
import { flagService } from './services/flags';
import { helpService } from './services/help';
import { jobFormLookups } from './services/jobForm';
import { jobPostingService } from './services/jobPosting';
import { ledgerService } from './services/ledger';
import { mapService } from './services/maps';
import { paymentsService } from './services/payments';
import { planService } from './services/plans';
import { requirementService } from './services/requirements';
import { servicingService } from './services/servicing';
import { signInService } from './services/signIn';
import { staffService } from './services/staff';
import { paymentIcons, staticContent } from './services/staticContent';
import { suggestionService } from './services/suggestions';
import { uploadService } from './services/uploads';
import { videoPlatform } from './services/videoPlatform';
import { walletService } from './services/wallet';
import { website } from './services/website';

const DEFAULT_PORT = 4700;
const MAX_RECORDED_REQUESTS = 2000;
/** Names of the errors that malformed JSON and malformed encoded values throw. */
const PARSE_ERRORS = ['SyntaxError', 'InvalidCharacterError', 'URIError'];
/** Time (s) for which browsers may cache the answer to a CORS preflight. Chromium caches it no longer than this. */
const PREFLIGHT_SECONDS = 7200;

/**
 * A JSON body is recorded as its parsed value, any other as text. So the body `12` becomes a
 * number, `<html>` stays a string and a request without a body gets an empty string.
 */
async function recordOf(c: Context): Promise<ReceivedRequest> {
  // Hono keeps a body in the form in which it is first read. Reading it as text would corrupt uploaded pictures.
  const text = new TextDecoder().decode(await c.req.arrayBuffer());
  let body: unknown = text;
  try {
    body = JSON.parse(text);
  } catch {
    // Not every body is JSON.
  }
  const path = new URL(c.req.url).pathname;
  // Header names are in lower case here, and of a repeated query parameter only the first value is
  // kept.
  return { method: c.req.method, path, query: c.req.query(), headers: c.req.header(), body };
}

/** Creates all services that the app calls. Each marketplace has its own records. */
export function createMarketplace(): Marketplace {
  // Without `strict: false`, Hono would treat an address with a trailing slash, such as
  // `employer-configuration/`, as a different route from the one without it.
  const app = new Hono<{ Bindings: HttpBindings }>({ strict: false });
  const marketplace: Marketplace = {
    app,
    state: createState(),
    requests: [],
    failures: createFailures(),
    phone: createPhone(),
    // `state` is replaced as a whole, so a service has to read `marketplace.state` anew for each
    // request; a reference kept from before the reset would show the old records. `requests` is
    // emptied in place, so references to that array stay valid.
    reset() {
      marketplace.state = createState();
      marketplace.requests.length = 0;
      marketplace.failures.recover();
    },
  };

  app.use(compress());
  app.use(cors({ origin: '*', maxAge: PREFLIGHT_SECONDS }));
  // Mounted ahead of the recorder and the failures, so a request answered here is neither recorded
  // nor made to fail, even while a failure for '*' is set.
  app.route('/', localService(marketplace));
  app.use(async (c, next) => {
    // Recording comes before `next`, so requests that a failure drops or that no service knows are
    // on record too.
    marketplace.requests.push(await recordOf(c));
    // One entry is added per request, so removing the oldest one is enough to keep the limit.
    if (marketplace.requests.length > MAX_RECORDED_REQUESTS) marketplace.requests.shift();
    await next();
  });
  app.use(marketplace.failures.middleware);

  app.route('/', signInService(marketplace));
  app.route('/', eventCollector(marketplace));
  app.route('/', jobFormLookups(marketplace));
  app.route('/', candidateService(marketplace));
  app.route('/', checkoutService(marketplace));
  app.route('/', walletService(marketplace));
  app.route('/', confirmationService(marketplace));
  app.route('/', feedbackService(marketplace));
  app.route('/', uploadService(marketplace));
  app.route('/', fileService(marketplace));
  app.route('/', documentService(marketplace));
  app.route('/', mapService());
  app.route('/', website());
  app.route('/', videoPlatform());
  app.route('/employer', staticContent());
  app.route('/quenvar/payments', paymentIcons());
  app.route('/api/employer/account', accountService(marketplace));
  // Mounted before the shorter prefix `/api/employer/payments`, so its routes are tried first
  // where both could match. The same holds for the drafts before the job posting and for the
  // analytics before the rest of `/api/emp-ms`.
  app.route('/api/employer/payments/profile', companyProfileService(marketplace));
  app.route('/api/employer/payments', planService(marketplace));
  app.route('/api/employer/payments', paymentsService(marketplace));
  app.route('/api/employer/jobposting/draft', draftService(marketplace));
  app.route('/api/employer/jobposting', jobPostingService(marketplace));
  app.route('/api/servicing/emp', servicingService(marketplace));
  app.route('/api/emp-ms/jobpost', analyticsService(marketplace));
  app.route('/api/emp-ms', employerApi(marketplace));
  app.route('/api/emp-ats', trackingService(marketplace));
  app.route('/api/emp-staff', staffService(marketplace));
  app.route('/api/emp-business', ledgerService(marketplace));
  app.route('/api/emp-learn', helpService(marketplace));
  app.route('/api/iqt', requirementService(marketplace));
  app.route('/api/suggest', suggestionService());
  app.route('/api/flags/external', flagService(marketplace));

  app.notFound((c) => c.json({ error: `There is no service at ${c.req.path}` }, 404));
  app.onError((error, c) => {
    // The check goes by the error's name. A request that can't be parsed gets a 400 and no log
    // entry, while other errors are logged and answered with a 500 that reveals no details.
    if (PARSE_ERRORS.includes(error.name)) return c.json({ error: 'The request could not be parsed' }, 400);
    console.error(error);
    return c.json({ error: 'Something went wrong' }, 500);
  });
  return marketplace;
}

/** Starts a server that only this machine can reach. `close` doesn't wait for open connections, but ends them. */
export async function startMarketplace({ port = DEFAULT_PORT, marketplace = createMarketplace() } = {}) {
  // The adaptor's declared type also covers HTTP/2 servers, so `closeAllConnections` needs the
  // cast.
  const server = createAdaptorServer({ fetch: marketplace.app.fetch }) as Server;
  await new Promise<void>((resolve, reject) => {
    // `listen` reports a port in use by an event, not by throwing. Without this listener, Node
    // would raise it as an uncaught exception and the promise would stay pending.
    server.once('error', reject);
    server.listen(port, '127.0.0.1', resolve);
  });
  // The address takes the port from the running server, not from the parameter. With port 0 the
  // system picks a free port, and the address names that one.
  return {
    marketplace,
    server,
    address: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    close: () =>
      new Promise<void>((resolve) => {
        // Stops new connections first and calls back when the last one has ended.
        // `closeAllConnections` then ends those that would keep it waiting.
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}
