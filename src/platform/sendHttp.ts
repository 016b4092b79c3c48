import type { SendHttp } from './interfaces';
import { NoAnswer } from './NoAnswer';

/** Browsers of phones that get no newer one don't have `AbortSignal.timeout`. */
function endAfter(ms: number): AbortSignal {
  if ('timeout' in AbortSignal) return AbortSignal.timeout(ms);
  const controller = new AbortController();
  setTimeout(() => controller.abort(), ms);
  return controller.signal;
}

export const sendHttp: SendHttp = async ({ address, timeout, body, ...request }) => {
  const signal = timeout ? endAfter(timeout) : undefined;
  try {
    const answer = await fetch(address, { ...request, body: body as BodyInit, signal });
    return { status: answer.status, text: await answer.text() };
  } catch {
    throw new NoAnswer(signal?.aborted ? 'late' : 'offline');
  }
};
