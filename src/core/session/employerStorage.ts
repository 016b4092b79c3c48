import { reaction } from 'mobx';
import { storage } from '@/platform/storage';
import { type EmployerKey, employerKeys } from './keys';
import { LoginModel } from './LoginModel';

/** Whose value it is stands in an entry of its own, so that the value's form stays as it was. */
const ownerOf = ({ employers }: EmployerKey) => `${employers}-owner`;

const employer = () => String(LoginModel.data.userId || '');

/** What bears no owner is from an earlier version, or came while nobody was signed in: whoever signs in first has it. */
async function takeOver(owner: string): Promise<void> {
  for (const key of Object.values(employerKeys)) {
    const isOwned = await storage.get(ownerOf(key));
    if (!isOwned && (await storage.get(key.employers)) !== null) await storage.set(ownerOf(key), owner);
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
  const owner = await storage.get(ownerOf(key));
  if (key.fillsByItself && !(owner && reader)) return true;
  return owner !== null && owner !== '' && owner === reader;
}

/**
 * The part of the plain store that belongs to employers. A value outlives its employer's logout, but another
 * employer neither reads nor removes it; it goes when that employer keeps a value of the same name.
 */
export const employerStorage = {
  get: async (key: EmployerKey): Promise<string | null> =>
    (await belongsTo(employer(), key)) ? storage.get(key.employers) : null,

  /** The owner is written first: a value whose owner isn't known would be nobody's. */
  async set(key: EmployerKey, value: string): Promise<void> {
    const owner = employer();
    if (!owner && !key.fillsByItself) return;
    if (!(await belongsTo(owner, key))) await storage.remove(key.employers);
    if (owner) await storage.set(ownerOf(key), owner);
    await storage.set(key.employers, value);
  },

  async remove(key: EmployerKey): Promise<void> {
    if ((await employerStorage.get(key)) !== null) await storage.remove(key.employers);
  },

  /** Like `get`, with null also for what can't be read. */
  read: (key: EmployerKey): Promise<string | null> => employerStorage.get(key).catch(() => null),
};
