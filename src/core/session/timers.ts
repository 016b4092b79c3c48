import { forgetOnLogout } from './accountData';
import { LoginModel } from './LoginModel';

/** The functions that end the timers of the current session. A logout calls them all. */
const running = new Set<() => void>();

/** Identifies the session. Comparing employers isn't enough, since the same one may sign in again. */
let session = Symbol();

forgetOnLogout(() => {
  for (const end of running) end();
  session = Symbol();
});

function endable(stop: () => void): () => void {
  const end = () => {
    running.delete(end);
    stop();
  };
  running.add(end);
  return end;
}

/** Like `setTimeout`, but a logout cancels the timer. Returns the function that cancels it. */
export function later(ms: number, step: () => void): () => void {
  const timer = setTimeout(() => {
    end();
    step();
  }, ms);
  const end = endable(() => clearTimeout(timer));
  return end;
}

/** Like `setInterval`, but a logout ends it. Returns the function that ends it. */
export function every(ms: number, step: () => void): () => void {
  const timer = setInterval(step, ms);
  return endable(() => clearInterval(timer));
}

const SECOND = 1000;

/**
 * Calls `tell` each second with the number of seconds that are left, down to 0. Returns the function that ends this; a
 * logout ends it, too. The seconds come from a clock, since timers stop while the person reads an SMS in another app.
 */
export function countDown(seconds: number, tell: (left: number) => void): () => void {
  const end = performance.now() + seconds * SECOND;
  const stop = every(SECOND, () => {
    const left = Math.max(0, Math.round((end - performance.now()) / SECOND));
    if (!left) stop();
    tell(left);
  });
  tell(seconds);
  return stop;
}

interface Poll {
  /** Delay (ms) before each request, counted from the answer to the one before. */
  interval: number;
  /** Maximum number of requests. */
  times: number;
  /** Sends one request. Resolves to true if the poll has reached its end, such as a finished payment. */
  ask: () => Promise<boolean>;
  /** Returns false to end the poll because the result is no longer needed. */
  isWanted?: () => boolean;
}

/**
 * Polls a service. Resolves to "settled" when `ask` has resolved to true, to "over" after the last request, and to
 * "unwanted" if `isWanted` returns false or the employer has signed out.
 */
export async function poll({
  interval,
  times,
  ask,
  isWanted = () => true,
}: Poll): Promise<'settled' | 'over' | 'unwanted'> {
  const own = session;
  const { userId } = LoginModel.data;
  const isOn = () => own === session && userId === LoginModel.data.userId && isWanted();
  for (let asked = 0; asked < times; asked++) {
    await new Promise<void>((resolve) => setTimeout(resolve, interval));
    if (!isOn()) return 'unwanted';
    const isSettled = await ask();
    if (!isOn()) return 'unwanted';
    if (isSettled) return 'settled';
  }
  return 'over';
}
