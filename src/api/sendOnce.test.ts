import { type ApiResult, failed, success } from '@/core/ApiResult';
import { askEmployer, question } from '@/core/question';
import { forgetAccountData } from '@/core/session/accountData';
import { LoginModel } from '@/core/session/LoginModel';
import { orFound, sendOnce, type Sight } from './sendOnce';
import { answerQuestion } from '../../jest/answerQuestion';
import { signInAs } from '../../jest/signInAs';

const lost = failed('timeout', 'late');
const hang = () => new Promise<never>(() => {});

/** A service that keeps what it is sent, answers as it is told to, and can be looked at. */
function serviceOf() {
  const arrived: string[] = [];
  let sight: Sight<string> | undefined;
  return {
    arrived,
    see: (seen: Sight<string> | undefined) => (sight = seen),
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

it('finds what has arrived without an answer, at once or before it would be sent again', async () => {
  const service = serviceOf();
  expect(await service.send('a', 'one', lost)).toMatchObject({ data: 'one' });
  expect(await service.send('a', 'two', lost, false)).toMatchObject({ outcome: 'unknown' });
  service.arrived.push('two');
  expect(await service.send('a', 'two, corrected')).toMatchObject({ data: 'two', earlier: 'two' });
  expect(await service.send('a', 'three')).toEqual(success('three'));
  expect(service.arrived).toEqual(['one', 'two', 'three']);
});

it('sends again what isn’t there, and asks where nobody can tell: once for each that got lost', async () => {
  const service = serviceOf();
  await service.send('b', 'one', lost, false);
  await service.send('b', 'one', lost, false);
  service.see('unclear');
  const declined = service.send('b', 'one');
  await answerQuestion(false);
  expect(await declined).toMatchObject({ kind: 'declined' });
  expect(service.arrived).toEqual([]);

  const refused = service.send('b', 'one', failed('no'), false);
  await answerQuestion(true);
  expect(await refused).toMatchObject({ outcome: 'refused' });
  expect(await service.send('b', 'one')).toMatchObject({ data: 'one' });
  expect(service.arrived).toEqual(['one']);
});

it('goes on looking for the first try after a second one was refused', async () => {
  const service = serviceOf();
  await service.send('e', 'one', lost, false);
  expect(await service.send('e', 'one', failed('no'), false)).toMatchObject({ outcome: 'refused' });
  service.arrived.push('one');
  expect(await service.send('e', 'one')).toMatchObject({ data: 'one', earlier: 'one' });
  expect(service.arrived).toEqual(['one']);
});

it.each([
  ['what must not be there twice', () => sendOnce({ about: 'd', content: 1, send: async () => lost, look: hang })],
  ['what may be sent again', () => orFound(Promise.resolve(lost), hang)],
])('looks for %s no longer than ten seconds once its answer is lost', async (_, send) => {
  jest.useFakeTimers();
  const result = send();
  await jest.advanceTimersByTimeAsync(10_500);
  jest.useRealTimers();
  expect(await result).toBe(lost);
});

it('asks one question after the other, and a logout answers the rest', async () => {
  const answers = ['One?', 'Two?', 'Three?'].map((text) => askEmployer(text));
  for (const text of ['One?', 'Two?']) {
    expect(question.get()?.text).toBe(text);
    question.get()!.answer(true);
  }
  forgetAccountData();
  expect([await Promise.all(answers), question.get()]).toEqual([[true, true, false], null]);
});

it('keeps each doubt for its thing and its employer, over a sign-out', async () => {
  const service = serviceOf();
  service.see('unclear');
  await service.send('c', 'one', lost);
  expect(await service.send('another', 'one')).toMatchObject({ data: 'one' });
  signInAs(4213);
  expect(await service.send('c', 'one')).toMatchObject({ data: 'one' });
  LoginModel.setDataWithoutFlagSmith(null);
  signInAs(4211);
  service.see(undefined);
  expect(await service.send('c', 'two')).toMatchObject({ earlier: 'one' });
});
