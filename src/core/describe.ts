import { PayloadCodec } from './PayloadCodec';
import { printLog } from './utility/printLog';

/**
 * What an answer must be like. A description yields the value as it was meant, or `undefined` when nothing
 * can be done with it. From it comes the type of the answer, too:
 *
 *     const jobPost = record({ id: number }, { job_title: text }); // first: what an entry can't do without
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

/** Some services write it as 1 or 0. */
export const flag: Description<boolean> = (value) =>
  value === true || value === 1 ? true : value === false || value === 0 ? false : undefined;

/** Ids are numbers in one service and texts in another. */
export const id: Description<string | number> = (value) =>
  typeof value === 'number' || (typeof value === 'string' && value !== '') ? value : undefined;

/** Its reader looks at it himself. */
export const anything: Description<unknown> = (value) => value ?? '';

/** The status tells all: whatever else the service says without an `error`, also nothing, is a success. */
export const statusOnly: Description<true> = () => true;

/** The field for whose sake the last record couldn't be read. */
let missing = '';

/** Entries that can't be used are left out. Developers are told: a wrong description looks like an empty list. */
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

/** What `readDate` reads: a text or epoch milliseconds, taken out of the record that some services wrap it in. */
export const date: Description<string | number> = (value) => id(isRecord(value) ? value.$date : value);

/** A record whose names are data themselves. */
export const mapOf =
  <T>(entry: Description<T>): Description<Record<string, T>> =>
  (value) => {
    if (!isRecord(value)) return undefined;
    const entries = Object.entries(value).map(([name, field]) => [name, entry(field)] as const);
    return Object.fromEntries(entries.filter(([, read]) => read !== undefined)) as Record<string, T>;
  };

/** A service tells its refusal in `error`, also with the status of a success. */
export const refusalIn = (body: unknown): unknown => (isRecord(body) ? (body.error ?? null) : null);

export class Refusal extends Error {
  constructor(readonly error: unknown) {
    super(typeof error === 'string' ? error : 'The service has refused');
  }
}

export class UnreadableAnswer extends Error {}

type Fields = Record<string, Description<unknown>>;
/** For editors and error messages: all fields in one record. */
type Plain<T> = { [Name in keyof T]: T[Name] } & {};
type RecordOf<N extends Fields, M extends Fields> = Plain<
  { [Name in keyof N]: Described<N[Name]> } & { [Name in keyof M]?: Described<M[Name]> }
>;

/**
 * A record with what it can't do without, and with what it may have: a field of the second kind that is null or
 * of another kind counts as absent. Fields that aren't described stay in the record, since some records are
 * handed on whole; only nulls are left out.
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

/** For a record that goes back to a service: what is read of it, and the whole as it was sent. */
export const withSent =
  <T>(content: Description<T>): Description<{ read: T; sent: Record<string, unknown> }> =>
  (value) => {
    const read = content(value);
    return read !== undefined && isRecord(value) ? { read, sent: value } : undefined;
  };

/** What an answer holds. It fails when the service has refused, or when nothing can be done with the answer. */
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

/** A text of the payload codec. A refusal may be in it. */
export const encoded =
  <T>(content: Description<T>): Description<T> =>
  (value) =>
    readAs(content, decoded(value));

/** The JSON text of a value. */
export const json =
  <T>(content: Description<T>): Description<T> =>
  (value) => {
    try {
      return content(JSON.parse(String(value)));
    } catch {
      return undefined;
    }
  };

/** An empty answer means that there is none. */
export const orNone =
  <T>(content: Description<T>): Description<T | null> =>
  (value) =>
    value === '' || value === null || value === undefined ? null : content(value);
