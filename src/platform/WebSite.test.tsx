/*
 * Checks `WebSite` in its browser and phone versions, and how a site and a map recover when
 * Android ends their web view. The native view is replaced by a plain element, which the tests
 * find by its label and send events to. Results are read from the mocks for the view's methods,
 * links and the back key. The tests share these mocks, so their calls are cleared before each one.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { createElement, type Ref, useImperativeHandle } from 'react';
import { onBackKey } from './backKey';
import { openAddress } from './links';
import { MapView } from './MapView';
import { WebSite } from './WebSite';
import { WebSite as PhoneWebSite } from './WebSite.android';

/**
 * Jest moves `jest.mock` above the imports and lets its factories use outside variables only if
 * their names begin with `mock`. All views share these two functions.
 */
const mockView = { goBack: jest.fn(), injectJavaScript: jest.fn() };
const mockWebView = ({ ref, ...props }: { ref: Ref<object> }) => {
  useImperativeHandle(ref, () => mockView);
  return createElement('WebView', props);
};
// The inner function looks up `mockWebView` when a view is drawn. The factory itself runs during
// the imports, before that constant has a value.
jest.mock('react-native-webview', () => ({ __esModule: true, default: (props: never) => mockWebView(props) }));
// `MapView` would get the browser's iframe here. With the phone's page it runs in the mocked web
// view.
jest.mock('./WebPage', () => jest.requireActual('./WebPage.android'));
jest.mock('./links', () => ({ openAddress: jest.fn(async () => {}) }));
// The effect in the phone's `WebSite` returns the result of `onBackKey` as its cleanup, so the
// mock has to return a function.
jest.mock('./backKey', () => ({ onBackKey: jest.fn(() => () => {}) }));

// Clears the recorded calls but keeps the implementations given above.
beforeEach(jest.clearAllMocks);

const onMessage = jest.fn();
const site = { address: 'https://tips.example/employers/?data=x', title: 'Tips', isInFront: true, onMessage };

// The refused rows each come close to the address: it appears in the query, as the start of a
// longer host or before an @, or differs by scheme or port. A blank page has the origin 'null'.
it.each([
  ['https://tips.example', 'https://tips.example/another?page=2', true],
  ['https://other.example', 'https://other.example/?from=https://tips.example/', false],
  ['https://tips.example.other.example', 'https://tips.example@other.example/', false],
  ['http://tips.example', 'http://tips.example/employers/', false],
  ['https://tips.example:8080', 'https://tips.example:8080/employers/', false],
  ['null', 'about:blank', false],
])('takes messages only from pages of its own site: %s', (origin, url, isHeard) => {
  const listen = jest.fn();
  // Records the listeners instead of adding them, so that the handler for 'message' can be called
  // directly with any origin.
  Object.assign(window, { addEventListener: listen, removeEventListener: jest.fn() });
  render(<WebSite {...site} />);
  const [, hear] = listen.mock.calls.find(([name]) => name === 'message') as [string, (event: object) => void];
  hear({ origin, data: 'in a browser' });

  render(<PhoneWebSite {...site} />);
  fireEvent(screen.getByLabelText('Tips'), 'message', { nativeEvent: { url, data: 'on a phone' } });
  // The browser version goes by the message's origin, the phone version by the page's address.
  // Both have to decide alike.
  expect(onMessage.mock.calls).toEqual(isHeard ? [['in a browser'], ['on a phone']] : []);
});

it('reports on a phone that the page has failed, or that another site has answered in its place', () => {
  const onFailure = jest.fn();
  render(<PhoneWebSite {...site} onFailure={onFailure} />);
  const view = screen.getByLabelText('Tips');
  fireEvent(view, 'httpError');
  fireEvent(view, 'error');
  // This is the view's first 'loadEnd', the one at which an answer from another site counts as a
  // failure.
  fireEvent(view, 'loadEnd', { nativeEvent: { url: 'http://hotel.example/welcome' } });
  expect(onFailure).toHaveBeenCalledTimes(3);
  // After the first page, a link may lead to another site.
  fireEvent(view, 'loadEnd', { nativeEvent: { url: 'https://other.example/' } });
  expect(onFailure).toHaveBeenCalledTimes(3);
});

