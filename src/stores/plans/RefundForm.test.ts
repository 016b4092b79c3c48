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

it.each([
  [name, 'asha 1 rao', 'ASHA '],
  [{ ...name, invalid_characters: '[^a-z]' }, 'Asha', ''],
  [{ key: 'name', type: 'text' }, 'asha 1 rao', 'asha 1 rao'],
  [{ ...name, invalid_characters: '[', max_length: 0 }, 'asha 1', 'asha 1'],
])('takes what is typed into %j', (field, typed, value) => {
  const form = new RefundForm([field]);
  form.type('name', typed);
  expect(form.fields?.[0]?.value).toBe(value);
});

it('sends nothing before every answer is right, then one request, and ends with the ticket', async () => {
  const form = new RefundForm([name, reason]);
  form.leave('reason');
  expect(form.fields?.map(({ showError }) => showError)).toEqual([false, true]);
  form.choose('reason', 'none');
  form.type('name', 'Al');
  expect(form.isComplete).toBe(true);
  await form.submit();
  expect(form.isComplete).toBe(false);
  expect(sent()).toEqual([]);

  form.type('name', 'Asha');
  await Promise.all([form.submit(), form.submit()]);
  expect(sent()).toEqual([{ name: 'ASHA', reason: 'none' }]);
  expect(form).toMatchObject({ fields: null, ticketId: 'RF4211' });
});

it('counts an empty answer as a request that was made', async () => {
  marketplace.fail('*/refund/initiate*', { status: 200, body: '' });
  const form = new RefundForm([]);
  await form.submit();
  expect(form.ticketId).toBe('');
});

it.each([
  ['it was refused', { status: 400 }, undefined, null, 'Could not raise support ticket', 2],
  ['the service is broken', { status: 500 }, undefined, null, expect.stringContaining('isn’t known'), 2],
  ['only its answer was lost', { lost: true }, undefined, '', '', 1],
  [
    'nobody knows whether it has arrived',
    { lost: true },
    { status: 500 },
    null,
    expect.stringContaining('isn’t known'),
    1,
  ],
])('keeps what was written until there is a ticket, and asks once: %s', async (_, failure, config, id, told, count) => {
  toast.text = '';
  await getStore(HomeStore).populateRefundConfig();
  const form = new RefundForm([reason]);
  form.choose('reason', 'none');
  marketplace.fail('*/refund/initiate*', failure);
  if (config) marketplace.fail('*/refund/config*', config);
  await form.submit();
  expect([form.ticketId, toast.text, form.fields?.[0]?.value]).toEqual([id, told, id === null ? 'none' : undefined]);
  marketplace.recover();
  await form.submit();
  expect(form.ticketId).not.toBeNull();
  expect(sent()).toHaveLength(count);
});

it('says that the money goes where it was asked for first, if that has been corrected since', async () => {
  await getStore(HomeStore).populateRefundConfig();
  const form = new RefundForm([{ key: 'account', type: 'text' }]);
  form.type('account', '12');
  marketplace.fail('*/refund/initiate*', { lost: true });
  marketplace.fail('*/refund/config*', { status: 500 });
  await form.submit();
  marketplace.recover();
  form.type('account', '123');
  await form.submit();
  expect([form.ticketId, toast.text, sent()]).toEqual(['', AppStrings.first_version_stands, [{ account: '12' }]]);
});

it('takes no older request for this one', async () => {
  const { state } = marketplace;
  const employer = state.employers.find(({ userId }) => userId === 4211)!;
  employer.refundTicket = 'RF1';
  await getStore(HomeStore).populateRefundConfig();
  marketplace.fail('*/refund/initiate*', { status: 503 });
  const form = new RefundForm([]);
  await form.submit();
  expect(form.ticketId).toBeNull();
});
