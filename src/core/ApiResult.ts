export const STATUS = { SUCCESS: 'success', ERROR: 'error' } as const;

/**
 * Why a call has failed: no connection, no answer in time, a service that is busy or broken for the
 * moment, a refusal, an answer that can't be read, an employer who has signed out meanwhile, or one who has decided not
 * to send it again.
 */
export type FailureKind = 'offline' | 'late' | 'busy' | 'refused' | 'unreadable' | 'signedOut' | 'declined';

/**
 * How something that was sent has ended. "refused": nothing has happened at the service. "unknown": it may have done
 * the work all the same, so one looks there before one speaks, and offers nothing again that costs money.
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
  /** For the words and the picture that explain the failure. What it means for the work is told by `outcome`. */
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

/** The employer has signed out, or has just decided it: there is nobody to tell, or nothing. */
export const isSilent = ({ kind }: Failure): boolean => kind === 'signedOut' || kind === 'declined';

/** What every service call yields. A failure is a value here, never an exception. */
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
