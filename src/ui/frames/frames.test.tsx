/*
 * Tests the three page frames through what they render and which navigation calls they make. The
 * `BaseViewNew` and `BaseView` tests change a real store inside `act` and check how loading,
 * errors and content follow. The `BaseViewV2` tests replace analytics and navigation with spies
 * and compare what was logged and where the app went. Several tests compare the input element
 * before and after an error, since typed text survives only if the input stays mounted.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentProps, useEffect } from 'react';
import { Text, TextInput } from 'react-native';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { navigation } from '@/core/navigation/navigation';
import { ErrorFrame } from '@/core/stores/ErrorFrame';
import { ScreenBaseStore } from '@/core/stores/ScreenBaseStore';
import * as backKey from '@/platform/backKey';
import { BaseView } from './BaseView';
import { BaseViewNew } from './BaseViewNew';
import { BaseViewV2 } from './BaseViewV2';

/**
 * Shown for error value 2 as long as the store has no `errorText`.
 */
const NO_NET = 'Internet connection seems missing, please try again later.';
/**
 * Finds the input even while it is hidden below an error. It throws if there is no input, so a
 * bare call is a check too.
 */
const field = () => screen.getByPlaceholderText('Name', { includeHiddenElements: true });
const content = <TextInput placeholder="Name" />;

describe('BaseViewNew', () => {
  it.each([
    [true, 'pop'],
    [false, 'navigateAndReset'],
  ] as const)('the arrow goes back, or to the home from the first screen (can go back: %s)', (canGoBack, move) => {
    // Stubs the question and the resulting move, but not `goBack`, whose own choice between them
    // is tested.
    jest.spyOn(navigation, 'canGoBack').mockReturnValue(canGoBack);
    const moved = jest.spyOn(navigation, move).mockImplementation();
    render(<BaseViewNew storeObject={new ScreenBaseStore()} title="Invoices" />);
    fireEvent.press(screen.getByRole('button', { name: 'Back' }));
    expect(moved).toHaveBeenCalledTimes(1);
    moved.mockClear();
  });

  // `Content` counts its renders through `drawn`, so even a single pass before the loading state
  // would make the test fail.
  it('clears an old error, but not the loading state that the screen sets when it opens', () => {
    const store = new ScreenBaseStore();
    store.showErrorValue = 2;
    store.errorText = 'Left over';
    const drawn = jest.fn();
    function Content() {
      drawn();
      return content;
    }
    function Screen() {
      // React runs the effects of children before those of their parent, so this sets `isLoading`
      // after the mount effects of `BaseViewNew`.
      useEffect(() => {
        store.isLoading = true;
      }, []);
      return (
        <BaseViewNew storeObject={store}>
          <Content />
        </BaseViewNew>
      );
    }
    render(<Screen />);
    expect(screen.queryByText('Left over')).toBeNull();
    expect(drawn).not.toHaveBeenCalled();
    screen.getByLabelText('Loading');
    act(() => {
      store.isLoading = false;
    });
    field();
  });

  it('shows an error together with the content, and keeps typed text', () => {
    const store = new ScreenBaseStore();
    const onRetry = jest.fn();
    render(
      <BaseViewNew storeObject={store} onErrorRetryPress={onRetry}>
        <TextInput placeholder="Name" defaultValue="Asha" />
      </BaseViewNew>,
    );
    const typed = field();
    act(() => {
      store.showErrorValue = 2;
    });
    screen.getByText(NO_NET);
    expect(screen.queryByText('Retry')).toBeNull();
    // The same element means that the input wasn't mounted again, which would have reset it to its
    // default value.
    expect(field()).toBe(typed);

    // The error value stays 2: the store's own text replaces the default one, and `showTryAgain`
    // alone adds the button.
    act(() => {
      store.errorText = 'No candidates yet';
      store.showTryAgain = true;
    });
    screen.getByText('No candidates yet');
    fireEvent.press(screen.getByText('Retry'));
    expect(onRetry).toHaveBeenCalledTimes(1);
  });

  // Next to `rightJsx`, the text gets a separator in front. `isLogOutVisible: false` hides it even
  // though `rightText` is set.
  it.each<[Partial<ComponentProps<typeof BaseViewNew>>, string | null]>([
    [{ rightText: 'Skip' }, 'Skip'],
    [{ rightText: 'Skip', rightJsx: () => <Text>Help</Text> }, '| Skip'],
    [{ rightText: 'Skip', isLogOutVisible: false }, null],
  ])('the text button of the header, for %p', (props, text) => {
    render(<BaseViewNew storeObject={new ScreenBaseStore()} {...props} />);
    expect(screen.queryByText(/Skip/)?.props.children ?? null).toBe(text);
  });

  it('shows the filter button if the store has a filter', () => {
    const store = Object.assign(new ScreenBaseStore(), { isFilterDisplay: true });
    const onFilter = jest.fn();
    render(<BaseViewNew storeObject={store} onFilterClicked={onFilter} />);
    fireEvent.press(screen.getByRole('button', { name: 'Filter' }));
    expect(onFilter).toHaveBeenCalledTimes(1);
  });
});

