import type { SendHttp } from './interfaces';
import { NoAnswer } from './NoAnswer';

export const sendHttp: SendHttp = async ({ address, timeout, body, ...request }) => {
  const signal = timeout ? AbortSignal.timeout(timeout) : undefined;
  try {
    const answer = await fetch(address, { ...request, body: body as BodyInit, signal });
    return { status: answer.status, type: answer.headers.get('Content-Type') ?? '', text: await answer.text() };
  } catch {
    throw new NoAnswer(signal?.aborted ? 'late' : 'offline');
  }
};
