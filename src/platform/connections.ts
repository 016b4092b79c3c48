/** How many requests a browser sends to one host at a time. The others wait in its queue. */
const MAX_PER_HOST = 6;

interface Request {
  host: string | undefined;
  isLow: boolean;
  onSend: () => void;
  isSent: boolean;
}

let unanswered: Request[] = [];

const unansweredAt = (host: string | undefined) => unanswered.filter((request) => request.host === host);

/** Marks those queued requests as sent for which the browser now has free connections, and reports them. */
function sendQueued(host: string | undefined): void {
  const all = unansweredAt(host);
  const queued = all.filter(({ isSent }) => !isSent).sort((a, b) => Number(a.isLow) - Number(b.isLow));
  for (const request of queued.slice(0, MAX_PER_HOST - (all.length - queued.length))) {
    request.isSent = true;
    request.onSend();
  }
}

/**
 * Call this for each request that the app hands to the browser, and the returned function when the request has ended.
 * `onSend` is called when the browser has a free connection for the request. It is called again if the browser may have
 * used that connection for a later request.
 */
export function takeConnection(address: string, onSend = () => {}, priority?: 'low'): () => void {
  const [, , host] = address.split('/', 3);
  const own = { host, isLow: priority === 'low', onSend, isSent: false };
  unanswered.push(own);
  sendQueued(host);
  return () => {
    const all = unansweredAt(host);
    const earlier = all.slice(0, Math.max(all.indexOf(own), 0));
    // While a request waits for its CORS preflight, the browser gives the connection to later ones.
    if (all.length > MAX_PER_HOST) for (const request of earlier) if (request.isSent) request.onSend();
    unanswered = unanswered.filter((request) => request !== own);
    sendQueued(host);
  };
}
