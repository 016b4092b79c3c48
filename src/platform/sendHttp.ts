/*
 * Sends a request with `fetch` and reports a failure as `NoAnswer`. The time limit starts whenever
 * `takeConnection` calls `startTimer`, while a second timer, set at once, bounds the whole wait.
 * Whichever way the request ends, `end` stops both timers and releases the connection.
 */
import { takeConnection } from './connections';
import type { SendHttp } from './interfaces';
import { NoAnswer } from './NoAnswer';

/** Longest time (ms) that a request may wait for a free connection, in addition to its own time limit. */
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
    // The promise is already rejected as late when the abort makes `fetch` fail, so the "offline"
    // that follows has no effect.
    const giveUp = () => {
      reject(new NoAnswer('late'));
      end();
    };
    const startTimer = () => {
      clearTimeout(timer);
      if (timeout) timer = setTimeout(giveUp, timeout);
    };
    const latestEnd = timeout ? setTimeout(giveUp, LONGEST_QUEUE + timeout) : undefined;
    const release = takeConnection(address, startTimer, request.priority);
    fetch(address, { ...request, body: body as BodyInit, signal: controller.signal })
      .then(async (answer) => resolve({ status: answer.status, text: await answer.text() }))
      .catch(() => reject(new NoAnswer('offline')))
      .finally(end);
  });
