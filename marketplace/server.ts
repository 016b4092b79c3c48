import type { AddressInfo } from 'node:net';
import { createAdaptorServer, type HttpBindings } from '@hono/node-server';
import { type Context, Hono } from 'hono';
import { cors } from 'hono/cors';
import { createFailures } from './local/failures';
import { localService } from './local/localService';
import type { Marketplace, ReceivedRequest } from './marketplace';
import { createPhone } from './local/phone';
import { createState } from './records/state';
import { accountService } from './services/account';
import { authService } from './services/auth';
import { draftService } from './services/drafts';
import { employerApi } from './services/employerApi';
import { eventCollector } from './services/events';
import { flagService } from './services/flags';
import { jobFormLookups } from './services/jobForm';
import { jobPostingService } from './services/jobPosting';
import { paymentsService } from './services/payments';
import { requirementService } from './services/requirements';
import { servicingService } from './services/servicing';
import { staticContent } from './services/staticContent';
import { suggestionService } from './services/suggestions';
import { website } from './services/website';

const DEFAULT_PORT = 4700;
const REMEMBERED_REQUESTS = 2000;
/** The longest time that browsers keep a preflight's answer. */
const PREFLIGHT_SECONDS = 7200;

async function received(c: Context): Promise<ReceivedRequest> {
  // Read as bytes: a text would damage an uploaded picture for the service that reads it next.
  const text = new TextDecoder().decode(await c.req.arrayBuffer());
  let body: unknown = text;
  try {
    body = JSON.parse(text);
  } catch {
    // Not every body is JSON.
  }
  const path = new URL(c.req.url).pathname;
  return { method: c.req.method, path, query: c.req.query(), headers: c.req.header(), body };
}

/** Every service that the app calls, as one application with records of its own. */
export function createMarketplace(): Marketplace {
  const app = new Hono<{ Bindings: HttpBindings }>({ strict: false });
  const marketplace: Marketplace = {
    app,
    state: createState(),
    requests: [],
    failures: createFailures(),
    phone: createPhone(),
    reset() {
      marketplace.state = createState();
      marketplace.requests.length = 0;
      marketplace.failures.recover();
    },
  };

  app.use(cors({ origin: '*', maxAge: PREFLIGHT_SECONDS }));
  app.route('/', localService(marketplace));
  app.use(async (c, next) => {
    marketplace.requests.push(await received(c));
    if (marketplace.requests.length > REMEMBERED_REQUESTS) marketplace.requests.shift();
    await next();
  });
  app.use(marketplace.failures.middleware);

  app.route('/', authService(marketplace));
  app.route('/', eventCollector(marketplace));
  app.route('/', website());
  app.route('/employer', staticContent());
  app.route('/api/employer/account', accountService(marketplace));
  app.route('/api/employer/payments', paymentsService(marketplace));
  app.route('/', jobFormLookups(marketplace));
  app.route('/api/employer/jobposting/draft', draftService(marketplace));
  app.route('/api/employer/jobposting', jobPostingService(marketplace));
  app.route('/api/emp-ms', employerApi(marketplace));
  app.route('/api/servicing/emp', servicingService(marketplace));
  app.route('/api/iqt', requirementService(marketplace));
  app.route('/api/suggest', suggestionService());
  app.route('/api/flags/external', flagService(marketplace));

  app.notFound((c) => c.json({ error: `Nothing answers at ${c.req.path}` }, 404));
  app.onError((error, c) => {
    if (error instanceof SyntaxError) return c.json({ error: 'The request is not readable' }, 400);
    console.error(error);
    return c.json({ error: 'Something went wrong' }, 500);
  });
  return marketplace;
}

/** Listens on this machine only. `close` also ends the connections that are still open. */
export async function startMarketplace({ port = DEFAULT_PORT, marketplace = createMarketplace() } = {}) {
  const server = createAdaptorServer({ fetch: marketplace.app.fetch });
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, '127.0.0.1', resolve);
  });
  return {
    marketplace,
    address: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    close: () =>
      new Promise<void>((resolve) => {
        server.close(() => resolve());
        if ('closeAllConnections' in server) server.closeAllConnections();
      }),
  };
}
