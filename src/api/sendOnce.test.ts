/*
 * Checks `sendOnce`, `orFound` and the queue of questions against a fake service in memory. A
 * typical test loses an answer, which leaves a doubt, and then sends again to see whether the
 * service is searched, the employer asked or the request sent. Doubts outlive a call, so each test
 * uses its own `about` names, and what one test leaves behind can't settle another's attempt.
 */
import { type ApiResult, failed, success } from '@/core/ApiResult';
import { askEmployer, question } from '@/core/question';
import { forgetAccountData } from '@/core/session/accountData';
import { LoginModel } from '@/core/session/LoginModel';
import { orFound, sendOnce, type Sight } from './sendOnce';
import { answerQuestion } from '../../jest/answerQuestion';
import { signInAs } from '../../jest/signInAs';
import { waitFor } from '../../jest/waitFor';

const lost = failed('timeout', 'late');
/**
 * Never settles, so only the time limit can end a look that uses it.
 */
const hang = () => new Promise<never>(() => {});

/** A fake service: `send` takes its answer as an argument, and `setSight` replaces what `look` finds. */
function fakeService() {
  const arrived: string[] = [];
  let sight: Sight<string> | undefined;
  return {
    arrived,
    setSight: (fixed: Sight<string> | undefined) => (sight = fixed),
    // `answer` and `arrives` are independent: a request can arrive while its answer is lost, or be
    // lost together with it.
    send: (about: string, content: string, answer: ApiResult<string> = success(content), arrives = true) =>
      sendOnce<string, string>({
        about,
        content,
        send: async () => {
          if (arrives) arrived.push(content);
          return answer;
        },
        look: async (sent) => sight ?? (arrived.includes(sent) ? { found: sent } : 'absent'),
      }),
  };
}

beforeEach(() => signInAs(4211));

it('finds what arrived although its answer was lost, at once or before the next attempt', async () => {
  const service = fakeService();
  expect(await service.send('a', 'one', lost)).toMatchObject({ data: 'one' });
  expect(await service.send('a', 'two', lost, false)).toMatchObject({ outcome: 'unknown' });
  service.arrived.push('two');
  // The doubt about "two" is settled first, so the corrected text isn't sent, and `earlier` tells
  // the caller which content the service has.
  expect(await service.send('a', 'two, corrected')).toMatchObject({ data: 'two', earlier: 'two' });
  expect(await service.send('a', 'three')).toEqual(success('three'));
  expect(service.arrived).toEqual(['one', 'two', 'three']);
});

it('sends again what did not arrive, and asks the employer only once if the service can’t tell', async () => {
  const service = fakeService();
  await service.send('b', 'one', lost, false);
  await service.send('b', 'one', lost, false);
  service.setSight('unclear');
  const declined = service.send('b', 'one');
  await answerQuestion(false);
  expect(await declined).toMatchObject({ kind: 'declined' });
  expect(service.arrived).toEqual([]);

  const refused = service.send('b', 'one', failed('no'), false);
  await answerQuestion(true);
  expect(await refused).toMatchObject({ outcome: 'refused' });
  // The "yes" has marked the older doubts as decided. Their sight is still "unclear", but that
  // leads to no second question, so nothing has to answer one here.
  expect(await service.send('b', 'one')).toMatchObject({ data: 'one' });
  expect(service.arrived).toEqual(['one']);
});

it('sends nothing after a "yes" if the first attempt has arrived while the question was open', async () => {
  const service = fakeService();
  await service.send('f', 'one', lost, false);
  service.setSight('unclear');
  const again = service.send('f', 'one, corrected');
  // The first look must have returned "unclear" before the sight changes; otherwise no question
  // would open.
  await waitFor(() => expect(question.get()).not.toBeNull());
  service.setSight({ found: 'one' });
  await answerQuestion(true);
  expect(await again).toMatchObject({ data: 'one', earlier: 'one' });
  expect(service.arrived).toEqual([]);
});

it('still looks for the first attempt after the second one was refused', async () => {
  const service = fakeService();
  await service.send('e', 'one', lost, false);
  // A refusal ends only the doubt of this second attempt. The one of the first stays and finds the
  // late arrival below.
  expect(await service.send('e', 'one', failed('no'), false)).toMatchObject({ outcome: 'refused' });
  service.arrived.push('one');
  expect(await service.send('e', 'one')).toMatchObject({ data: 'one', earlier: 'one' });
  expect(service.arrived).toEqual(['one']);
});

it.each([
  ['what must not exist twice', () => sendOnce({ about: 'd', content: 1, send: async () => lost, look: hang })],
  ['what can safely be repeated', () => orFound(Promise.resolve(lost), hang)],
])('looks for %s for at most ten seconds after its answer was lost', async (_, send) => {
  jest.useFakeTimers();
  const result = send();
  await jest.advanceTimersByTimeAsync(10_500);
  jest.useRealTimers();
  // The same object, not a copy: a look that runs out of time counts as "unclear", which leaves
  // the result as it was, whereas "absent" would copy it.
  expect(await result).toBe(lost);
});

it('asks the employer one question at a time, and answers the rest with "no" at a logout', async () => {
  const answers = ['One?', 'Two?', 'Three?'].map((text) => askEmployer(text));
  for (const text of ['One?', 'Two?']) {
    expect(question.get()?.text).toBe(text);
    question.get()!.answer(true);
  }
  forgetAccountData();
  expect([await Promise.all(answers), question.get()]).toEqual([[true, true, false], null]);
});

it('keeps doubts apart by thing and employer, also after a sign-out', async () => {
  const service = fakeService();
  service.setSight('unclear');
  await service.send('c', 'one', lost);
  expect(await service.send('another', 'one')).toMatchObject({ data: 'one' });
  signInAs(4213);
  expect(await service.send('c', 'one')).toMatchObject({ data: 'one' });
  LoginModel.setDataWithoutFlagSmith(null);
  signInAs(4211);
  // The fake now searches `arrived` again, which holds "one", so the old doubt of employer 4211
  // finds it and "two" isn't sent.
  service.setSight(undefined);
  expect(await service.send('c', 'two')).toMatchObject({ earlier: 'one' });
});

it('sends nothing if another employer signs in while it looks for earlier attempts', async () => {
  const service = fakeService();
  const sent = service.send('g', 'one');
  // `sendOnce` has read the employer's id before its first `await`, so this sign-in falls between
  // its two readings.
  signInAs(4213);
  expect(await sent).toMatchObject({ kind: 'signedOut' });
  expect(service.arrived).toEqual([]);
});
