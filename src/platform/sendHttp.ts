import { takeConnection } from './connections';
import type { SendHttp } from './interfaces';
import { NoAnswer } from './NoAnswer';

export const sendHttp: SendHttp = ({ address, timeout, body, ...request }) =>
  new Promise((resolve, reject) => {
    const controller = new AbortController();
    let timer: ReturnType<typeof setTimeout> | undefined;
    const end = () => {
      clearTimeout(timer);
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
    const release = takeConnection(address, beginWait, request.priority);
    fetch(address, { ...request, body: body as BodyInit, signal: controller.signal })
      .then(async (answer) => resolve({ status: answer.status, text: await answer.text() }))
      .catch(() => reject(new NoAnswer('offline')))
      .finally(end);
  });
