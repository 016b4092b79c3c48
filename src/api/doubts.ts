import { anything, type Described, flag, json, listOf, number, record, text } from '@/core/describe';
import { storageKeys } from '@/core/session/keys';
import { LoginModel } from '@/core/session/LoginModel';
import { uuid } from '@/platform/uuid';
import { createQueue } from '@/platform/queue';
import { storage } from '@/platform/storage';

const doubt = record({
  id: text,
  employer: number,
  /** The thing that must not be there twice. */
  about: text,
  /** What was sent, and whatever else a look needs to recognise it. */
  content: anything,
  /** The employer has sent it again, knowing that it may be there. */
  isDecided: flag,
});

/** Something that was sent and has no answer: it may be at the service, or arrive late. */
export type Doubt = Described<typeof doubt>;

/** What nobody has asked about for long gives way. */
const MOST = 100;

const written = json(listOf(doubt));
const inTurn = createQueue();
let latest: Doubt[] = [];
let isStored = true;

async function readAll(): Promise<Doubt[]> {
  if (!isStored) return latest;
  const stored = await storage.get(storageKeys.IN_DOUBT).catch(() => undefined);
  return stored === undefined ? latest : (written(stored) ?? []);
}

const change = (changed: (all: Doubt[]) => Doubt[]): Promise<void> =>
  inTurn(async () => {
    latest = changed(await readAll()).slice(-MOST);
    // A full store costs nothing but the next start's memory of it.
    isStored = await storage.set(storageKeys.IN_DOUBT, JSON.stringify(latest)).then(
      () => true,
      () => false,
    );
  });

const isAbout = (about?: string) => (one: Doubt) =>
  one.employer === LoginModel.data.userId && (about === undefined || one.about === about);

/**
 * All that is in doubt on this phone, each with whose it is. It outlives a restart and a sign-out, and ends with an
 * answer, with a refusal, or when it is found.
 */
export const doubts = {
  /** Those about one thing, or all of the employer's. */
  of: (about?: string): Promise<Doubt[]> => inTurn(async () => (await readAll()).filter(isAbout(about))),

  async note(about: string, content: unknown): Promise<Doubt> {
    const noted = { id: uuid(), employer: LoginModel.data.userId, about, content, isDecided: false };
    await change((all) => [...all, noted]);
    return noted;
  },

  /** The question isn't asked again, but one goes on looking. */
  decide: (about: string): Promise<void> =>
    change((all) => all.map((one) => (isAbout(about)(one) ? { ...one, isDecided: true } : one))),

  end: ({ id }: Doubt): Promise<void> => change((all) => all.filter((one) => one.id !== id)),

  endAll: (about: string): Promise<void> => change((all) => all.filter((one) => !isAbout(about)(one))),
};
