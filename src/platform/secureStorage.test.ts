/*
 * Makes key generation fail to check how `secureStorage` recovers.
 */
import { secureStorage } from './secureStorage';

test('a key store that has failed is retried at once, and again at the next use', async () => {
  const makeKey = jest.spyOn(crypto.subtle, 'generateKey');
  const failure = new Error('The browser’s database has failed');
  // One failure meets the first attempt, the other its retry.
  makeKey.mockRejectedValueOnce(failure).mockRejectedValueOnce(failure);
  await expect(secureStorage.set('login_data', '{}')).rejects.toBe(failure);

  // Succeeds only if the rejected key promise was forgotten.
  makeKey.mockRejectedValueOnce(failure);
  await secureStorage.set('login_data', '{}');
  expect(await secureStorage.get('login_data')).toBe('{}');
});
