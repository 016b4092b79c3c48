/*
 * Exercises a typed UPI id from its format and bank handle through the service's answer to a new
 * id typed over it. Each case creates its own entry, so no answer carries over to another.
 */
import { useMarketplace } from '@marketplace/testing';
import { waitFor } from '../../../jest/waitFor';
import { UpiIdEntry } from './UpiIdEntry';

const marketplace = useMarketplace();

/**
 * 'slow' is in both lists, so it alone is warned about. 'asha@okdown' contains 'down' and is
 * blocked, while 'asha@dow' has merely a part of it and passes.
 */
const handles = { disabled_upi_handles: ['down', 'slow'], warn_disabled_upi_handles: ['slow', 'other'] };
const entry = (id: string) => new UpiIdEntry(id, handles);

it.each([
  ['asha@upi', true],
  ['asha@up', false],
  ['asha rao@upi', false],
  ['asha@upi@upi', false],
  ['asha@okdown', false],
  ['asha@dow', true],
])('can pay with %s: %p', (id, isUsable) => {
  expect(entry(id)).toMatchObject({ isUsable, warnedHandles: ['slow'] });
});

it.each([
  [{ body: { status: 'VALID' } }, 'asha@upi'],
  [{ status: 500 }, 'asha@upi'],
  [{ body: { status: 'INVALID' } }, undefined],
])('verifies an id by the answer %p', async (answer, id) => {
  marketplace.fail('/pg/api/verify-vpa', answer);
  const typed = entry('asha@upi');
  expect(await typed.verify()).toBe(id);
  expect(typed.isUsable).toBe(Boolean(id));
  typed.type(' asha@upi2 ');
  expect(typed).toMatchObject({ id: 'asha@upi2', isUsable: true });
});

it('yields no id for a payment once its sheet has been closed', async () => {
  const typed = entry('asha@upi');
  const verified = typed.verify();
  await waitFor(() => expect(typed.isVerifying).toBe(true));
  typed.close();
  expect(await verified).toBeUndefined();
});
