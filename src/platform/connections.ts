/** So many requests a browser sends at a time to one host. It keeps the others until one of them is answered. */
const AT_ONCE = 6;

interface Request {
  host: string | undefined;
  isLow: boolean;
  onLeave: () => void;
  hasLeft: boolean;
}

let unanswered: Request[] = [];

const waitingAt = (host: string | undefined) => unanswered.filter((request) => request.host === host);

function letLeave(host: string | undefined): void {
  const waiting = waitingAt(host);
  const kept = waiting.filter(({ hasLeft }) => !hasLeft).sort((a, b) => Number(a.isLow) - Number(b.isLow));
  for (const request of kept.slice(0, AT_ONCE - (waiting.length - kept.length))) {
    request.hasLeft = true;
    request.onLeave();
  }
}

/**
 * For each request that the app makes, when it makes it. `onLeave` is called when the browser can send it, and again
 * when it may have sent others in its place; the result says that it has ended.
 */
export function takeConnection(address: string, onLeave = () => {}, priority?: 'low'): () => void {
  const [, , host] = address.split('/', 3);
  const own = { host, isLow: priority === 'low', onLeave, hasLeft: false };
  unanswered.push(own);
  letLeave(host);
  return () => {
    const waiting = waitingAt(host);
    const earlier = waiting.slice(0, Math.max(waiting.indexOf(own), 0));
    // For some the browser has to ask the service's leave, and sends others meanwhile.
    if (waiting.length > AT_ONCE) for (const request of earlier) if (request.hasLeft) request.onLeave();
    unanswered = unanswered.filter((request) => request !== own);
    letLeave(host);
  };
}
