export const STATUS = { SUCCESS: 'success', ERROR: 'error' } as const;

/**
 * Why a call has failed: no connection, no answer in time, a service that is busy or broken for the
 * moment, a refusal, an answer that can't be read, or an employer who has signed out meanwhile.
 */
export type FailureKind = 'offline' | 'late' | 'busy' | 'refused' | 'unreadable' | 'signedOut';

export interface Success<T> {
  status: typeof STATUS.SUCCESS;
  data: T;
  error: null;
  kind?: undefined;
  statusCode?: undefined;
}

export interface Failure {
  status: typeof STATUS.ERROR;
  kind: FailureKind;
  /** After an error status, the body of that answer. */
  data: unknown;
  /** The error that the service told, or the text of the failure. */
  error: unknown;
  /** Only after a request that was answered with an error status. */
  statusCode?: number;
}

/** The failure of a call whose employer has signed out meanwhile: there is nobody to tell. */
export const SIGNED_OUT = 'The employer has signed out';

/** What every service call yields. A failure is a value here, never an exception. */
export type ApiResult<T = unknown> = Success<T> | Failure;

export const success = <T>(data: T): Success<T> => ({ status: STATUS.SUCCESS, data, error: null });

export const failed = (error: unknown, kind: FailureKind = 'refused'): Failure => ({
  status: STATUS.ERROR,
  kind,
  data: null,
  error,
});
