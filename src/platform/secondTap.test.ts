/*
 * Plays timed touches against `dropSecondTaps`, with a bare EventTarget as the document and fake
 * timers as the clock. Each case lists its taps as time, element met and an optional x, then the
 * times of the clicks whose default action must survive.
 */
import { dropSecondTaps } from './secondTap';

const page = new EventTarget();
beforeAll(() => {
  jest.useFakeTimers();
  // Two nested frames of 16 ms put the drawing of a tap's result 32 ms after it, so a tap at 0
  // guards its place until 432.
  Object.assign(globalThis, { document: page, requestAnimationFrame: (draw: () => void) => setTimeout(draw, 16) });
});

const buttonNamed = (ariaLabel: string, testid?: string) => {
  const button = { ariaLabel, dataset: { testid }, closest: () => button };
  return button;
};
const nextPage = buttonNamed('Next page');
const rating = buttonNamed('Relevant');
const back = buttonNamed('Back');
const backOfScreenBelow = buttonNamed('Back');
const post = buttonNamed('Post');
/**
 * Yields the same object as `post` but changes its name at that moment, so only the name can tell
 * the two taps apart.
 */
const renamed = { closest: () => Object.assign(post, { ariaLabel: 'Pay' }) };
const day = buttonNamed('15 October', '15');
const chosenDay = buttonNamed('15 October selected', '15');

type Taps = [at: number, met: object, x?: number][];

it.each<[string, Taps, number[]]>([
  [
    'is dropped if another button has appeared there',
    [
      [0, back],
      [150, backOfScreenBelow],
    ],
    [0],
  ],
  [
    'is dropped if the button has another name by now',
    [
      [0, post],
      [150, renamed],
    ],
    [0],
  ],
  [
    'is dropped, and so is a third quick one',
    [
      [0, nextPage],
      [400, rating],
      [800, rating],
    ],
    [0],
  ],
  [
    'is dropped, but not a third one after a pause',
    [
      [0, nextPage],
      [150, rating],
      [650, rating],
    ],
    [0, 650],
  ],
  [
    'counts in another place',
    [
      [0, nextPage],
      [150, rating, 90],
    ],
    [0, 150],
  ],
  [
    'counts on the same button',
    [
      [0, nextPage],
      [150, nextPage],
      [300, nextPage],
    ],
    [0, 150, 300],
  ],
  [
    'counts on the day of a calendar that the first one has selected',
    [
      [0, day],
      [150, chosenDay],
    ],
    [0, 150],
  ],
])('the second of two quick taps %s', (_, taps, counted) => {
  // The filter remembers its last tap between cases. This pause runs that tap's pending frames and
  // then outlasts its 400 ms.
  jest.advanceTimersByTime(1000);
  const start = performance.now();
  const stop = dropSecondTaps();
  const clicks = taps.map(([at, met, clientX = 50]) => {
    jest.advanceTimersByTime(start + at - performance.now());
    page.dispatchEvent(Object.assign(new Event('pointerdown'), { pointerType: 'touch' }));
    const click = new Event('click', { cancelable: true });
    // The filter subtracts `performance.now()` from the time stamp, so both must follow the fake
    // clock.
    Object.defineProperties(click, { target: { value: met }, timeStamp: { value: performance.now() } });
    page.dispatchEvent(Object.assign(click, { clientX, clientY: 50 }));
    return { at, isDropped: click.defaultPrevented };
  });
  stop();
  expect(clicks.filter(({ isDropped }) => !isDropped).map(({ at }) => at)).toEqual(counted);
});
