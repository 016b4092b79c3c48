/*
 * Checks the widgets that advertise plans: countdowns, carousels and banners. Time is simulated:
 * the clock starts at `NOW` and moves only when `pass` advances it, which also runs the timers
 * that are due. The expected texts and scroll positions therefore follow exactly from the
 * milliseconds passed. Navigation is real in the test about covered screens, and mocked where only
 * the call matters.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, Text, View } from 'react-native';
import { AppConstants } from '@/core/AppConstants';
import { navigation, navigationRef } from '@/core/navigation/navigation';
import { Carousel } from './Carousel';
import { CountDown } from './CountDown';
import { CTABanner } from './CTABanner';
import { PlansBannerWrapper } from './PlansBannerWrapper';

const NOW = Date.parse('2026-01-15T10:00:00Z');
const HOUR = 3_600_000;

// Sets `Date.now()` as well as the timers, so a target can be given relative to `NOW`.
beforeEach(() => jest.useFakeTimers({ now: NOW }));
afterEach(() => jest.useRealTimers());

/**
 * `act` applies the state updates of the timers before the next query.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

// Parts of a second are rounded down, so 999 ms left already count as expired, while 1000 ms show
// one second. From 24 hours on, only whole days are shown: 3 days and 1 hour give "3 days". Text
// can be epoch milliseconds or a date, and unreadable or empty text counts as expired.
it.each([
  [NOW + 999, 'EXPIRED!'],
  [NOW + 1000, '0 Hrs: 0 Mins: 1 Secs'],
  [new Date(NOW + 24 * HOUR - 1000), '23 Hrs: 59 Mins: 59 Secs'],
  [String(NOW + 24 * HOUR), 'Valid for 1 days'],
  ['2026-01-18T11:00:00Z', 'Valid for 3 days'],
  [NOW - 50 * HOUR, 'EXPIRED!'],
  ['next week', 'EXPIRED!'],
  ['', 'EXPIRED!'],
])('the countdown to %s shows %j', (targetDate, text) => {
  render(<CountDown targetDate={targetDate} />);
  screen.getByText(text);
});

it('counts down every second, and starts again for another target', () => {
  const { rerender } = render(<CountDown targetDate={NOW + 3000} />);
  pass(1000);
  screen.getByText('0 Hrs: 0 Mins: 2 Secs');
  // One second has passed since `NOW`, so exactly one hour is left of this target.
  rerender(<CountDown targetDate={NOW + HOUR + 1000} />);
  screen.getByText('1 Hrs: 0 Mins: 0 Secs');
  pass(2 * HOUR);
  screen.getByText('EXPIRED!');
});

it('a carousel shows the items in a loop, also after some were removed or added', () => {
  const carousel = (data: string[]) => (
    <Carousel data={data} length={data.length} contentWidth={100} renderItemView={(item) => <Text>{item}</Text>} />
  );
  const { rerender } = render(carousel(['a', 'b', 'c']));
  // The spy needs the mounted instance, so it can only be set after the first render.
  const scrollTo = jest.spyOn(screen.UNSAFE_getByType(ScrollView).instance, 'scrollTo');
  // `splice(0)` also empties the list of calls, so the next check sees only newer positions.
  const positions = () => scrollTo.mock.calls.splice(0).map(([to]) => (to as { x: number }).x);

  pass(4 * 3000);
  // One step of 100 every 3 seconds; after the third item at 200, it returns to 0.
  expect(positions()).toEqual([100, 200, 0, 100]);
  rerender(carousel(['a', 'b']));
  pass(2 * 3000);
  // The carousel stood at the second item, which is now the last one, so the next step goes to 0.
  expect(positions()).toEqual([0, 100]);
  rerender(carousel(['a', 'b', 'c', 'd']));
  pass(3 * 3000);
  // It goes on from the second item at 100, so the added items at 200 and 300 come next.
  expect(positions()).toEqual([200, 300, 0]);
});

it('carousels and countdowns pause while another screen covers them, and then go on', () => {
  const Stack = createNativeStackNavigator();
  const Offers = () => (
    <>
      <Carousel data={['a', 'b', 'c']} length={3} contentWidth={100} renderItemView={(item) => <Text>{item}</Text>} />
      <CountDown targetDate={NOW + HOUR} />
    </>
  );
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Drawer" component={Offers} />
        <Stack.Screen name="PackageList">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const scrollTo = jest.spyOn(screen.UNSAFE_getByType(ScrollView).instance, 'scrollTo');
  pass(3000);
  act(() => navigation.navigate('PackageList'));
  pass(60_000);
  // The text still shows the 3 seconds that passed before the screen was covered, not the 60 after
  // that. The covered screen counts as hidden, so the query has to include hidden elements.
  screen.getByText('0 Hrs: 59 Mins: 57 Secs', { includeHiddenElements: true });
  expect(scrollTo).toHaveBeenCalledTimes(1);

  act(() => navigation.pop());
  // The countdown catches up at once on return: 3600 - 63 = 3537 seconds, which is 58 minutes and
  // 57 seconds.
  screen.getByText('0 Hrs: 58 Mins: 57 Secs');
  pass(3000);
  // The carousel doesn't catch up. It takes its second step, from 100 to 200.
  expect(scrollTo).toHaveBeenLastCalledWith({ x: 200, animated: true });
});

// Without a known action, the button opens the package list. "constructor" is a name that plain
// objects inherit, so it must not pass for a known action.
it.each([
  [{}, 'PackageList', { showBack: true }, 'former'],
  [{ paymentSource: 'banner' }, 'PackageList', { showBack: true }, 'banner'],
  [{ ctaAction: 'HomeNew', ctaActionArgs: { screen: 'Home' } }, 'Drawer', { screen: 'Home' }, 'former'],
  [{ ctaAction: 'constructor', ctaActionArgs: { screen: 'Home' } }, 'PackageList', { showBack: true }, 'former'],
])('the button of a banner with %j opens %s', (action, route, params, source) => {
  const steps: unknown[] = [];
  // This value is shared by the whole app and outlives a test, so it is set anew for each case.
  AppConstants.PAYMENT_SOURCE = 'former';
  jest.spyOn(navigation, 'navigate').mockImplementation((...opened) => void steps.push(opened));
  render(<CTABanner ctaText="Buy" {...action} ctaActionPreProcess={() => steps.push('first')} />);
  fireEvent.press(screen.getByRole('button', { name: 'Buy' }));
  // A single list records both calls, which proves that the preprocessing runs before the
  // navigation.
  expect(steps).toEqual(['first', [route, params]]);
  expect(AppConstants.PAYMENT_SOURCE).toBe(source);
});

it.each([
  [String(NOW + HOUR), 1],
  ['soon', 0],
  ['', 0],
  [0, 0],
  [null, 0],
])('a banner with the expiry %j has %i countdowns', (expiry, count) => {
  render(<CTABanner ctaText="Buy" expiry={expiry} />);
  // Matches a running countdown as well as an expired one, so 0 means that none is drawn at all.
  expect(screen.queryAllByText(/Hrs|EXPIRED/)).toHaveLength(count);
});

it('shows the usage of a free trial, and nothing if there is none', () => {
  jest.spyOn(View.prototype, 'measureInWindow').mockImplementation((report) => report(300, 40, 24, 34));
  const trial = {
    responses_received: 3,
    responses_limit: 10,
    unlock_count: 12,
    unlock_limit: 50,
    expiry: 'Jan 20, 2026',
  };
  const { rerender } = render(<PlansBannerWrapper userConfig={{ free_trial: trial }} isFreeTrial />);
  for (const figure of ['3/10', '12/50', 'Jan 20, 2026']) screen.getByText(figure);
  fireEvent.press(screen.getByRole('button', { name: 'What Is Free Trial?' }));
  // The 50 and the 10 are the two limits of the trial above.
  screen.getByText(/1\) Unlock 50 Candidates from Database and get upto 10 Candidate responses per day/);

  rerender(<PlansBannerWrapper userConfig={{ free_trial: { ...trial, unlock_count: undefined } }} isFreeTrial />);
  // A missing count is shown as 0, whereas a limit of 0 hides the whole banner below.
  screen.getByText('0/50');
  rerender(<PlansBannerWrapper userConfig={{ free_trial: { ...trial, unlock_limit: 0 } }} isFreeTrial />);
  expect(screen.toJSON()).toBeNull();
  rerender(<PlansBannerWrapper userConfig={{ free_trial: trial }} isFreeTrial={false} />);
  expect(screen.toJSON()).toBeNull();
});
