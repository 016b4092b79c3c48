import type { Context, MiddlewareHandler } from 'hono';
import { PayloadCodec } from '@/core/PayloadCodec';
import type { Marketplace } from './marketplace';
import type { Employer } from './records/employers';

/** Responds with the value, encoded by `PayloadCodec`, as the whole body. */
export const respondEncoded = (c: Context, value: unknown) => c.text(PayloadCodec.getEncryptedData(value));

/** Responds with JSON whose field `data` is the value, encoded by `PayloadCodec`. */
export const respondEncodedData = (c: Context, value: unknown) =>
  c.json({ data: PayloadCodec.getEncryptedData(value) });

/** Reads a JSON body whose field `data` is a value encoded by `PayloadCodec`. */
export async function readData<T>(c: Context): Promise<Partial<T>> {
  const { data } = await c.req.json<{ data: string }>();
  return PayloadCodec.getDecryptedData<Partial<T>>(data);
}

/** Reads a query parameter encoded by `PayloadCodec`. An unescaped "+" of its Base64 arrives as a space. */
export const queryData = <T>(c: Context, name: string): Partial<T> =>
  PayloadCodec.getDecryptedData<Partial<T>>((c.req.query(name) ?? '').replaceAll(' ', '+'));

/** Responds with JSON in which the paths of the marketplace's own pictures become full URLs, as the app expects. */
export const respondWithUrls = (c: Context, json: string) =>
  c.body(json.replaceAll('"/employer/', `"${new URL(c.req.url).origin}/employer/`), 200, {
    'Content-Type': 'application/json',
  });

export const noJobPost = (c: Context) => c.json({ error: 'There is no such job post' }, 404);

export interface SignedIn {
  Variables: { employer: Employer };
}

/** Rejects requests without an employer's access token. */
export const requireSignIn =
  (marketplace: Marketplace): MiddlewareHandler<SignedIn> =>
  async (c, next) => {
    const token = c.req.header('Authorization')?.replace(/^Bearer +/, '');
    const employer = marketplace.state.employers.find((known) => known.token === token);
    if (!employer) return c.json({ error: 'Please sign in again' }, 401);
    c.set('employer', employer);
    return next();
  };

/** Rejects requests without the API key that some services require. */
export const requireApiKey: MiddlewareHandler = async (c, next) => {
  if (c.req.header('x-api-key') === (process.env.EXPO_PUBLIC_KEYED_SERVICES_API_KEY ?? '')) return next();
  return c.json({ error: 'The key is missing or wrong' }, 403);
};
