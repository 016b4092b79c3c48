import { forgetOnLogout } from './accountData';
import { LoginModel } from './LoginModel';

/** Timers that end with the employer's session. */
const running = new Set<() => void>();

/** A new one with each logout: the same employer may come back. */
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

/** Takes a step after a while, unless the result is called or the employer signs out before. */
export function later(ms: number, step: () => void): () => void {
  const timer = setTimeout(() => {
    end();
    step();
  }, ms);
  const end = endable(() => clearTimeout(timer));
  return end;
}

/** Takes a step again and again, until the result is called or the employer signs out. */
export function every(ms: number, step: () => void): () => void {
  const timer = setInterval(step, ms);
  return endable(() => clearInterval(timer));
}

const SECOND = 1000;

/**
 * Tells the seconds that are left, each second until none is, the result is called or the employer signs out.
 * It counts towards a moment: timers stand still while the person reads an SMS in another app.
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
  /** Milliseconds before each question; a slow answer moves the next one on. */
  interval: number;
  times: number;
  /** Asks once. True ends the poll: the matter is settled. */
  ask: () => Promise<boolean>;
  /** False ends it, too: nobody waits for the outcome any more. */
  isWanted?: () => boolean;
}

/** Asks at intervals. Tells whether the matter was settled, the questions ran out, or nobody wants to know any more. */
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
