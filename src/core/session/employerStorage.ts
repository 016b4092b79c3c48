import { reaction } from 'mobx';
import { storage } from '@/platform/storage';
import { type EmployerKey, employerKeys } from './keys';
import { LoginModel } from './LoginModel';

/** The key under which the id of a value's owner is stored. The value itself keeps the format of earlier versions. */
const ownerKey = ({ name }: EmployerKey) => `${name}-owner`;

const employer = () => String(LoginModel.data.userId || '');

/**
 * Makes this employer the owner of all values that have none. They are from an earlier version of the app, or were
 * stored while nobody was signed in.
 */
async function takeOver(owner: string): Promise<void> {
  for (const key of Object.values(employerKeys)) {
    const isOwned = await storage.get(ownerKey(key));
    if (!isOwned && (await storage.get(key.name)) !== null) await storage.set(ownerKey(key), owner);
  }
}

let takenOver = Promise.resolve();
reaction(
  employer,
  (owner) => {
    if (owner) takenOver = takenOver.then(() => takeOver(owner)).catch(() => {});
  },
  { fireImmediately: true },
);

async function belongsTo(reader: string, key: EmployerKey): Promise<boolean> {
  await takenOver;
  const owner = await storage.get(ownerKey(key));
  // Such a value is available to anybody until it has an owner, and also while nobody is signed in.
  if (key.isWrittenSignedOut && !(owner && reader)) return true;
  return owner !== null && owner !== '' && owner === reader;
}

/**
 * Values in the phone's storage that belong to an employer. They stay there after a logout. Another employer can't read
 * or remove them, but replaces them by storing a value under the same key.
 */
export const employerStorage = {
  get: async (key: EmployerKey): Promise<string | null> =>
    (await belongsTo(employer(), key)) ? storage.get(key.name) : null,

  /** Writes the owner before the value. If the app ends in between, no other employer gets the value. */
  async set(key: EmployerKey, value: string): Promise<void> {
    const owner = employer();
    if (!owner && !key.isWrittenSignedOut) return;
    if (!(await belongsTo(owner, key))) await storage.remove(key.name);
    if (owner) await storage.set(ownerKey(key), owner);
    await storage.set(key.name, value);
  },

  async remove(key: EmployerKey): Promise<void> {
    if ((await employerStorage.get(key)) !== null) await storage.remove(key.name);
  },

  /** Like `get`, but resolves to null if the storage fails. */
  read: (key: EmployerKey): Promise<string | null> => employerStorage.get(key).catch(() => null),
};
