/*
 * Tests the refund form from typing to the ticket, above all that a request whose outcome is
 * unclear never leads to a second ticket. The simulated service can refuse a request, fail, or
 * accept it and lose the response. Counting the requests it received tells whether a retry sent
 * the answers again or found the earlier result.
 */
import { toast } from '@/core/showToast';
import { getStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { HomeStore } from '@/stores/dashboard/HomeStore';
import { useMarketplace } from '@marketplace/testing';
import { signInAs } from '../../../jest/signInAs';
import { RefundForm } from './RefundForm';

const marketplace = useMarketplace();
beforeEach(() => {
  signInAs(4211);
});

const name = { key: 'name', type: 'text', validator: '^[A-Z ]{3,}$', invalid_characters: '[^A-Z ]', max_length: 5 };
const reason = { key: 'reason', type: 'dropdown', options: [{ label: 'No calls', value: 'none' }] };
const sent = () => marketplace.requests.filter(({ path }) => path.includes('/refund/initiate')).map(({ body }) => body);

// In the first case the text becomes 'ASHA 1 RAO', loses the 1 and is then cut to five characters,
// 'ASHA '. Capitals come before the filter, so a pattern that allows just small letters removes
// everything. An invalid pattern is ignored, and a max_length of 0 sets no limit.
it.each([
  [name, 'asha 1 rao', 'ASHA '],
  [{ ...name, invalid_characters: '[^a-z]' }, 'Asha', ''],
  [{ key: 'name', type: 'text' }, 'asha 1 rao', 'asha 1 rao'],
  [{ ...name, invalid_characters: '[', max_length: 0 }, 'asha 1', 'asha 1'],
])('removes forbidden characters typed into %j', (field, typed, value) => {
  const form = new RefundForm([field]);
  form.type('name', typed);
  expect(form.fields?.[0]?.value).toBe(value);
});

it('sends one request once all answers are valid, and ends with the ticket', async () => {
  const form = new RefundForm([name, reason]);
  // An unanswered field is wrong once it is left, while the untouched name shows no error yet.
  form.leave('reason');
  expect(form.fields?.map(({ showError }) => showError)).toEqual([false, true]);
  form.choose('reason', 'none');
  form.type('name', 'Al');
  // 'AL' is too short for the validator, but typing clears the error and isComplete looks just at
  // errors already shown. submit() validates each field first, so it finds the error and sends
  // nothing.
  expect(form.isComplete).toBe(true);
  await form.submit();
  expect(form.isComplete).toBe(false);
  expect(sent()).toEqual([]);

  form.type('name', 'Asha');
  // The first call sets isSending before it waits, so the second returns at once.
  await Promise.all([form.submit(), form.submit()]);
  expect(sent()).toEqual([{ name: 'ASHA', reason: 'none' }]);
  expect(form).toMatchObject({ fields: null, ticketId: 'RF4211' });
});

it('treats an empty response as success', async () => {
  marketplace.fail('*/refund/initiate*', { status: 200, body: '' });
  const form = new RefundForm([]);
  await form.submit();
  // Empty means success without a ticket id; null would mean that the request hasn't succeeded.
  expect(form.ticketId).toBe('');
});

// The last column counts requests after a second submit. It is 2 where the first created no
// ticket, and 1 where the service had accepted it and only the response was lost.
it.each([
  ['the request was refused', { status: 400 }, undefined, null, 'Could not raise support ticket', 2],
  ['the server failed', { status: 500 }, undefined, null, expect.stringContaining('isn’t known'), 2],
  ['the response was lost', { lost: true }, undefined, '', '', 1],
  [
    'the response was lost and the ticket status is unavailable',
    { lost: true },
    { status: 500 },
    null,
    expect.stringContaining('isn’t known'),
    1,
  ],
])(
  'keeps the answers until there is a ticket, and creates only one: %s',
  async (_, failure, config, id, told, count) => {
    toast.text = '';
    await getStore(HomeStore).populateRefundConfig();
    const form = new RefundForm([reason]);
    form.choose('reason', 'none');
    marketplace.fail('*/refund/initiate*', failure);
    if (config) marketplace.fail('*/refund/config*', config);
    await form.submit();
    // Success sets fields to null, hence the expected undefined; otherwise the answer 'none' must
    // still be there.
    expect([form.ticketId, toast.text, form.fields?.[0]?.value]).toEqual([id, told, id === null ? 'none' : undefined]);
    marketplace.recover();
    await form.submit();
    expect(form.ticketId).not.toBeNull();
    expect(sent()).toHaveLength(count);
  },
);

it('says that the first version counts if the answers were corrected after a lost response', async () => {
  await getStore(HomeStore).populateRefundConfig();
  const form = new RefundForm([{ key: 'account', type: 'text' }]);
  form.type('account', '12');
  // The service receives this request although the form gets no response, and the failing config
  // leaves the outcome unknown.
  marketplace.fail('*/refund/initiate*', { lost: true });
  marketplace.fail('*/refund/config*', { status: 500 });
  await form.submit();
  marketplace.recover();
  form.type('account', '123');
  await form.submit();
  // The corrected '123' is never sent. The service already holds '12', so the form ends as a
  // success and says which version counts.
  expect([form.ticketId, toast.text, sent()]).toEqual(['', AppStrings.first_version_stands, [{ account: '12' }]]);
});

it('does not mistake an older ticket for the new one', async () => {
  const { state } = marketplace;
  const employer = state.employers.find(({ userId }) => userId === 4211)!;
  employer.refundTicket = 'RF1';
  // The old ticket is known before the form is sent, so finding it again after the 503 says
  // nothing about this request.
  await getStore(HomeStore).populateRefundConfig();
  marketplace.fail('*/refund/initiate*', { status: 503 });
  const form = new RefundForm([]);
  await form.submit();
  expect(form.ticketId).toBeNull();
});
