import { untilAnswered } from '../jest/untilAnswered';
import type { Failure } from './local/failures';
import type { ReceivedRequest } from './marketplace';
import type { State } from './records/state';
import { createMarketplace, startMarketplace } from './server';

/**
 * Runs a marketplace for the tests of one file, at the URL in the app's settings. Each test starts with the initial
 * records.
 */
export function useMarketplace() {
  const marketplace = createMarketplace();
  let running: Awaited<ReturnType<typeof startMarketplace>> | undefined;

  beforeAll(async () => {
    const { port } = new URL(process.env.EXPO_PUBLIC_MARKETPLACE_URL ?? '');
    running = await startMarketplace({ port: Number(port), marketplace });
    // The next test file may use the same port, and would send its first request over a connection to this server.
    // Node's fetch doesn't reuse connections with a keep-alive time of one second.
    running.server.keepAliveTimeout = 1000;
  });
  beforeEach(async () => {
    await untilAnswered();
    marketplace.reset();
  });
  afterAll(() => running?.close());

  return {
    get state(): State {
      return marketplace.state;
    },
    /** Requests received since the test began, oldest first. */
    get requests(): ReceivedRequest[] {
      return marketplace.requests;
    },
    /** Makes the requests to a path fail, by default with status 500. "*" in the path matches any text. */
    fail: (path: string, failure?: Failure) => marketplace.failures.fail(path, failure),
    /** Ends the failure of a path, or all failures. */
    recover: (path?: string) => marketplace.failures.recover(path),
    /** Code in the latest SMS to a phone number. */
    codeSentTo: (phone: string) => marketplace.state.messages.find((sms) => sms.phone === phone)?.otp,
  };
}
