import { reaction } from 'mobx';
import { LoginModel } from '@/core/session/LoginModel';
import { createQueue } from '@/platform/queue';
import { storage } from '@/platform/storage';
import type { PushMessageData } from './PushMessageData';

const KEY = 'notificationHistory';
/** Whose messages they are, by the employer's id. */
const OWNER_KEY = 'notificationHistoryOwner';

/** Adding reads, changes and writes: no other access may come in between. */
const inTurn = createQueue();

async function read(): Promise<PushMessageData[]> {
  return JSON.parse((await storage.get(KEY)) || '[]') as PushMessageData[];
}

/** Whoever reads the phone's storage could sign in with the hash. An empty one has a meaning of its own and stays. */
const withoutHash = ({ user_hash, ...entry }: PushMessageData): PushMessageData =>
  user_hash === '' ? { ...entry, user_hash } : entry;

/** The push messages that this phone has received, the newest first. */
export const notificationHistory = {
  read: () => inTurn(read),
  add: (message: PushMessageData): Promise<void> =>
    inTurn(async () => storage.set(KEY, JSON.stringify([message, ...(await read())].map(withoutHash)))),
  clear: () => inTurn(() => storage.set(KEY, '[]')),
};

/** A logout may leave the messages, for an employer who comes back. Another one gets none of them. */
async function handOver(userId: string): Promise<void> {
  const owner = await storage.get(OWNER_KEY);
  if (owner === userId) return;
  if (owner) await storage.set(KEY, '[]');
  await storage.set(OWNER_KEY, userId);
}

reaction(
  () => LoginModel.data.userId,
  (userId) => {
    if (userId) inTurn(() => handOver(String(userId))).catch(() => {});
  },
);
