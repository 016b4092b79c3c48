import { storage } from '@/platform/storage';
import type { PushMessageData } from './PushMessageData';

const KEY = 'notificationHistory';

let last: Promise<unknown> = Promise.resolve();

/** Adding reads, changes and writes: one access begins when the one before it has ended. */
function afterTheLast<T>(access: () => Promise<T>): Promise<T> {
  const result = last.then(access, access);
  last = result;
  return result;
}

async function read(): Promise<PushMessageData[]> {
  return JSON.parse((await storage.get(KEY)) || '[]') as PushMessageData[];
}

/** Whoever reads the phone's storage could sign in with the hash. An empty one has a meaning of its own and stays. */
const withoutHash = ({ user_hash, ...entry }: PushMessageData): PushMessageData =>
  user_hash === '' ? { ...entry, user_hash } : entry;

/** The push messages that this phone has received, the newest first. */
export const notificationHistory = {
  read: () => afterTheLast(read),
  add: (message: PushMessageData): Promise<void> =>
    afterTheLast(async () => storage.set(KEY, JSON.stringify([message, ...(await read())].map(withoutHash)))),
  clear: () => afterTheLast(() => storage.set(KEY, '[]')),
};
