import { NoAnswer } from './NoAnswer';
import { sendHttp } from './sendHttp';

test.each(['a new', 'an old'])('a request to a service that hangs ends in %s browser', async (age) => {
  if (age === 'an old') Reflect.deleteProperty(AbortSignal, 'timeout');
  jest.spyOn(globalThis, 'fetch').mockImplementation(
    (_, options) =>
      new Promise((_resolve, reject) => {
        options?.signal?.addEventListener('abort', () => reject(new Error('The browser’s own words')));
      }),
  );
  const answer = sendHttp({ method: 'GET', address: 'https://marketplace.example/', headers: {}, timeout: 50 });
  await expect(answer).rejects.toEqual(new NoAnswer('late'));
});
