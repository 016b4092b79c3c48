import { anything, type Described, flag, number, record, text } from '@/core/describe';
import { KeptList } from '@/core/session/KeptList';
import { storageKeys } from '@/core/session/keys';
import { LoginModel } from '@/core/session/LoginModel';
import { uuid } from '@/platform/uuid';

const doubt = record(
  {
    id: text,
    employer: number,
    /** The thing that must not be there twice. */
    about: text,
    /** What was sent, and whatever else a look needs to recognise it. */
    content: anything,
    /** The employer has sent it again, knowing that it may be there. */
    isDecided: flag,
  },
  {
    /** When it was sent, in epoch milliseconds. Doubts of earlier versions lack it. */
    began: number,
  },
);

/** Something that was sent and has no answer: it may be at the service, or arrive late. */
export type Doubt = Described<typeof doubt>;

/** What nobody has asked about for long gives way. */
const MOST = 100;

const HOUR = 3_600_000;

/** Whether the request was sent within the last hour. The phone's clock may have been set back since. */
export const isRecent = ({ began = -Infinity }: Doubt): boolean => Math.abs(Date.now() - began) < HOUR;

const kept = new KeptList(storageKeys.IN_DOUBT, doubt, 'id');

const isAbout = (about?: string) => (one: Doubt) =>
  one.employer === LoginModel.data.userId && (about === undefined || one.about === about);

/**
 * All that is in doubt on this phone, each with whose it is. It outlives a restart and a sign-out, and ends with an
 * answer, with a refusal, or when it is found.
 */
export const doubts = {
  /** Those about one thing, or all of the employer's. */
  of: async (about?: string): Promise<Doubt[]> => (await kept.read()).filter(isAbout(about)),

  /** Those of all employers on this phone, also of somebody who has no account yet. */
  ofAnyone: async (about: string): Promise<Doubt[]> => (await kept.read()).filter((one) => one.about === about),

  async note(about: string, content: unknown): Promise<Doubt> {
    const noted = { id: uuid(), employer: LoginModel.data.userId, about, content, isDecided: false, began: Date.now() };
    const [oldest, ...others] = await kept.read();
    if (oldest && others.length >= MOST - 1) kept.remove(oldest.id);
    kept.put(noted);
    // What is sent may end the app.
    await kept.isWritten();
    return noted;
  },

  change: (doubt: Doubt, changes: Partial<Doubt>): void => kept.put({ ...doubt, ...changes }),

  /** The question isn't asked again, but one goes on looking. */
  async decide(about: string): Promise<void> {
    for (const one of await doubts.of(about)) doubts.change(one, { isDecided: true });
  },

  end: async ({ id }: Doubt): Promise<void> => kept.remove(id),

  async endAll(about: string): Promise<void> {
    for (const one of await doubts.of(about)) kept.remove(one.id);
  },
};
