import { callGetApi } from '@/api/callAPIs';
import { LoginModel } from '@/core/session/LoginModel';
import { useMarketplace } from '@marketplace/testing';
import { callAPIs } from './callAPIs';
import { getAccountStatus, getProfileInfo } from './endpoints/account';

const marketplace = useMarketplace();
const STATUS_PATH = '/api/employer/account/status/';

const success = (data: unknown) => ({ status: 'success', data, error: null });
const error = (kind: string, told: unknown, rest = {}) => ({ status: 'error', kind, data: null, error: told, ...rest });
const text = expect.any(String);

it.each([
  ['200 with a null error', { body: { error: null, a: 1 } }, success({ a: 1 })],
  ['200 with an error', { body: { error: 'No' } }, error('refused', 'No')],
  ['200 with null', { body: 'null' }, error('unreadable', text)],
  ['200 with a web page', { body: '<html>' }, error('unreadable', text)],
  ['201', { status: 201, body: { id: 1 } }, error('refused', null), success({ id: 1 })],
  ['202 with an error', { status: 202, body: { error: 'Wait' } }, error('refused', 'Wait')],
  ['404', { status: 404 }, error('refused', text, { statusCode: 404 })],
  [
    '429 with a body',
    { status: 429, body: { error: { wait_time: 60 } } },
    error('busy', text, { statusCode: 429, data: { error: { wait_time: 60 } } }),
  ],
  ['500 without a body', { status: 500 }, error('busy', text, { statusCode: 500 })],
  ['a lost connection', { drop: true }, error('offline', 'Network Error')],
  ['no answer in time', { delay: 3500 }, error('late', expect.stringContaining('3000'))],
])('tells the outcome of %s', async (_, answer, result: unknown, ofCreation: unknown = result) => {
  marketplace.fail(STATUS_PATH, answer);
  const results = await Promise.all([callAPIs(getAccountStatus()), callGetApi(getAccountStatus())]);
  expect(results).toEqual([result, ofCreation]);
});

it('yields no success to an employer who has signed out meanwhile', async () => {
  LoginModel.data = { userId: 7 };
  const result = callAPIs(getAccountStatus());
  LoginModel.data = { userId: 8 };
  expect(await result).toMatchObject({ status: 'error', kind: 'signedOut' });
  LoginModel.resetLogindata();
});

it('gives each call the answer to its own request', async () => {
  marketplace.fail(STATUS_PATH, { body: { modal_content: {} }, delay: 50 });
  marketplace.fail('/api/employer/account/profile/navbar/', { body: { error: 'No' } });
  const answered: string[] = [];
  const results = await Promise.all([
    callAPIs(getAccountStatus()).finally(() => answered.push('status')),
    callAPIs(getProfileInfo()).finally(() => answered.push('profile')),
  ]);
  expect(answered).toEqual(['profile', 'status']);
  expect(results).toEqual([success({ modal_content: {} }), error('refused', 'No')]);
});
