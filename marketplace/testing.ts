import { untilAnswered } from '../jest/untilAnswered';
import type { Failure } from './local/failures';
import type { ReceivedRequest } from './marketplace';
import type { State } from './records/state';
import { createMarketplace, startMarketplace } from './server';

/**
 * Runs a marketplace for the tests of one file, where the app's settings point at. Each test begins
 * with the first records.
 */
export function useMarketplace() {
  const marketplace = createMarketplace();
  let running: Awaited<ReturnType<typeof startMarketplace>> | undefined;

  beforeAll(async () => {
    const { port } = new URL(process.env.EXPO_PUBLIC_MARKETPLACE_URL ?? '');
    running = await startMarketplace({ port: Number(port), marketplace });
    // The next file's marketplace may have the same port, and its first request would take a connection to this one.
    // One that is said to last a second is used only once.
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
    /** What arrived since the test began, oldest first. */
    get requests(): ReceivedRequest[] {
      return marketplace.requests;
    },
    /** `path` as in the request; "*" stands for any text. Without a failure: status 500. */
    fail: (path: string, failure?: Failure) => marketplace.failures.fail(path, failure),
    /** Ends the failure of a path, or all. */
    recover: (path?: string) => marketplace.failures.recover(path),
    /** The code of the latest SMS to a number. */
    codeSentTo: (phone: string) => marketplace.state.messages.find((sms) => sms.phone === phone)?.otp,
  };
}
