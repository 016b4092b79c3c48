export const STATUS = { SUCCESS: 'success', ERROR: 'error' } as const;

/**
 * Why a call has failed. "busy": the service is overloaded or broken for now. "signedOut": the employer has signed out
 * before the answer came. "declined": the employer was asked whether to send the request, and has said no.
 */
export type FailureKind = 'offline' | 'late' | 'busy' | 'refused' | 'unreadable' | 'signedOut' | 'declined';

/**
 * What a request has led to at the service. "refused": nothing was done. "unknown": there is no usable answer, and the
 * service may have done the work. The app then looks there before it reports a failure or sends the request again.
 */
export type Outcome = 'done' | 'refused' | 'unknown';

export interface Success<T> {
  status: typeof STATUS.SUCCESS;
  outcome: 'done';
  data: T;
  error: null;
  kind?: undefined;
  statusCode?: undefined;
}

export interface Failure {
  status: typeof STATUS.ERROR;
  outcome: Exclude<Outcome, 'done'>;
  /** Chooses the message that explains the failure. Whether the service has done anything is in `outcome`. */
  kind: FailureKind;
  /** The body of an answer with an error status, otherwise null. */
  data: unknown;
  /** The `error` in the service's answer, or the message of the exception. */
  error: unknown;
  /** The HTTP status, if the service has answered with an error status. */
  statusCode?: number;
}

/** The `error` of a call whose employer has signed out before the answer came. */
export const SIGNED_OUT = 'The employer has signed out';

/** Whether no message is shown for a failure: the employer has signed out, or has caused it by answering "no". */
export const isSilent = ({ kind }: Failure): boolean => kind === 'signedOut' || kind === 'declined';

/** The result of every service call. Failures are returned, never thrown. */
export type ApiResult<T = unknown> = Success<T> | Failure;

export const success = <T>(data: T): Success<T> => ({
  status: STATUS.SUCCESS,
  outcome: 'done',
  data,
  error: null,
});

export const failed = (
  error: unknown,
  kind: FailureKind = 'refused',
  outcome: Failure['outcome'] = kind === 'refused' ? 'refused' : 'unknown',
): Failure => ({
  status: STATUS.ERROR,
  outcome,
  kind,
  data: null,
  error,
});
