/*
 * Runs `codeUpdates.sync` with a mocked updater and a mocked alert, and checks which buttons are
 * offered, which statuses are reported and how often the app restarts. The module keeps its
 * restart flags from one test to the next. The last test ends with restarts forbidden, so a test
 * added after it that expects a postponable restart has to call `allowRestart` first.
 */
import * as Updates from 'expo-updates';
import { Alert } from 'react-native';
import { codeUpdates } from './codeUpdates.android';

jest.mock('expo-updates', () => ({
  isEnabled: true,
  checkForUpdateAsync: jest.fn(),
  fetchUpdateAsync: jest.fn(),
  reloadAsync: jest.fn(async () => {}),
}));

it.each([
  ['is optional can be postponed', 'false', 'Later', ['Later', 'Download'], [], 0],
  ['is optional waits for the next start', 'false', 'Download', ['Later', 'Download'], ['downloading', 'installed'], 0],
  ['is mandatory restarts the app', 'true', 'Download', ['Download'], ['downloading', 'installed'], 1],
])('an update that %s', async (_, mandatory, answer, choices, steps, restarts) => {
  const manifest = { metadata: { mandatory } };
  jest.mocked(Updates.checkForUpdateAsync).mockResolvedValue({ isAvailable: true, manifest } as never);
  jest.mocked(Updates.reloadAsync).mockClear();
  const offered: unknown[] = [];
  // Presses the chosen button while `alert` is still running. Without a press, the promise that
  // `sync` awaits would never settle.
  jest.spyOn(Alert, 'alert').mockImplementation((_title, _message, buttons = []) => {
    offered.push(...buttons.map(({ text }) => text));
    buttons.find(({ text }) => text === answer)?.onPress?.();
  });
  const told: string[] = [];
  await codeUpdates.sync({ asksFirst: true, waitsForScreens: true }, (status) => told.push(status));
  expect([offered, told, jest.mocked(Updates.reloadAsync).mock.calls.length]).toEqual([choices, steps, restarts]);
});

it('postpones the restart until the screen that forbids it is left, unless told not to wait for screens', async () => {
  const manifest = { metadata: { mandatory: 'true' } };
  jest.mocked(Updates.checkForUpdateAsync).mockResolvedValue({ isAvailable: true, manifest } as never);
  const restart = jest.mocked(Updates.reloadAsync).mockClear();
  codeUpdates.disallowRestart();
  await codeUpdates.sync({ asksFirst: false, waitsForScreens: true }, () => {});
  expect(restart).not.toHaveBeenCalled();
  // The first call makes the restart that is due and clears that mark, so the second must not
  // restart again.
  codeUpdates.allowRestart();
  codeUpdates.allowRestart();
  expect(restart).toHaveBeenCalledTimes(1);

  codeUpdates.disallowRestart();
  await codeUpdates.sync({ asksFirst: false, waitsForScreens: false }, () => {});
  // The mock isn't cleared in between: one restart from above, plus one here in spite of the ban.
  expect(restart).toHaveBeenCalledTimes(2);
});
