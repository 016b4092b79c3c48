import type { Context, MiddlewareHandler } from 'hono';
import { PayloadCodec } from '@/core/PayloadCodec';
import type { Marketplace } from './marketplace';
import type { Employer } from './records/employers';

/** Answers with a codec text as the whole body. */
export const coded = (c: Context, value: unknown) => c.text(PayloadCodec.getEncryptedData(value));

/** Answers with a codec text as the field `data`. */
export const codedData = (c: Context, value: unknown) => c.json({ data: PayloadCodec.getEncryptedData(value) });

/** Reads a body whose only field is a codec text. */
export async function readData<T>(c: Context): Promise<Partial<T>> {
  const { data } = await c.req.json<{ data: string }>();
  return PayloadCodec.getDecryptedData<Partial<T>>(data);
}

/** Reads a codec text from the query; Base64's "+" arrives as a blank when it was sent as it is. */
export const queryData = <T>(c: Context, name: string): Partial<T> =>
  PayloadCodec.getDecryptedData<Partial<T>>((c.req.query(name) ?? '').replaceAll(' ', '+'));

/** The records name our pictures by their path; the app expects addresses. */
export const withAddresses = (c: Context, json: string) =>
  c.body(json.replaceAll('"/employer/', `"${new URL(c.req.url).origin}/employer/`), 200, {
    'Content-Type': 'application/json',
  });

export const noJobPost = (c: Context) => c.json({ error: 'There is no such job post' }, 404);

export interface SignedIn {
  Variables: { employer: Employer };
}

/** Lets in who carries the token of an account. */
export const signedIn =
  (marketplace: Marketplace): MiddlewareHandler<SignedIn> =>
  async (c, next) => {
    const token = c.req.header('Authorization')?.replace(/^Bearer +/, '');
    const employer = marketplace.state.employers.find((known) => known.token === token);
    if (!employer) return c.json({ error: 'Please sign in again' }, 401);
    c.set('employer', employer);
    return next();
  };

/** Lets in who knows the key of the keyed services. */
export const keyed: MiddlewareHandler = async (c, next) => {
  if (c.req.header('x-api-key') === (process.env.EXPO_PUBLIC_KEYED_SERVICES_API_KEY ?? '')) return next();
  return c.json({ error: 'The key is missing or wrong' }, 403);
};
