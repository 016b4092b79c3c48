/*
 * Checks the time limits of `sendHttp` against a `fetch` that stays pending until a test answers
 * it by name. `send` notes in `ended` how each request ends, and `endedAfter` moves the fake clock
 * and returns what ended in that stretch.
 */
import { sendHttp } from './sendHttp';

const TIMEOUT = 3000;

/** Functions that answer the pending requests, by the requests' names. */
const answers = new Map<string, (answer: Response) => void>();
let ended: string[] = [];

function send(name: string, host = 'marketplace.example', priority?: 'low', timeout: number | undefined = TIMEOUT) {
  sendHttp({ method: 'GET', address: `https://${host}/${name}`, headers: {}, timeout, priority }).then(
    () => ended.push(name),
    ({ kind }: { kind: string }) => ended.push(`${name} ${kind}`),
  );
}

async function endedAfter(ms: number) {
  ended = [];
  await jest.advanceTimersByTimeAsync(ms);
  return ended;
}

beforeEach(() => {
  jest.useFakeTimers();
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation((address) => new Promise((resolve) => answers.set(String(address).split('/')[3]!, resolve)));
});
afterEach(() => jest.useRealTimers());

test('the time limit begins when the browser can send: six requests per host at once, low priority last', async () => {
  const first = ['1', '2', '3', '4', '5', '6'];
  for (const name of first) send(name);
  send('event', undefined, 'low');
  for (const name of ['7', '8', '9', '10', '11', '12']) send(name);
  send('other', 'another.example');
  expect(await endedAfter(TIMEOUT - 1)).toEqual([]);
  // Requests 7 to 12 get their connections only now, at 3000 ms, and end at 6000. The low one,
  // though sent before them, follows and ends at 9000.
  expect(await endedAfter(1)).toEqual([...first, 'other'].map((name) => `${name} late`));
  expect(await endedAfter(TIMEOUT)).toHaveLength(6);
  expect(await endedAfter(TIMEOUT)).toEqual(['event late']);
});

test('the time limit begins anew when the browser may have sent a later request first', async () => {
  for (const name of ['kept', '2', '3', '4', '5', '6', '7']) send(name);
  await endedAfter(TIMEOUT - 1);
  // The answer at 2999 ms lets "7" go out, and the limit of "kept" starts again: it ends at 5999
  // instead of 3000.
  answers.get('6')!(new Response(''));
  expect(await endedAfter(1)).toEqual(['6']);
  expect(await endedAfter(TIMEOUT)).toContain('kept late');
});

test('no request waits for ever behind requests without a time limit, or while later ones are answered', async () => {
  const stuck = ['1', '2', '3', '4', '5', '6'];
  // Zero turns the limit off, whereas undefined would select the default of `send`.
  for (const name of stuck) send(name, 'other.example', undefined, 0);
  send('behind', 'other.example');
  for (const name of stuck) send(name);
  const all: string[] = [];
  // 33 seconds are the longest wait of 30 000 ms plus the limit of 3000.
  for (let second = 0; second < 33; second++) {
    send('later');
    answers.get('later')!(new Response(''));
    all.push(...(await endedAfter(1000)));
  }
  expect(all.filter((name) => name !== 'later')).toEqual(['behind late', ...stuck.map((name) => `${name} late`)]);
});
