import type { ActivateDeactivateaStore } from '@/stores/dashboard/ActivateDeactivateaStore';
import type { HomeStore } from '@/stores/dashboard/HomeStore';
import type { NotificationHistoryStore } from '@/stores/notifications/NotificationHistoryStore';
import type { ProfileStore } from '@/stores/drawer/ProfileStore';
import type { EnterOtpScreenStore } from '@/stores/signIn/EnterOtpScreenStore';
import type { EnterPasswordScreenStore } from '@/stores/signIn/EnterPasswordScreenStore';
import type { LanguageSelectionStore } from '@/stores/signIn/LanguageSelectionStore';
import type { BaseStore } from './BaseStore';

/**
 * The stores by the names under which screens ask for them. Each one is made once, at the first use,
 * and lives as long as the app; its module comes with the screens that need it.
 */
export interface Stores {
  adStore: ActivateDeactivateaStore;
  baseStore: BaseStore;
  enterOtpScreenStore: EnterOtpScreenStore;
  enterPasswordScreenStore: EnterPasswordScreenStore;
  homeStore: HomeStore;
  lsStore: LanguageSelectionStore;
  mcStore: { showVideo: boolean };
  NotificationHistoryStore: NotificationHistoryStore;
  profileStore: ProfileStore;
}

type StoreName = keyof Stores;

const makers: { [Name in StoreName]?: () => Stores[Name] } = {};
const made: Partial<Stores> = {};

/** Called by a store's own module, so that whoever imports the store can have it by name. */
export function provideStore<Name extends StoreName>(name: Name, create: () => Stores[Name]): void {
  (makers as Record<Name, () => Stores[Name]>)[name] = create;
}

export function getStore<Name extends StoreName>(name: Name): Stores[Name] {
  const known = made[name];
  if (known) return known;
  const create = makers[name];
  if (!create) throw new Error(`The module of the store "${name}" has not been loaded`);
  const store = create();
  made[name] = store;
  return store;
}

/** The store of that name, for a screen. */
export const useStore = getStore;
