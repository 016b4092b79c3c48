/*
 * Checks how the service calls turn an answer into a result and what they send, with the local
 * marketplace answering as the service. A table pairs a call with a prepared answer and the fields
 * that its result must have. The calls are kept as functions, so that nothing is sent before the
 * test has set the answer.
 */
import { useMarketplace } from '@marketplace/testing';
import { ApiCallWrappers } from './ApiCallWrappers';
import { PayloadCodec } from './PayloadCodec';

const marketplace = useMarketplace();
const encoded = PayloadCodec.getEncryptedData;
const record = { userId: 7, token: { access_token: 'seven' } };
const hashSignIn = { login_type: 'hash', hash: 'H1' };

const {
  callGetLocalitiesListAPI,
  callGetProfileInfo,
  callGetWalletExpiry,
  callSignInUserAPI,
  callTipsActionAPI,
  callViewCandidatesAPI,
} = ApiCallWrappers;

const signIn = () => callSignInUserAPI({ data: encoded({ username: '98' }) });
const signInByHash = () => callSignInUserAPI({ data: encoded(hashSignIn) }, true);
const comment = () =>
  callTipsActionAPI({ employer_id: 1, employer_name: 'A', action: 'commented', element_id: 1, comment_text: 'Hi' });
const candidates = () => callViewCandidatesAPI('matched', 1, 'offset=0');

// The accepted status depends on the call: a comment succeeds with 201 and fails with 200, the
// profile the other way round. An encoded text is JSON within JSON, so the sign-in parses it a
// second time to get the record.
it.each([
  ['a sign-in with an encoded record', signIn, { body: { data: encoded(record) } }, { data: record }],
  ['a sign-in with an encoded text', signIn, { body: { data: encoded(JSON.stringify(record)) } }, { data: record }],
  ['a sign-in with a plain record', signIn, { body: record }, { data: record }],
  [
    'a refused sign-in',
    signIn,
    { body: { data: encoded({ error: 'Invalid password' }) } },
    { error: 'Invalid password' },
  ],
  ['a sign-in by hash', signInByHash, { body: record }, { data: record }],
  ['a comment with 201', comment, { status: 201, body: { id: 1 } }, { data: { id: 1 } }],
  ['a comment with 200', comment, { body: { id: 1 } }, { status: 'error', data: null }],
  ['another call with 201', callGetProfileInfo, { status: 201, body: {} }, { status: 'error', data: null }],
  ['candidates', candidates, { body: encoded({ candidates_data: {} }) }, { data: { candidates_data: {} } }],
  ['candidates that are not encoded', candidates, { body: {} }, { status: 'error', error: expect.any(String) }],
  ['a wallet', callGetWalletExpiry, { body: encoded({ expiring_wallet: null }) }, { data: { expiring_wallet: null } }],
  ['a refused wallet', callGetWalletExpiry, { body: { error: 'No' } }, { status: 'error', error: 'No' }],
])('reads the answer to %s', async (_, call, answer, result) => {
  marketplace.fail('*', answer);
  expect(await call()).toMatchObject(result);
});

// The hash goes in encoded and must arrive plain; the city must arrive in lower case. The list has
// to match in length and order, so an extra request would fail the test too.
it('sends what differs from the caller’s words', async () => {
  await signInByHash();
  await callGetLocalitiesListAPI('Navi MUMBAI');
  expect(marketplace.requests).toMatchObject([{ body: hashSignIn }, { query: { city: 'navi mumbai' } }]);
});