it('BaseView hides its content during an error, and keeps typed text', () => {
  const store = new ErrorFrame();
  render(
    <BaseView store={store} title="Payment Methods">
      {content}
    </BaseView>,
  );
  const typed = field();
  act(() => store.showError(1));
  screen.getByText('No Data Found');
  // Queries skip hidden elements by default, so this finds nothing while `field()` on the next
  // line still finds the mounted input.
  expect(screen.queryByPlaceholderText('Name')).toBeNull();
  expect(field()).toBe(typed);
  act(() => store.clearError());
  screen.getByPlaceholderText('Name');
});

// The body of a `describe` runs before the first test, so these spies are installed once for the
// tests below.
describe('BaseViewV2', () => {
  const logEvent = jest.spyOn(AppAnalytics, 'logEvent').mockReturnValue();
  const moves = {
    canGoBack: jest.spyOn(navigation, 'canGoBack'),
    pop: jest.spyOn(navigation, 'pop').mockReturnValue(),
    home: jest.spyOn(navigation, 'navigateAndReset').mockResolvedValue(),
    leave: jest.spyOn(backKey, 'leaveApp').mockReturnValue(),
  };
  // Clears the recorded calls but keeps the stubbed results, so the moves still don't navigate.
  beforeEach(() => jest.clearAllMocks());

  // Lists the logged events first and then the moves, whatever their real order. The back key on
  // `LoginV2` without a previous screen gives the `hardware_back_button_pressed` call, then
  // `leave`.
  const done = () => [
    ...logEvent.mock.calls,
    ...(['pop', 'home', 'leave'] as const).filter((move) => moves[move].mock.calls.length),
  ];

  // A previous screen wins even on an entry page: `LoginV2` pops if it can. Without one, entry
  // pages leave the app and `Plans` opens the home.
  it.each([
    ['LoginV2', true, 'pop'],
    ['LoginV2', false, 'leave'],
    ['PreloginPage', undefined, 'leave'],
    ['Plans', false, 'home'],
  ])('the back key on %s (can go back: %s)', (pageName, canGoBack, move) => {
    // The spy keeps the real `onBackKey` and records the handler, which the test then calls
    // directly. No navigator surrounds the frame, so its focus check doesn't stop the handler.
    const listen = jest.spyOn(backKey, 'onBackKey');
    moves.canGoBack.mockReturnValue(canGoBack);
    const { unmount } = render(<BaseViewV2 pageName={pageName} />);
    const [pressBackKey] = listen.mock.lastCall!;
    // `true` tells the platform that the key was handled.
    expect(pressBackKey()).toBe(true);
    expect(done()).toEqual([['hardware_back_button_pressed', { page: pageName }], move]);
    unmount();
  });

  it('the arrow on a first screen opens the home, and the menu button the drawer', () => {
    moves.canGoBack.mockReturnValue(false);
    const openDrawer = jest.spyOn(navigation, 'openDrawer').mockReturnValue();
    const { rerender } = render(<BaseViewV2 pageName="LoginV2" showBack />);
    fireEvent.press(screen.getByRole('button', { name: 'Back' }));
    expect(done()).toEqual([['software_back_button_pressed', { page: 'LoginV2' }], 'home']);

    // The frame stays mounted here, so the test also shows that the header logs the new name
    // rather than the first one.
    rerender(<BaseViewV2 pageName="Plans" />);
    fireEvent.press(screen.getByRole('button', { name: 'Menu' }));
    expect(logEvent).toHaveBeenLastCalledWith('hamburger_menu_cta_pressed', { page: 'Plans' });
    expect(openDrawer).toHaveBeenCalledTimes(1);
  });
});