it('goes back from page to page with a phone’s back key, and leaves the site from its first page', () => {
  const onLeave = jest.fn();
  render(<PhoneWebSite {...site} onLeave={onLeave} />);
  // The mock doesn't call the handler, so the test takes it from the recorded call. It can be
  // pressed repeatedly, since it reads the current page from a ref.
  const [press] = jest.mocked(onBackKey).mock.lastCall!;
  const view = screen.getByLabelText('Tips');
  fireEvent(view, 'navigationStateChange', { canGoBack: true });
  press();
  expect([mockView.goBack.mock.calls.length, onLeave.mock.calls.length]).toEqual([1, 0]);
  fireEvent(view, 'navigationStateChange', { canGoBack: false });
  press();
  expect([mockView.goBack.mock.calls.length, onLeave.mock.calls.length]).toEqual([1, 1]);
});

it('reports on a phone that a tap has led on to another page or app, but not that the first page has led on by itself', () => {
  const onProceed = jest.fn();
  render(<PhoneWebSite {...site} onLeave={jest.fn()} onProceed={onProceed} />);
  const view = screen.getByLabelText('Tips');
  const open = (page: string) =>
    fireEvent(view, 'navigationStateChange', { url: site.address + page, canGoBack: true });
  // Doesn't count, as nothing was touched yet. After the touch the same address comes again, which
  // isn't a next page.
  open('#methods');
  fireEvent(view, 'touchStart');
  open('#methods');
  // Back forgets the touch, so the two pages that follow don't count as progress.
  jest.mocked(onBackKey).mock.lastCall![0]();
  open('');
  open('#methods');
  expect(onProceed).not.toHaveBeenCalled();
  fireEvent(view, 'touchStart');
  open('#bank');
  for (const url of ['https://bank.example/slow', 'upi://pay?am=499']) view.props.onShouldStartLoadWithRequest({ url });
  fireEvent(view, 'openWindow', { nativeEvent: { targetUrl: 'upi://pay?am=499' } });
  // One call each for '#bank', the slow page, the payment app and the new window.
  expect(onProceed).toHaveBeenCalledTimes(4);
});

it('opens links for a new window in the same one on a phone, since only that one has the sign-in', () => {
  render(<PhoneWebSite {...site} />);
  const view = screen.getByLabelText('Tips');
  // One address of each kind: a web page opens in place, `javascript:` and `about:` are ignored,
  // and the phone number goes to `openAddress`.
  const addresses = ['https://bank.example/?a="b"', 'javascript:alert(1)', 'about:blank', 'tel:180012345'];
  for (const targetUrl of addresses) fireEvent(view, 'openWindow', { nativeEvent: { targetUrl } });
  // The quotes in the address arrive escaped, so the injected script remains a single valid call.
  expect(mockView.injectJavaScript.mock.calls).toEqual([['location.assign("https://bank.example/?a=\\"b\\""); true;']]);
  expect(jest.mocked(openAddress).mock.calls).toEqual([['tel:180012345']]);
});

describe('after Android has ended the process of a web view', () => {
  it('a site goes on with its last page, which the back key leaves', () => {
    const onLeave = jest.fn();
    render(<PhoneWebSite {...site} onLeave={onLeave} />);
    const view = screen.getByLabelText('Tips');
    const url = 'https://bank.example/confirm';
    fireEvent(view, 'navigationStateChange', { url, canGoBack: true });
    fireEvent(view, 'renderProcessGone');
    // The restart changes the key, which mounts a new element. Its source is the last page, not
    // the site's first address.
    expect(screen.getByLabelText('Tips')).not.toBe(view);
    expect(screen.getByLabelText('Tips').props.source).toEqual({ uri: url });
    // The new view has no history. Although the last state said `canGoBack: true`, the back key
    // must leave the site instead of calling `goBack`.
    jest.mocked(onBackKey).mock.lastCall![0]();
    expect(onLeave).toHaveBeenCalledTimes(1);
  });

  it('a map shows its area again', () => {
    const place = { latitude: 19, longitude: 72 };
    const area = { ...place, latitudeDelta: 1, longitudeDelta: 1 };
    render(<MapView area={area} marker={place} title="Map" onMarkerDrop={jest.fn()} />);
    const view = screen.getByLabelText('Map');
    // The second round runs in the view that replaced the first. Area and marker are unchanged, so
    // it is the new `readyAt` that makes `MapView` post them again.
    for (const readyAt of [1, 2]) {
      mockView.injectJavaScript.mockClear();
      fireEvent(screen.getByLabelText('Map'), 'message', { nativeEvent: { data: JSON.stringify({ readyAt }) } });
      expect(mockView.injectJavaScript).toHaveBeenCalledWith(expect.stringContaining('latitudeDelta'));
      fireEvent(screen.getByLabelText('Map'), 'renderProcessGone');
    }
    expect(screen.getByLabelText('Map')).not.toBe(view);
  });
});
