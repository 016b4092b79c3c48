import { sendHttp } from './sendHttp';

const TIMEOUT = 3000;

/** By the names of the requests. */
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

test('the time of a request begins when the browser can send it: six at a time to a host, and events last', async () => {
  const first = ['1', '2', '3', '4', '5', '6'];
  for (const name of first) send(name);
  send('event', undefined, 'low');
  for (const name of ['7', '8', '9', '10', '11', '12']) send(name);
  send('other', 'another.example');
  expect(await endedAfter(TIMEOUT - 1)).toEqual([]);
  expect(await endedAfter(1)).toEqual([...first, 'other'].map((name) => `${name} late`));
  expect(await endedAfter(TIMEOUT)).toHaveLength(6);
  expect(await endedAfter(TIMEOUT)).toEqual(['event late']);
});

test('a request that the browser may have kept back is given its time anew', async () => {
  for (const name of ['kept', '2', '3', '4', '5', '6', '7']) send(name);
  await endedAfter(TIMEOUT - 1);
  answers.get('6')!(new Response(''));
  expect(await endedAfter(1)).toEqual(['6']);
  expect(await endedAfter(TIMEOUT)).toContain('kept late');
});

test('no request waits for ever: neither behind some without a limit nor while later ones are answered', async () => {
  const stuck = ['1', '2', '3', '4', '5', '6'];
  for (const name of stuck) send(name, 'other.example', undefined, 0);
  send('behind', 'other.example');
  for (const name of stuck) send(name);
  const all: string[] = [];
  for (let second = 0; second < 33; second++) {
    send('later');
    answers.get('later')!(new Response(''));
    all.push(...(await endedAfter(1000)));
  }
  expect(all.filter((name) => name !== 'later')).toEqual(['behind late', ...stuck.map((name) => `${name} late`)]);
});
