/*
 * Checks who can read, remove and replace values in `employerStorage` as employers take turns on
 * one phone. Plain `storage` plays the earlier version, since it writes no owner.
 */
import { storage } from '@/platform/storage';
import { signInAs } from '../../../jest/signInAs';
import { employerStorage } from './employerStorage';
import { storageKeys } from './keys';

const { JP_DRAFT, NOTIFICATION_HISTORY } = storageKeys;

beforeEach(() => {
  signInAs(0);
  localStorage.clear();
});

it('gives the values of an earlier version to the first employer who signs in, and to nobody else', async () => {
  await storage.set(JP_DRAFT.name, 'a job post');
  await storage.set(NOTIFICATION_HISTORY.name, 'messages');
  // The draft has no owner yet, and without `isWrittenSignedOut` that hides it from everybody.
  expect(await employerStorage.get(JP_DRAFT)).toBeNull();
  signInAs(4211);
  expect(await employerStorage.get(JP_DRAFT)).toBe('a job post');
  signInAs(4218);
  expect([await employerStorage.get(JP_DRAFT), await employerStorage.get(NOTIFICATION_HISTORY)]).toEqual([null, null]);
  signInAs(4211);
  expect(await employerStorage.get(NOTIFICATION_HISTORY)).toBe('messages');
});

it('keeps a value until another employer stores one under the same key', async () => {
  signInAs(4211);
  await employerStorage.set(JP_DRAFT, 'first');
  signInAs(4218);
  // Has no effect, because `remove` first calls `get`, which gives 4218 null.
  await employerStorage.remove(JP_DRAFT);
  signInAs(4211);
  expect(await employerStorage.get(JP_DRAFT)).toBe('first');
  signInAs(4218);
  await employerStorage.set(JP_DRAFT, 'second');
  signInAs(4211);
  // The second `set` made 4218 the owner.
  expect(await employerStorage.get(JP_DRAFT)).toBeNull();
});
