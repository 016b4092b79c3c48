import { PayloadCodec } from './PayloadCodec';
import { printLog } from './utility/printLog';

/**
 * Says what a value from outside has to look like, and reads it: the result has the described type, or is `undefined`
 * if the value doesn't fit. The TypeScript type follows from the description:
 *
 *     const jobPost = record({ id: number }, { job_title: text }); // required fields, optional fields
 *     type JobPost = Described<typeof jobPost>;
 */
export type Description<T> = (value: unknown) => T | undefined;

export type Described<D> = D extends Description<infer T> ? T : never;

export const text: Description<string> = (value) =>
  typeof value === 'string' ? value : typeof value === 'number' ? String(value) : undefined;

export const number: Description<number> = (value) => {
  const read = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof read === 'number' && Number.isFinite(read) ? read : undefined;
};

/** A boolean. Some services send 1 or 0. */
export const flag: Description<boolean> = (value) =>
  value === true || value === 1 ? true : value === false || value === 0 ? false : undefined;

/** An id: some services send numbers, others texts. */
export const id: Description<string | number> = (value) =>
  typeof value === 'number' || (typeof value === 'string' && value !== '') ? value : undefined;

/** A value that isn't checked here, but where it is used. */
export const anything: Description<unknown> = (value) => value ?? '';

/** For answers without content: any body counts as a success, as long as it has no `error`. */
export const statusOnly: Description<true> = () => true;

/** Path of the required field that was missing in the last unreadable record, e.g. "place.city". */
let missing = '';

/**
 * Leaves out entries that don't fit the description. They are logged during development: otherwise a wrong description
 * would look like an empty list.
 */
export const listOf =
  <T>(entry: Description<T>): Description<T[]> =>
  (value) => {
    if (!Array.isArray(value)) return undefined;
    const read: T[] = [];
    const lacks: string[] = [];
    for (const one of value) {
      missing = '';
      const known = entry(one);
      if (known === undefined) lacks.push(missing || 'itself');
      else read.push(known);
    }
    if (lacks.length) printLog(`${lacks.length} of ${value.length} entries can't be read, for:`, ...new Set(lacks));
    return read;
  };

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** A date for `readDate`: a text or epoch milliseconds. Some services wrap it in a record `{ $date }`. */
export const date: Description<string | number> = (value) => id(isRecord(value) ? value.$date : value);

/** A record with any keys, whose values all fit one description. */
export const mapOf =
  <T>(entry: Description<T>): Description<Record<string, T>> =>
  (value) => {
    if (!isRecord(value)) return undefined;
    const entries = Object.entries(value).map(([name, field]) => [name, entry(field)] as const);
    return Object.fromEntries(entries.filter(([, read]) => read !== undefined)) as Record<string, T>;
  };

/** The `error` of an answer. Services can refuse a request with it although the HTTP status is 200. */
export const refusalIn = (body: unknown): unknown => (isRecord(body) ? (body.error ?? null) : null);

export class Refusal extends Error {
  constructor(readonly error: unknown) {
    super(typeof error === 'string' ? error : 'The service has refused');
  }
}

export class UnreadableAnswer extends Error {}

type Fields = Record<string, Description<unknown>>;
/** Makes editors and compiler errors show one record type in place of an intersection. */
type Plain<T> = { [Name in keyof T]: T[Name] } & {};
type RecordOf<N extends Fields, M extends Fields> = Plain<
  { [Name in keyof N]: Described<N[Name]> } & { [Name in keyof M]?: Described<M[Name]> }
>;

/**
 * A record with required and optional fields. An optional field that doesn't fit its description counts as absent.
 * Fields without a description stay in the record, since some records are passed on as a whole; only nulls are removed.
 */
export const record =
  <N extends Fields, M extends Fields = Record<never, never>>(needed: N, optional?: M): Description<RecordOf<N, M>> =>
  (value) => {
    if (!isRecord(value)) return undefined;
    const read: Record<string, unknown> = {};
    for (const name in value) if (value[name] !== null) read[name] = value[name];
    for (const name in optional)
      if (name in read && (read[name] = optional[name]!(read[name])) === undefined) delete read[name];
    for (const name in needed) {
      missing = '';
      if ((read[name] = needed[name]!(value[name])) !== undefined) continue;
      missing = missing ? `${name}.${missing}` : name;
      return undefined;
    }
    return read as RecordOf<N, M>;
  };

/** For a record that is sent back to the service later: `read` is as described, `sent` exactly as it came. */
export const withSent =
  <T>(content: Description<T>): Description<{ read: T; sent: Record<string, unknown> }> =>
  (value) => {
    const read = content(value);
    return read !== undefined && isRecord(value) ? { read, sent: value } : undefined;
  };

/** Reads an answer. Throws a `Refusal` if it has an `error`, and an `UnreadableAnswer` if it doesn't fit. */
export function readAs<T>(description: Description<T>, value: unknown): T {
  const error = refusalIn(value);
  if (error !== null) throw new Refusal(error);
  const read = description(value);
  if (read === undefined) throw new UnreadableAnswer(value ? 'The answer is unreadable' : 'The answer is empty');
  return read;
}

function decoded(value: unknown): unknown {
  try {
    return typeof value === 'string' ? PayloadCodec.getDecryptedData(value) : undefined;
  } catch {
    return undefined;
  }
}

/** A value that `PayloadCodec` has encoded. The `error` of a refusal can be encoded, too. */
export const encoded =
  <T>(content: Description<T>): Description<T> =>
  (value) =>
    readAs(content, decoded(value));

/** A value that comes as JSON text. */
export const json =
  <T>(content: Description<T>): Description<T> =>
  (value) => {
    try {
      return content(JSON.parse(String(value)));
    } catch {
      return undefined;
    }
  };

/** For answers that may be empty. An empty one yields null. */
export const orNone =
  <T>(content: Description<T>): Description<T | null> =>
  (value) =>
    value === '' || value === null || value === undefined ? null : content(value);
