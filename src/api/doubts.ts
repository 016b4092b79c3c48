import { anything, type Described, number, record, text } from '@/core/describe';
import { StoredList } from '@/core/session/StoredList';
import { storageKeys } from '@/core/session/keys';
import { LoginModel } from '@/core/session/LoginModel';
import { uuid } from '@/platform/uuid';

const doubt = record(
  {
    id: text,
    employer: number,
    /** Names what must not exist twice, e.g. "refund". */
    about: text,
    /** The data that was sent, and whatever else is needed to find its result at the service. */
    content: anything,
    /** When the request was sent, in epoch milliseconds. */
    began: number,
  },
  {
    /** When the employer agreed to send the request again, in epoch milliseconds. Missing if that hasn't happened. */
    decidedAt: number,
  },
);

/** A request without an answer: the service may have carried it out, or may still do so. */
export type Doubt = Described<typeof doubt>;

const HOUR = 3_600_000;

/** Time (ms) after which the employer is asked again. It is enough for several attempts to pay. */
const DECISION_TIME = 600_000;

/** Time (ms) since the request was sent. It is positive even if the phone's clock was set back since. */
export const ageOf = ({ began }: Doubt): number => Math.abs(Date.now() - began);

/** Whether the request was sent less than an hour ago. */
export const isRecent = (doubt: Doubt): boolean => ageOf(doubt) < HOUR;

/** Whether the employer agreed less than `DECISION_TIME` ago to send the request again. */
export const isDecided = ({ decidedAt = -Infinity }: Doubt): boolean =>
  Math.abs(Date.now() - decidedAt) < DECISION_TIME;

const kept = new StoredList(storageKeys.IN_DOUBT, doubt, 'id');

/**
 * The doubts of all employers who have used this phone. A doubt is stored before its request is sent, and removed when
 * the answer comes, or when the request's result is found at the service. It survives a restart and a sign-out.
 */
export const doubts = {
  /** The current employer's doubts about one thing, or all of them. */
  async of(about?: string): Promise<Doubt[]> {
    const own = (await kept.read()).filter(({ employer }) => employer === LoginModel.data.userId);
    return own.filter((one) => about === undefined || one.about === about);
  },

  /** All employers' doubts about one thing. They include those of a new employer who had no account yet. */
  ofAnyone: async (about: string): Promise<Doubt[]> => (await kept.read()).filter((one) => one.about === about),

  async note(about: string, content: unknown): Promise<Doubt> {
    const noted = {
      id: uuid(),
      employer: LoginModel.data.userId,
      about,
      content,
      began: Date.now(),
    };
    kept.put(noted);
    // The app may be closed while the request is under way, so the doubt is stored before.
    await kept.isWritten();
    return noted;
  },

  change: (doubt: Doubt, changes: Partial<Doubt>): void => kept.put({ ...doubt, ...changes }),

  /**
   * Notes that the employer wants to send the request again. Attempts in the next ten minutes still check the service,
   * but don't ask.
   */
  async decide(about: string): Promise<void> {
    for (const one of await doubts.of(about)) doubts.change(one, { decidedAt: Date.now() });
  },

  end: async ({ id }: Doubt): Promise<void> => kept.remove(id),

  async endAll(about: string): Promise<void> {
    for (const one of await doubts.of(about)) kept.remove(one.id);
  },
};
