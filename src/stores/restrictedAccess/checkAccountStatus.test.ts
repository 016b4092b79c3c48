/*
 * Checks which answers about the account status may change the restriction in the root store.
 * Failures set up in the local marketplace supply late, refused and broken answers, and recover()
 * brings back its normal ones.
 */
import { LoginModel } from '@/core/session/LoginModel';
import { _rootStore } from '@/core/stores/rootStore';
import { useMarketplace } from '@marketplace/testing';
import { waitFor } from '../../../jest/waitFor';
import { checkAccountStatus } from './checkAccountStatus';

const marketplace = useMarketplace();
const STATUS_PATH = '/api/employer/account/status';
const held = expect.objectContaining({ title: 'Account on hold' });

it('takes the newest answer, even if an older one comes later', async () => {
  LoginModel.setDataWithoutFlagSmith({ userId: 4211, token: { access_token: 'tok-4211' } });
  marketplace.fail(STATUS_PATH, { body: { modal_content: { title: 'Account on hold' } }, delay: 200 });
  const older = checkAccountStatus();
  // The first request has to reach the marketplace while the delayed failure is set, before
  // recover() removes it for the second.
  await waitFor(() => expect(marketplace.requests).toHaveLength(1));
  marketplace.recover();
  await checkAccountStatus();
  // Its restriction arrives after the newer answer and has to be dropped, so the assertion waits
  // for it.
  await older;
  expect(_rootStore.restrictUserModalContent).toBeNull();
});

it('keeps a restriction, which may come with a refusal, until the service lifts it', async () => {
  LoginModel.setDataWithoutFlagSmith({ userId: 4216, token: { access_token: 'tok-4216' } });
  const check = async () => {
    await checkAccountStatus();
    return _rootStore.restrictUserModalContent;
  };
  marketplace.fail(STATUS_PATH, { status: 403, body: { modal_content: { title: 'Account on hold' } } });
  expect(await check()).toEqual(held);
  // An error without a reason says nothing about the account, so the restriction stays.
  marketplace.fail(STATUS_PATH, { status: 500 });
  expect(await check()).toEqual(held);
  marketplace.recover();
  expect(await check()).toEqual(held);
  for (const employer of marketplace.state.employers) employer.isRestricted = false;
  expect(await check()).toBeNull();
});
