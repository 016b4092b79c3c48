import { takeConnection } from './connections';
import type { SendHttp } from './interfaces';
import { NoAnswer } from './NoAnswer';

/** So long a request waits at most until it can leave. Those before it may take long, or new ones go first. */
const LONGEST_QUEUE = 30_000;

export const sendHttp: SendHttp = ({ address, timeout, body, ...request }) =>
  new Promise((resolve, reject) => {
    const controller = new AbortController();
    let timer: ReturnType<typeof setTimeout> | undefined;
    const end = () => {
      clearTimeout(timer);
      clearTimeout(latestEnd);
      controller.abort();
      release();
    };
    const giveUp = () => {
      reject(new NoAnswer('late'));
      end();
    };
    const beginWait = () => {
      clearTimeout(timer);
      if (timeout) timer = setTimeout(giveUp, timeout);
    };
    const latestEnd = timeout ? setTimeout(giveUp, LONGEST_QUEUE + timeout) : undefined;
    const release = takeConnection(address, beginWait, request.priority);
    fetch(address, { ...request, body: body as BodyInit, signal: controller.signal })
      .then(async (answer) => resolve({ status: answer.status, text: await answer.text() }))
      .catch(() => reject(new NoAnswer('offline')))
      .finally(end);
  });
