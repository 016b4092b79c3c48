import { useMarketplace } from '@marketplace/testing';
import { ApiCallWrappers } from './ApiCallWrappers';
import { callAPIs } from './callAPIs';
import { getAccountStatus, getProfileInfo } from './endpoints/account';

const marketplace = useMarketplace();
const STATUS_PATH = '/api/employer/account/status/';

const success = (data: unknown) => ({ status: 'success', data, error: null });
const error = (told: unknown, rest = {}) => ({ status: 'error', data: null, error: told, ...rest });
const text = expect.any(String);

it.each([
  ['200 with a null error', { body: { error: null, a: 1 } }, success({ error: null, a: 1 }), 'the same'],
  ['200 with an encoded text', { body: 'eyJhIjoxfQ==' }, success('eyJhIjoxfQ=='), 'the same'],
  ['200 with an error', { body: { error: 'No' } }, error('No'), 'the same'],
  ['200 with null', { body: 'null' }, error(text), 'the same'],
  ['201', { status: 201, body: { id: 1 } }, error(null), success({ id: 1 })],
  ['202 with an error', { status: 202, body: { error: 'Wait' } }, error('Wait'), 'the same'],
  [
    '429 with a body',
    { status: 429, body: { error: { wait_time: 60 } } },
    error(text, { statusCode: 429, data: { error: { wait_time: 60 } } }),
    error(text),
  ],
  ['500 without a body', { status: 500 }, error(text, { statusCode: 500 }), error(text)],
  ['a lost connection', { drop: true }, error(expect.stringContaining('Network Error')), 'the same'],
  ['no answer in time', { delay: 3500 }, error(expect.stringContaining('3000')), 'the same'],
])('tells the outcome of %s', async (_, answer, result, ofWrapper) => {
  marketplace.fail(STATUS_PATH, answer);
  const results = await Promise.all([callAPIs(getAccountStatus()), ApiCallWrappers.callGetApi(getAccountStatus())]);
  expect(results).toEqual([result, ofWrapper === 'the same' ? result : ofWrapper]);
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
  expect(results).toEqual([success({ modal_content: {} }), error('No')]);
});
