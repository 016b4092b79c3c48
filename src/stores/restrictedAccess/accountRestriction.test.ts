/*
 * Signs in a restricted employer and follows the restriction through its two holders, the model of
 * the sheet and the root store. Once the marketplace lifts it, a single refetch has to clear both.
 */
import { signedOutRecord } from '@/core/session/LoginData';
import { LoginModel } from '@/core/session/LoginModel';
import { _rootStore } from '@/core/stores/rootStore';
import { checkAccountStatus } from '@/stores/signIn/checkAccountStatus';
import { useMarketplace } from '@marketplace/testing';
import { accountRestriction } from './accountRestriction';

const marketplace = useMarketplace();

it('lets an employer buy again once the account is no longer restricted', async () => {
  LoginModel.data = { ...signedOutRecord(), userId: 4216, token: { access_token: 'tok-4216' } };
  await checkAccountStatus();
  await accountRestriction.refetchStatus();
  const restriction = { title: 'Account on hold' };
  expect(accountRestriction.modalContent).toMatchObject(restriction);
  expect(_rootStore.restrictUserModalContent).toMatchObject(restriction);

  // The check of the sign-in isn't run again after this, so only refetchStatus can clear the root
  // store.
  for (const employer of marketplace.state.employers) employer.isRestricted = false;
  await accountRestriction.refetchStatus();
  expect([accountRestriction.modalContent, _rootStore.restrictUserModalContent]).toEqual([null, null]);
});
