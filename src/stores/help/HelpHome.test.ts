/*
 * Checks the help page against the simulated marketplace: which contact options and tiles an
 * employer is offered, in which language, and which articles can be searched. `open` loads the
 * page for the account signed in before it, so each test has to prepare the account, storage and
 * failures first.
 */
import { forgetAccountData } from '@/core/session/accountData';
import { storageKeys } from '@/core/session/keys';
import { UserConfigurationModel } from '@/core/session/UserConfigurationModel';
import { toast } from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';
import { secureStorage } from '@/platform/secureStorage';
import { storage } from '@/platform/storage';
import { useMarketplace } from '@marketplace/testing';
import { signInAs } from '../../../jest/signInAs';
import type { HelpTreeNode } from './helpContent';
import { HelpHome } from './HelpHome';
import { HelpNSupportStore } from './HelpNSupportStore';
import { SupportChatStore } from './SupportChatStore';

const marketplace = useMarketplace();
// Account data, the stored language and the current language are shared by the tests, so each is
// reset here.
afterEach(async () => {
  forgetAccountData();
  await secureStorage.remove(storageKeys.USER_DATA);
  await storage.remove(storageKeys.SELECTED_LANGUAGE);
  await AppStrings.setLanguage('en');
});

/**
 * Collects the actions at every depth of the tree, a node's own before those of its children.
 */
const actionsIn = (nodes: HelpTreeNode[]): string[] =>
  nodes.flatMap(({ actionData, children = [] }) => [
    ...(actionData ? [actionData.action] : []),
    ...actionsIn(children),
  ]);

async function open() {
  const store = new HelpNSupportStore();
  const home = new HelpHome(store, new SupportChatStore());
  const load = home.load();
  // The load is deliberately not awaited yet: a tile opened before the content is there must show
  // a message.
  home.openTile('FAQ');
  expect(toast.text).toBe('Something went wrong, please try again later');
  await load;
  expect(store.isLoading).toBe(false);
  return home;
}

it('offers chats only to paying employers, with and without a stored account', async () => {
  signInAs(4211);
  const paying = (await open()).content!;
  expect(actionsIn(paying.faq).filter((action) => /CHAT|WHATSAPP/.test(action))).toHaveLength(5);
  expect(UserConfigurationModel.response).toMatchObject({ has_user_paid_currently: true });

  forgetAccountData();
  signInAs(4212);
  // Removed after signing in, so that the page has to manage without the stored account.
  await secureStorage.remove(storageKeys.USER_DATA);
  const onTrial = (await open()).content!;
  // The set removes repeated actions, so this compares the kinds of action and not how often they
  // occur.
  expect([...new Set(actionsIn(onTrial.faq))].sort()).toEqual(['EMAIL', 'REDIRECT']);
  expect(actionsIn(onTrial.contactus)).toEqual(['EMAIL', 'CALL']);
});

it('offers the support chat as soon as it is known that there is one', () => {
  const chat = new SupportChatStore();
  const home = new HelpHome(new HelpNSupportStore(), chat);
  expect(home.tiles).not.toContain('Chat');
  chat.freshWorksConfig = { isLive: true };
  expect(home.tiles).toContain('Chat');
});

it('shows the content in the chosen language if the account can’t be loaded', async () => {
  signInAs(4211);
  // Every request fails, so the language can only come from storage.
  marketplace.fail('*');
  await storage.set(storageKeys.SELECTED_LANGUAGE, 'hi');
  const { content, tiles } = await open();
  expect(content?.contactus.map(({ title }) => title)).toContain(AppStrings.email);
  expect(AppStrings.getLanguage()).toBe('hi');
  expect(content?.faq[1]?.title).toBe('General Issues');
  expect(tiles).toEqual(['FAQ', 'Refund policy', 'Terms and Conditions']);
});

it('makes only articles searchable, each of them once', async () => {
  const store = new HelpNSupportStore();
  // Two calls at the same time must still give 20 articles and not 40.
  await Promise.all([store.createSearchArray(), store.createSearchArray()]);
  expect(store.searchData).toHaveLength(20);
  expect(store.searchData.every(({ desc }) => desc)).toBe(true);
  const titles = store.searchData.map(({ title }) => title.toLowerCase());
  const searched = ['refund', 'rejected', 'recharge', 'payment', 'salary', 'calls'];
  // Lists the words that no title contains, so a failure names them.
  expect(searched.filter((word) => !titles.some((title) => title.includes(word)))).toEqual([]);
});
