import { type ApiResult, type Failure, failed, SIGNED_OUT, type Success, success } from '@/core/ApiResult';
import { navigation } from '@/core/navigation/navigation';
import { askEmployer } from '@/core/question';
import { LoginModel } from '@/core/session/LoginModel';
import { AppStrings } from '@/core/strings/AppStrings';
import { captureException } from '@/platform/crashReports';
import { withTimeLimit } from '@/platform/withTimeLimit';
import { type Doubt, doubts, isDecided, isRecent } from './doubts';

/**
 * Whether something that was sent is at the service: found, not there (yet), or "unclear" if the service's data can't
 * tell.
 */
export type Sight<T> = { found: T } | 'absent' | 'unclear';

interface Looking<T, Content> {
  /** Names what must not exist twice, e.g. "refund". The next attempt finds the doubts of earlier ones by this name. */
  about: string;
  /**
   * Checks whether the service has what was sent with this `content`. `isRecent`: it was sent less than an hour ago.
   * Absent if the service offers no way to check.
   */
  look?: (content: Content, isRecent: boolean) => Promise<Sight<T>>;
  /** The employer may want the same again later, e.g. another boost tomorrow. Doubts then count for only an hour. */
  canRecur?: boolean;
  /**
   * The question whether to send it again although it may have arrived. If the employer can check that on a page, the
   * question names it.
   */
  question?: string;
  /** The key of the screen that shows the question, by default the one in front. */
  screenKey?: string;
  /** Returns false once the employer has moved on. Then the question isn't asked, and nothing is sent. */
  isWanted?: () => boolean;
}

interface Sending<T, Content> extends Looking<T, Content> {
  /** What is sent, and the state before it, as far as `look` needs them. Stored as JSON. */
  content: Content;
  send: () => Promise<ApiResult<T>>;
}

/**
 * `earlier` is set if an earlier attempt had arrived already, and holds what that one sent. What the employer has
 * changed since then isn't at the service.
 */
export type Arrived<T, Content> = Success<T> & { earlier?: Content };

async function lookFor<T, Content>({ look }: Looking<T, Content>, doubt: Doubt): Promise<Sight<T>> {
  try {
    return look ? await look(doubt.content as Content, isRecent(doubt)) : 'unclear';
  } catch (error) {
    // An earlier version of the app may have stored other content.
    captureException(error);
    return 'unclear';
  }
}

/**
 * Time limit (ms) for looking after a lost answer. It is short, since the employer has already waited up to half a
 * minute for that answer, and the next attempt looks again.
 */
export const LOOK_TIMEOUT = 10_000;

/**
 * Settles the doubts of earlier attempts before something is sent again. Looks for their results at the service, and
 * asks the employer if the service can't tell. Returns the result that was found, a silent failure if nothing shall be
 * sent, or undefined if the request can be sent. If a result was found, the caller ends the doubts.
 */
export async function settleDoubts<T, Content>(
  looking: Looking<T, Content>,
): Promise<Arrived<T, Content> | Failure | undefined> {
  const { about, canRecur, question = AppStrings.may_have_arrived, isWanted = () => true } = looking;
  const { screenKey = navigation.screenInFront() } = looking;
  let mustAsk = false;
  const known = (await doubts.of(about)).filter((doubt) => !canRecur || isRecent(doubt));
  // All at the same time, since each look may take half a minute.
  const looks = known.map(async (doubt) => ({ doubt, sight: await lookFor(looking, doubt) }));
  for (const { doubt, sight } of await Promise.all(looks)) {
    if (typeof sight === 'object') return { ...success(sight.found), earlier: doubt.content as Content };
    mustAsk ||= sight === 'unclear' && !isDecided(doubt);
  }
  if (!mustAsk) return undefined;
  if (!isWanted() || !(await askEmployer(question, screenKey, about)))
    return failed('The employer has decided not to send it', 'declined');
  await doubts.decide(about);
  // The request may have arrived while the question was open. Doubts that are decided lead to no second question.
  return settleDoubts(looking);
}

/**
 * Makes a request idempotent: use it for what would exist twice if it were sent twice. If the answer is lost, the
 * service is searched for the result. If that isn't found, the outcome is "unknown", and the next call with the same
 * `about` searches again before it sends anything.
 */
export async function sendOnce<T, Content>(sending: Sending<T, Content>): Promise<Arrived<T, Content> | Failure> {
  const { about, content, send } = sending;
  const { userId } = LoginModel.data;
  const settled = await settleDoubts(sending);
  // Looking may take half a minute. Another employer may have signed in since, and would be the one who sends it.
  if (userId !== LoginModel.data.userId) return failed(SIGNED_OUT, 'signedOut');
  if (settled?.outcome === 'done') await doubts.endAll(about);
  if (settled) return settled;
  const doubt = await doubts.note(about, content);
  // What can't be found now may still arrive, so it stays in doubt.
  const result = await orFound(send(), () => lookFor(sending, doubt), 'unknown');
  if (result.outcome === 'done') await doubts.endAll(about);
  if (result.outcome === 'refused') await doubts.end(doubt);
  return result;
}

/**
 * Waits for an answer. If it is lost, `look` checks the service: the request has succeeded if its result is there.
 * `absent` is the outcome if the result isn't there. "refused" lets the employer send the request again, so use it only
 * where a second one does no harm.
 */
export async function orFound<T>(
  sent: Promise<ApiResult<T>>,
  look: () => Promise<Sight<T>>,
  absent: Failure['outcome'] = 'refused',
): Promise<ApiResult<T>> {
  const result = await sent;
  if (result.outcome !== 'unknown' || result.kind === 'signedOut') return result;
  const sight = await withTimeLimit(look(), LOOK_TIMEOUT).catch(() => 'unclear' as const);
  if (typeof sight === 'object') return success(sight.found);
  return sight === 'absent' ? { ...result, outcome: absent } : result;
}
