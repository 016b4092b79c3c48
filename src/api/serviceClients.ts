import axios, { type AxiosInstance, type AxiosRequestConfig, type AxiosResponse, isAxiosError } from 'axios';
import { AppConstants } from '@/core/AppConstants';
import { UnreadableAnswer } from '@/core/describe';
import { getToken } from '@/core/session/sessionFacts';
import { device } from '@/platform/device';
import { isConnected } from '@/platform/network';
import { beginWork } from '@/platform/rest';
import { userAgentHeader } from '@/platform/userAgentHeader';
import { Config, type ServiceName, Settings } from '@/settings';

const TIMEOUT = 3000;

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

/** Headers that an endpoint adds by their word; the values are read when the request is made. */
const headers = {
  bearer: () => ({ Authorization: `Bearer ${getToken() ?? ''}` }),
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
export class NotSent extends Error {
  constructor() {
    super('Network Error');
  }
}

/** Networks of hotels and trains answer with a page of their own, also with the status of a success. */
const isWebPage = ({ headers, data }: AxiosResponse): boolean =>
  typeof data === 'string' &&
  data !== '' &&
  (/^\s*</.test(data) || String(headers['content-type']).includes('text/html'));

function refuseWebPage(answer: AxiosResponse): void {
  if (isWebPage(answer)) throw new UnreadableAnswer('The answer is unreadable');
}

const clients = new Map<ServiceName, AxiosInstance>();

function clientOf(service: ServiceName): AxiosInstance {
  const known = clients.get(service);
  if (known) return known;
  const client = axios.create({ timeout: TIMEOUT, headers: headersOf[service] ?? commonHeaders });
  clients.set(service, client);
  return client;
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
 * three seconds at the latest unless a longer time is given; nothing is retried.
 */
export async function request(
  service: ServiceName,
  method: 'GET' | 'POST' | 'PUT',
  path: string,
  body: unknown,
  added: RequestHeader[],
  options?: Pick<AxiosRequestConfig, 'timeout' | 'transformRequest'>,
): Promise<RawAnswer> {
  const sent = clientOf(service).request<unknown>({
    ...options,
    method,
    url: addressOf(service, path),
    data: body,
    headers: Object.assign({}, ...added.map((header) => (typeof header === 'string' ? headers[header]() : header))),
  });
  const hadNetwork = isConnected().catch(() => true);
  const endWork = beginWork();
  try {
    const answer = await sent;
    refuseWebPage(answer);
    return { status: answer.status, body: answer.data };
  } catch (failure) {
    if (!isAxiosError(failure)) throw failure;
    if (!failure.response && !(await hadNetwork)) throw new NotSent();
    // An error status of the service itself stays what it is, in whatever form its server tells it.
    if (failure.response && failure.response.status < 500) refuseWebPage(failure.response);
    throw failure;
  } finally {
    endWork();
  }
}

/** Asks an address outside the marketplace's services: no default headers, no time-out. */
export async function getPlainly(url: string, added: Record<string, string>): Promise<RawAnswer> {
  const answer = await axios.get<unknown>(url, { headers: added });
  refuseWebPage(answer);
  return { status: answer.status, body: answer.data };
}
