import { type ApiResult, type Failure, failed, type Success, success } from '@/core/ApiResult';
import { navigation } from '@/core/navigation/navigation';
import { askEmployer } from '@/core/question';
import { AppStrings } from '@/core/strings/AppStrings';
import { captureException } from '@/platform/crashReports';
import { inTime } from '@/platform/inTime';
import { type Doubt, doubts, isRecent } from './doubts';

/** What a look says of something that was sent: it is there, it isn't there (yet), or nobody can tell. */
export type Sight<T> = { found: T } | 'absent' | 'unclear';

interface Looking<T, Content> {
  /** The thing that must not be there twice, e.g. "refund" or "boost 1001": by this the next tap finds the doubt. */
  about: string;
  /** Looks for what was sent as `content`. It recognises the thing itself; where it can't, it says so. Some things can't be seen. */
  look?: (content: Content, isRecent: boolean) => Promise<Sight<T>>;
  /** Another one may be wanted later, e.g. a boost of the same job tomorrow: the doubt ends after an hour. */
  canRecur?: boolean;
  /** Asked where nobody can tell. It names the place to look at first, if there is one. */
  question?: string;
  /** The key of the screen that it is asked on, if another one may have come over that by now. */
  screenKey?: string;
  /** Whoever has gone elsewhere during the look isn't asked. */
  isWanted?: () => boolean;
}

interface Sending<T, Content> extends Looking<T, Content> {
  /** By what a look recognises it: what is sent, and what there was before. It is kept as JSON. */
  content: Content;
  send: () => Promise<ApiResult<T>>;
}

/** `earlier`: it was sent before this tap, with that content. What has changed since isn't there. */
export type Arrived<T, Content> = Success<T> & { earlier?: Content };

async function lookFor<T, Content>({ look }: Looking<T, Content>, doubt: Doubt): Promise<Sight<T>> {
  try {
    return look ? await look(doubt.content as Content, isRecent(doubt)) : 'unclear';
  } catch (error) {
    // An earlier version may have kept something else.
    captureException(error);
    return 'unclear';
  }
}

/** The employer has waited for an answer before, for half a minute where the service hangs. The next tap looks again. */
export const LOOK_AFTERWARDS = 10_000;

const lookBriefly = <T>(look: Promise<Sight<T>>): Promise<Sight<T>> =>
  inTime(look, LOOK_AFTERWARDS).catch(() => 'unclear' as const);

/**
 * Before something is sent that may be there already: looks for it, and lets the employer decide where nobody can tell.
 * Yields what is there (the caller ends the doubt), a silent failure when it isn't to be sent, or nothing when the way is
 * free.
 */
export async function settleDoubts<T, Content>(
  looking: Looking<T, Content>,
): Promise<Arrived<T, Content> | Failure | undefined> {
  const { about, canRecur, question = AppStrings.may_have_arrived, isWanted = () => true } = looking;
  const { screenKey = navigation.screenInFront() } = looking;
  let mustAsk = false;
  const known = (await doubts.of(about)).filter((doubt) => !canRecur || isRecent(doubt));
  // Each look may take half a minute.
  const looks = known.map(async (doubt) => ({ doubt, sight: await lookFor(looking, doubt) }));
  for (const { doubt, sight } of await Promise.all(looks)) {
    if (typeof sight === 'object') return { ...success(sight.found), earlier: doubt.content as Content };
    mustAsk ||= sight === 'unclear' && !doubt.isDecided;
  }
  if (!mustAsk) return undefined;
  if (!isWanted() || !(await askEmployer(question, screenKey, about)))
    return failed('The employer has decided not to send it', 'declined');
  await doubts.decide(about);
  return undefined;
}

/**
 * Sends something that would be there twice if it were sent again (in other words, makes it idempotent). When its
 * answer gets lost, one looks whether it has arrived. If it hasn't been found, the failure's outcome is "unknown", and
 * the next call about the same thing begins with another look.
 */
export async function sendOnce<T, Content>(sending: Sending<T, Content>): Promise<Arrived<T, Content> | Failure> {
  const { about, content, send } = sending;
  const settled = await settleDoubts(sending);
  if (settled?.outcome === 'done') await doubts.endAll(about);
  if (settled) return settled;
  const doubt = await doubts.note(about, content);
  const result = await send();
  if (result.outcome === 'done') await doubts.endAll(about);
  if (result.outcome === 'refused') await doubts.end(doubt);
  if (result.outcome !== 'unknown' || result.kind === 'signedOut') return result;
  const sight = await lookBriefly(lookFor(sending, doubt));
  if (typeof sight !== 'object') return result;
  await doubts.endAll(about);
  return success(sight.found);
}

/**
 * For what does no harm when it is sent again: a lost answer is made good by a look, and what isn't there has failed.
 */
export async function orFound<T>(sent: Promise<ApiResult<T>>, look: () => Promise<Sight<T>>): Promise<ApiResult<T>> {
  const result = await sent;
  if (result.outcome !== 'unknown' || result.kind === 'signedOut') return result;
  const sight = await lookBriefly(look());
  if (typeof sight === 'object') return success(sight.found);
  return sight === 'absent' ? { ...result, outcome: 'refused' } : result;
}
