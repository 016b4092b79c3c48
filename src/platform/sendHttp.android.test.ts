/*
 * Runs `sendHttp` on React Native's own XMLHttpRequest, with the native networking module replaced
 * by a mock. The mock stores the listeners that the request adds, and `report` calls them with the
 * request's id to play the answer or the failure.
 */
import { NoAnswer } from './NoAnswer';
import { sendHttp } from './sendHttp.android';

type Listener = (values: unknown[]) => void;

const mockListeners = new Map<string, Listener>();
const mockSend = jest.fn();
jest.mock('react-native/Libraries/Network/RCTNetworking', () => ({
  default: {
    addListener: (name: string, listener: Listener) => {
      mockListeners.set(name, listener);
      return { remove: () => {} };
    },
    sendRequest: (...request: unknown[]) => mockSend(...request),
  },
}));
globalThis.XMLHttpRequest = jest.requireActual('react-native/Libraries/Network/XMLHttpRequest').default;

const REQUEST = 7;
/** Reports an event of the request, as React Native's native code does. */
const report = (name: string, ...values: unknown[]) => mockListeners.get(name)!([REQUEST, ...values]);

beforeEach(() => {
  mockSend.mockImplementation((...request: unknown[]) => {
    // Finds the callback by its type, not its position among the arguments. The request must learn
    // its id here, since it ignores events that carry another one.
    (request.find((part) => typeof part === 'function') as (id: number) => void)(REQUEST);
  });
});

const ask = () => sendHttp({ method: 'GET', address: 'https://marketplace.example/', headers: {}, timeout: 3000 });

test('yields an answer with its status, also an error status', async () => {
  const answer = ask();
  report('didReceiveNetworkResponse', 404, {}, 'https://marketplace.example/');
  report('didReceiveNetworkData', 'Gone');
  report('didCompleteNetworkResponse', '', false);
  expect(await answer).toEqual({ status: 404, text: 'Gone' });
  expect(mockSend.mock.calls[0]).toContain(3000);
});

test.each([
  ['late', 3000, 'timeout'],
  ['offline', 2999, 'Unable to resolve host "marketplace.example": No address associated with hostname'],
] as const)('a request without an answer counts as "%s" after %d ms', async (kind, passed, words) => {
  jest.useFakeTimers();
  const answer = ask();
  jest.advanceTimersByTime(passed);
  // No third value marks a timeout, so `onerror` runs and the elapsed time decides: 3000 of 3000
  // ms is late, 2999 is offline.
  report('didCompleteNetworkResponse', words);
  await expect(answer).rejects.toEqual(new NoAnswer(kind));
});
