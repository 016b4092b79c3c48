/*
 * Checks both ends of the path from the video page to LearningVideo. The first test feeds messages
 * to the component through a mocked WebPage, and the second runs the script from embedVideo with
 * faked browser objects. The text 'videoEvent_0' ties them together: the page has to send exactly
 * what the component waits for.
 */
import { act, render } from '@testing-library/react-native';
import { runInNewContext } from 'node:vm';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import type { WebPageProps } from '@/platform/interfaces';
import { embedVideo } from './embedVideo';
import { LearningVideo } from './LearningVideo';

/**
 * Takes the onMessage of the latest rendered WebPage, so it can be called only after render().
 */
let tell: WebPageProps['onMessage'];
jest.mock('@/platform/WebPage', () => ({
  WebPage: ({ onMessage }: WebPageProps) => {
    tell = onMessage;
    return null;
  },
}));

it('closes 200 ms after the end of the video, and ignores all other messages', () => {
  jest.useFakeTimers();
  const logEvent = jest.spyOn(AppAnalytics, 'logEvent').mockReturnValue();
  const events = () => logEvent.mock.calls.map(([name]) => name);
  const close = jest.fn();
  render(<LearningVideo fromVC onCrossClick={() => {}} onEnd={close} />);

  // Some of these come close to the end message: a looser comparison, by prefix or by number,
  // would accept 'videoEvent_00'.
  for (const message of ['videoEvent_1', 'videoEvent_2', 'videoEvent_-1', 'videoEvent_00', '0', '{"height":1}'])
    tell(message);
  act(() => jest.runAllTimers());
  expect(events()).toEqual(['land_on_vc_video_modal']);
  expect(close).not.toHaveBeenCalled();

  // Tests the delay from both sides: nothing at 199 ms, then one call of onEnd at 200 ms.
  tell('videoEvent_0');
  act(() => jest.advanceTimersByTime(199));
  expect(close).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(1));
  expect(close).toHaveBeenCalledTimes(1);
  expect(events()).toEqual(['land_on_vc_video_modal', 'vc_video_ended']);
});

it('the player’s page reports its state to the app, on the phone and in a browser', () => {
  const [, script = ''] = /<script>(.*)<\/script>/s.exec(embedVideo('v1', '100%', 300)) ?? [];
  const play = (channels: object) => {
    // The script is expected to put its own function in place of this empty one, which is called
    // below once the script has run.
    const window = { onVideoPlayerReady: () => {}, ...channels };
    const firstScript = { parentNode: { insertBefore() {} } };
    const document = { createElement: () => ({}), getElementsByTagName: () => [firstScript] };
    // Reports state 0 as soon as it is constructed, so no video has to load or play.
    const VideoPlayer = function (_: string, { events }: { events: { onStateChange(event: object): void } }) {
      events.onStateChange({ data: 0 });
    };
    runInNewContext(script, { window, document, VideoPlayer });
    window.onVideoPlayerReady();
  };
  const phone = jest.fn();
  const browser = jest.fn();
  // With both channels present, the message has to go to ReactNativeWebView alone. With just the
  // parent, it goes there, with '*' as the target origin.
  play({ parent: { postMessage: browser }, ReactNativeWebView: { postMessage: phone } });
  expect([phone.mock.calls, browser.mock.calls]).toEqual([[['videoEvent_0']], []]);
  play({ parent: { postMessage: browser } });
  expect(browser.mock.calls).toEqual([['videoEvent_0', '*']]);
});
