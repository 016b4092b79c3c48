import type { SendHttp } from './interfaces';
import { NoAnswer } from './NoAnswer';

/** Uses XMLHttpRequest, since `fetch` can't send a phone's file by its address. */
export const sendHttp: SendHttp = ({ method, address, headers, body, timeout = 0 }) =>
  new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.open(method, address);
    request.timeout = timeout;
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
    request.onload = () => resolve({ status: request.status, text: request.responseText });
    const sentAt = performance.now();
    // React Native may report a timeout as a missing connection, so the time that has passed decides.
    request.onerror = () => reject(new NoAnswer(timeout && performance.now() - sentAt >= timeout ? 'late' : 'offline'));
    request.ontimeout = () => reject(new NoAnswer('late'));
    request.send(body as string);
  });
