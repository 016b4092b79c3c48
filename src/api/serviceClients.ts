import { AppConstants } from '@/core/AppConstants';
import { UnreadableAnswer } from '@/core/describe';
import { LoginModel } from '@/core/session/LoginModel';
import { getToken } from '@/core/session/sessionFacts';
import { device } from '@/platform/device';
import { beginWork } from '@/platform/idle';
import type { HttpAnswer, HttpRequest } from '@/platform/interfaces';
import { isConnected } from '@/platform/network';
import { NoAnswer } from '@/platform/NoAnswer';
import { sendHttp } from '@/platform/sendHttp';
import { userAgentHeader } from '@/platform/userAgentHeader';
import { Config, type ServiceName, Settings } from '@/settings';

/**
 * Default time limits (ms). Once a request has timed out, all later ones get more time. Otherwise every "Retry" on a
 * slow line would fail again.
 */
const TIMEOUT = { initial: 3000, afterTimeout: 10_000 };
let timeLimit = TIMEOUT.initial;

const json = { 'Content-Type': 'application/json' };

export const commonHeaders = {
  ...json,
  ...userAgentHeader('okhttp'),
  'Cache-Control': 'no-cache',
  'App-Version': device.appVersion,
  'Package-Name': device.packageId,
  'Build-Number': device.buildNumber,
};

export const keyedHeaders = {
  ...json,
  'x-api-key': Settings.KEYED_SERVICES_API_KEY,
  ...userAgentHeader('okhttp'),
};

/** The headers of services that don't get the common ones. */
const headersOf: Partial<Record<ServiceName, Record<string, string>>> = {
  S3_URL: json,
  PLACES_URL: {},
  API_ATS_URL: json,
  METABASE_LAMBDA_URL: keyedHeaders,
  API_STAFF_MANAGEMENT: keyedHeaders,
  API_KHATA: keyedHeaders,
  API_IQT: keyedHeaders,
};

const bearer = () => ({ Authorization: `Bearer ${getToken() ?? ''}` });

/** Headers that endpoints add by these names. Their values are read when the request is made. */
const headers = {
  bearer,
  label: () => ({ 'Codepush-Label': AppConstants.CODEPUSH_LABEL }),
  build: () => ({ 'Build-Number': device.buildNumber }),
  appBuild: () => ({ 'App-Build': AppConstants.APP_BUILD }),
  source: () => ({ source: 'app' }),
  ledgerBearer: () => ({ Authorization: `Bearer ${getToken() || Settings.LEDGER_FALLBACK_TOKEN}` }),
};

/** The name of one of the headers above, or headers with their values. */
export type RequestHeader = keyof typeof headers | Record<string, string>;

export interface Answer<T = unknown> {
  status: number;
  data: T;
}

/** An answer that hasn't been validated yet; `read` in `endpoint.ts` does that. */
export interface RawAnswer {
  status: number;
  body: unknown;
}

/** The phone had no network when the request was made, so the service can't have received it. */
export class NotSent extends NoAnswer {
  constructor() {
    super('offline');
  }
}

/** The service has answered with a status other than 2xx. */
export class ErrorStatus extends Error {
  constructor(
    readonly answer: Answer,
    /** The request's `Authorization` header. */
    readonly authorization?: string,
  ) {
    super(`Request failed with status code ${answer.status}`);
  }
}

/** Whether a service has refused the access token of the employer who is signed in now. */
export const isTokenRefused = (failure: unknown): boolean =>
  failure instanceof ErrorStatus &&
  failure.answer.status === 401 &&
  Boolean(LoginModel.data.userId && getToken()) &&
  failure.authorization === bearer().Authorization;

function bodyOf(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/**
 * Whether a web page came instead of the service's answer. Public Wi-Fi networks and gateways send their own pages,
 * some of them with status 200. Pages with 401 or 5xx count as the service's own, whose status tells what has happened.
 */
const isForeignPage = ({ status, text }: HttpAnswer) => status < 500 && status !== 401 && /^\s*</.test(text);

function successOf(answer: HttpAnswer, authorization?: string): RawAnswer {
  if (isForeignPage(answer)) throw new UnreadableAnswer('The answer is unreadable');
  const { status } = answer;
  const body = bodyOf(answer.text);
  if (status < 200 || status > 299) throw new ErrorStatus({ status, data: body }, authorization);
  return { status, body };
}

const isAbsolute = (path: string) => /^[a-z][a-z\d+.-]*:\/\//i.test(path);

/** Joins the service's base address and the path with exactly one "/". An absolute address stays as it is. */
function addressOf(service: ServiceName, path: string): string {
  if (isAbsolute(path)) return path;
  const base = Config[service];
  return path ? `${base.replace(/\/+$/, '')}/${path.replace(/^\/+/, '')}` : base;
}

/**
 * Sends a request to a service. Resolves with a 2xx answer and rejects after any other outcome. There are no retries.
 */
export async function request(
  service: ServiceName,
  method: HttpRequest['method'],
  path: string,
  body: HttpRequest['body'],
  added: RequestHeader[],
  { timeout = timeLimit, priority }: Pick<HttpRequest, 'timeout' | 'priority'> = {},
): Promise<RawAnswer> {
  const { 'Content-Type': type, ...others } = headersOf[service] ?? commonHeaders;
  const given: Record<string, string> = Object.assign(
    { Accept: 'application/json, text/plain, */*', ...others },
    type && body !== undefined && { 'Content-Type': type },
    ...added.map((header) => (typeof header === 'string' ? headers[header]() : header)),
  );
  const sent = sendHttp({ method, address: addressOf(service, path), headers: given, body, timeout, priority });
  const hadNetwork = isConnected().catch(() => true);
  const endWork = priority === 'low' ? () => {} : beginWork();
  try {
    return successOf(await sent, given.Authorization);
  } catch (failure) {
    if (failure instanceof NoAnswer && failure.kind === 'late' && !priority) timeLimit = TIMEOUT.afterTimeout;
    throw failure instanceof NoAnswer && !(await hadNetwork) ? new NotSent() : failure;
  } finally {
    endWork();
  }
}

/** Time limit (ms) of downloads. Without one, six hanging downloads would use up a browser's connections to a host. */
const DOWNLOAD_TIMEOUT = 30_000;

/** Requests an address outside the marketplace's services, without the headers that those get. */
export const getPlainly = async (address: string, headers: Record<string, string>): Promise<RawAnswer> =>
  successOf(await sendHttp({ method: 'GET', address, headers, timeout: DOWNLOAD_TIMEOUT }));
