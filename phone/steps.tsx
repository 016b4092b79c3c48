import { fireEvent, render, screen, within } from '@testing-library/react-native';
import { reaction } from 'mobx';
import { DeviceEventEmitter } from 'react-native';
import { storageKeys } from '@/core/session/keys';
import { signedOutRecord } from '@/core/session/LoginData';
import { toast } from '@/core/showToast';
import * as crashReports from '@/platform/crashReports';
import * as waiting from '@/platform/withTimeLimit';
import { waitFor } from '../jest/waitFor';
import { phone, setAppState } from './nativeModules';

// Screens are compiled when they first open. Without Jest's cache, a busy machine takes minutes for that.
jest.setTimeout(60 * patience);
// The app's own time limits would run out meanwhile.
jest.spyOn(waiting, 'withTimeLimit').mockImplementation((work) => work);

/** Messages to the employer, warnings, errors and crash reports. None of them belongs to a walk. */
const problems: string[] = [];
const note =
  (kind: string) =>
  (...details: unknown[]) =>
    void problems.push([kind, ...details.map((detail) => (detail instanceof Error ? detail.stack : detail))].join(' '));
jest.spyOn(console, 'warn').mockImplementation(note('Warning:'));
jest.spyOn(console, 'error').mockImplementation(note('Error:'));
jest.spyOn(crashReports, 'captureException').mockImplementation(note('Crash report:'));
jest.spyOn(crashReports, 'captureCrash').mockImplementation(async (error) => note('Crash report:')(error));
reaction(
  () => toast.text,
  (text) => note('Message:')(text),
);
afterEach(() => expect(problems).toEqual([]));

/** Stores the sign-in of an employer who has used the app before. */
export function haveSignedIn(userId: number): void {
  const record = { ...signedOutRecord(), userId, token: { access_token: `tok-${userId}` } };
  phone.secrets.set(storageKeys.LOGIN_DATA, JSON.stringify(record));
  phone.permissions.add('android.permission.POST_NOTIFICATIONS');
}

/**
 * Opens a screen of the app, and returns what ends it. The app keeps its state, such as the sign-in, until the test file
 * ends. So each walk needs a file of its own.
 */
export async function openApp() {
  const { Root } = await import('@/app/Root');
  setAppState('active');
  return render(<Root />);
}

/** The newest window, such as a dialog. It covers everything else. */
const front = () => within(screen.UNSAFE_queryAllByType('Modal' as never).at(-1) ?? screen.root);

type Name = string | RegExp;

/** Presses the first button with this name, or the first element with another role. */
export const press = async (name: Name, role: 'button' | 'checkbox' | 'radio' | 'tab' = 'button'): Promise<void> =>
  fireEvent.press(await waitFor(() => front().getAllByRole(role, { name, disabled: false })[0]!));

export const enter = async (label: Name, text: string): Promise<void> =>
  fireEvent.changeText(await waitFor(() => front().getByLabelText(label)), text);

export const see = (text: Name) => waitFor(() => front().getByText(text));

export const pressBack = () => DeviceEventEmitter.emit('hardwareBackPress');

export const followLink = (url: string) => DeviceEventEmitter.emit('url', { url });

const { ExpoNotificationsEmitter, ExpoTaskManager } = globalThis.expo.modules;

/** Delivers a push message while no screen of the app is visible. Android runs the app's code for it. */
export async function receivePush(data: Record<string, string>): Promise<void> {
  setAppState('background');
  await import('@/app/Root');
  ExpoTaskManager.emit(ExpoTaskManager.EVENT_NAME, {
    data: { data: { dataString: null, ...data }, sentTime: Date.now() },
    error: null,
    executionInfo: { eventId: '1', taskName: 'push-message' },
  });
  await waitFor(() => expect(phone.notifications).not.toEqual([]));
}

/** Taps the notification. That brings an open screen to the front. Without one, `openApp` has to follow. */
export function tapNotification(): void {
  const { identifier, content } = phone.notifications.pop()!;
  const { data, ...shown } = content;
  const request = { identifier, content: { ...shown, dataString: JSON.stringify(data) } };
  const actionIdentifier = 'expo.modules.notifications.actions.DEFAULT';
  phone.lastTap = { actionIdentifier, notification: { date: Date.now(), request } };
  ExpoNotificationsEmitter.emit('onDidReceiveNotificationResponse', phone.lastTap);
  setAppState('active');
}
