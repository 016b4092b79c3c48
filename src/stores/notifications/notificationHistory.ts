import { listOf, mapOf, text } from '@/core/describe';
import { employerStorage } from '@/core/session/employerStorage';
import { storageKeys } from '@/core/session/keys';
import { createQueue } from '@/platform/queue';
import type { PushMessageData } from './PushMessageData';

const KEY = storageKeys.NOTIFICATION_HISTORY;

/**
 * Maximum length of the history in characters. Android can't read back a storage entry of about 2 MB, and a character
 * may take 3 bytes.
 */
const MAX_LENGTH = 300_000;

/** Mutex for the stored history: adding a message reads, changes and writes it. */
const inTurn = createQueue();

const messages = listOf(mapOf(text));

/** Rejects if the stored text isn't JSON. */
const read = async (): Promise<PushMessageData[]> =>
  messages(JSON.parse((await employerStorage.get(KEY)) || '[]')) ?? [];

/** Removes the hash, which could be used to sign in. An empty hash is harmless and has a meaning, so it stays. */
const withoutHash = ({ user_hash, ...entry }: PushMessageData): PushMessageData =>
  user_hash === '' ? { ...entry, user_hash } : entry;

/** Drops the oldest messages once the history exceeds `MAX_LENGTH`. */
function fitting(all: PushMessageData[]): PushMessageData[] {
  let length = 0;
  const end = all.findIndex((message) => (length += JSON.stringify(message).length) > MAX_LENGTH);
  return end < 0 ? all : all.slice(0, end);
}

/** The push messages that this phone has received for the employer, newest first. */
export const notificationHistory = {
  read: () => inTurn(read),
  add: (message: PushMessageData): Promise<void> =>
    inTurn(async () =>
      employerStorage.set(KEY, JSON.stringify(fitting([message, ...(await read())].map(withoutHash)))),
    ),
  clear: () => inTurn(() => employerStorage.set(KEY, '[]')),
};
