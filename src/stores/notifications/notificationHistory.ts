import { listOf, mapOf, text } from '@/core/describe';
import { employerStorage } from '@/core/session/employerStorage';
import { storageKeys } from '@/core/session/keys';
import { createQueue } from '@/platform/queue';
import type { PushMessageData } from './PushMessageData';

const KEY = storageKeys.NOTIFICATION_HISTORY;

/** In characters. The phone's store can't give back an entry of some two megabytes, and a letter may take three bytes. */
const ROOM = 300_000;

/** Adding reads, changes and writes: no other access may come in between. */
const inTurn = createQueue();

const messages = listOf(mapOf(text));

/** Fails when the text is no JSON. */
const read = async (): Promise<PushMessageData[]> =>
  messages(JSON.parse((await employerStorage.get(KEY)) || '[]')) ?? [];

/** Whoever reads the phone's storage could sign in with the hash. An empty one has a meaning of its own and stays. */
const withoutHash = ({ user_hash, ...entry }: PushMessageData): PushMessageData =>
  user_hash === '' ? { ...entry, user_hash } : entry;

/** The newest messages, as many as there is room for. */
function fitting(all: PushMessageData[]): PushMessageData[] {
  let length = 0;
  const end = all.findIndex((message) => (length += JSON.stringify(message).length) > ROOM);
  return end < 0 ? all : all.slice(0, end);
}

/** The push messages that this phone has received for the employer, the newest first. */
export const notificationHistory = {
  read: () => inTurn(read),
  add: (message: PushMessageData): Promise<void> =>
    inTurn(async () =>
      employerStorage.set(KEY, JSON.stringify(fitting([message, ...(await read())].map(withoutHash)))),
    ),
  clear: () => inTurn(() => employerStorage.set(KEY, '[]')),
};
