/*
 * Runs the chat store against a simulated marketplace through a failed reload, a change of
 * employer and an employer without a chat. Each test signs in before it uses the store, and the
 * account data is forgotten after each one, so the next does not start with the last employer's
 * chat.
 */
import { AppConstants } from '@/core/AppConstants';
import { waitCount } from '@/core/navigation/showWait';
import { forgetAccountData } from '@/core/session/accountData';
import { toast } from '@/core/showToast';
import { getStore } from '@/core/stores/useStore';
import { supportChat } from '@/platform/supportChat';
import { Settings } from '@/settings';
import { useMarketplace } from '@marketplace/testing';
import { signInAs } from '../../../jest/signInAs';
import { waitFor } from '../../../jest/waitFor';
import { SupportChatStore } from './SupportChatStore';

const marketplace = useMarketplace();
const chat = () => getStore(SupportChatStore);
afterEach(forgetAccountData);

it('opens the employer’s conversation, and hides it from the next employer on this phone', async () => {
  signInAs(4213);
  marketplace.state.employers.find(({ userId }) => userId === 4213)!.managerPhone = '08041234567';
  await chat().getFreshworksConfig();
  marketplace.fail('*/fresh-works-configuration*');
  // This load fails, but the first configuration must survive it, because the launch below opens
  // the chat from it.
  await chat().getFreshworksConfig();
  chat().launchSupportChat();
  expect(supportChat.isOpen()).toBe(true);
  await supportChat.send('Where is my refund?');
  expect(await supportChat.readMessages()).toMatchObject([{ text: 'Where is my refund?' }, { from: 'desk' }]);
  expect(AppConstants.SUPPORT_CONTACT_NUMBER_DEFAULT).toBe('08041234567');

  forgetAccountData();
  marketplace.recover();
  expect([supportChat.isOpen(), chat().isLive]).toEqual([false, false]);
  signInAs(4211);
  chat().launchSupportChat();
  // No configuration is left after the logout, so the launch has to load one. The wait is counted
  // at once, before the chat opens.
  expect(waitCount.get()).toBe(1);
  await waitFor(() => expect(supportChat.isOpen()).toBe(true));
  expect(waitCount.get()).toBe(0);
  expect(await supportChat.readMessages()).toEqual([]);
  expect(AppConstants.SUPPORT_CONTACT_NUMBER_DEFAULT).toBe(Settings.SUPPORT_PHONE_NUMBER);
});

it('shows a toast if there is no chat', async () => {
  signInAs(4214);
  await chat().getFreshworksConfig();
  // The configuration is already loaded, so the launch goes straight to the toast without another
  // request.
  chat().launchSupportChat();
  expect([supportChat.isOpen(), toast.text]).toEqual([false, 'Could not open support chat']);
});
