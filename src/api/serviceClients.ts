import { AppConstants } from '@/core/AppConstants';
import { UnreadableAnswer } from '@/core/describe';
import { LoginModel } from '@/core/session/LoginModel';
import { getToken } from '@/core/session/sessionFacts';
import { device } from '@/platform/device';
import type { HttpAnswer, HttpRequest } from '@/platform/interfaces';
import { isConnected } from '@/platform/network';
import { NoAnswer } from '@/platform/NoAnswer';
import { beginWork } from '@/platform/rest';
import { sendHttp } from '@/platform/sendHttp';
import { userAgentHeader } from '@/platform/userAgentHeader';
import { Config, type ServiceName, Settings } from '@/settings';

/** Once an answer has come too late, the next ones get more time: on a bad line every "Retry" would fail again. */
const TIMEOUT = { atFirst: 3000, afterLate: 10_000 };
let timeLimit = TIMEOUT.atFirst;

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

/** The services that don't take the common headers. */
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

/** Headers that an endpoint adds by their word; the values are read when the request is made. */
const headers = {
  bearer,
  label: () => ({ 'Codepush-Label': AppConstants.CODEPUSH_LABEL }),
  build: () => ({ 'Build-Number': device.buildNumber }),
  appBuild: () => ({ 'App-Build': AppConstants.APP_BUILD }),
  source: () => ({ source: 'app' }),
  ledgerBearer: () => ({ Authorization: `Bearer ${getToken() || Settings.LEDGER_FALLBACK_TOKEN}` }),
};

/** A header by its word, or one whose value the caller holds. */
export type RequestHeader = keyof typeof headers | Record<string, string>;

export interface Answer<T = unknown> {
  status: number;
  data: T;
}

/** An answer that nobody has read yet: `read` says what it holds. */
export interface RawAnswer {
  status: number;
  body: unknown;
}

/** The phone had no network when the request was made: nothing has arrived anywhere. */
export class NotSent extends NoAnswer {
  constructor() {
    super('offline');
  }
}

/** The service has answered with the status of a failure. */
export class ErrorStatus extends Error {
  constructor(
    readonly answer: Answer,
    /** Of the request. */
    readonly authorization?: string,
  ) {
    super(`Request failed with status code ${answer.status}`);
  }
}

/** Whether a service has refused the token of the employer who is signed in now. */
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
 * Networks of hotels and trains answer with a page of their own, also with the status of a success, and gateways with
 * theirs. A server may tell in this form, too, that it is broken or that the session has ended.
 */
const isStrangePage = ({ status, text }: HttpAnswer) => status < 500 && status !== 401 && /^\s*</.test(text);

function successOf(answer: HttpAnswer, authorization?: string): RawAnswer {
  if (isStrangePage(answer)) throw new UnreadableAnswer('The answer is unreadable');
  const { status } = answer;
  const body = bodyOf(answer.text);
  if (status < 200 || status > 299) throw new ErrorStatus({ status, data: body }, authorization);
  return { status, body };
}

const isAbsolute = (path: string) => /^[a-z][a-z\d+.-]*:\/\//i.test(path);

/** The base address and the path with exactly one "/" between them. */
function addressOf(service: ServiceName, path: string): string {
  if (isAbsolute(path)) return path;
  const base = Config[service];
  return path ? `${base.replace(/\/+$/, '')}/${path.replace(/^\/+/, '')}` : base;
}

/**
 * Sends one request to a service. It completes with a 2xx answer and fails otherwise, after
 * three seconds at the latest unless a longer time is given or needed; nothing is retried.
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
    if (failure instanceof NoAnswer && failure.kind === 'late' && !priority) timeLimit = TIMEOUT.afterLate;
    throw failure instanceof NoAnswer && !(await hadNetwork) ? new NotSent() : failure;
  } finally {
    endWork();
  }
}

/** A browser has six connections to a host. Some that hang for ever would take them from all else. */
const LONGEST = 30_000;

/** Asks an address outside the marketplace's services, without default headers. */
export const getPlainly = async (address: string, headers: Record<string, string>): Promise<RawAnswer> =>
  successOf(await sendHttp({ method: 'GET', address, headers, timeout: LONGEST }));
