/*
 * Drives real navigation and checks what belongs to a screen: its store, the pages opened for it,
 * its question and its wait. One component is drawn for all three routes and prints the number of
 * the `List` it gets, so equal numbers on two screens mean one shared store. Each test starts from
 * a single first screen and then changes the stack through `navigation` or `openNextPage`.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import { observer } from 'mobx-react-lite';
import { navigation, navigationRef } from '@/core/navigation/navigation';
import { openNextPage } from '@/core/navigation/openNextPage';
import type { StackParams } from '@/core/navigation/routeParams';
import { showWait } from '@/core/navigation/showWait';
import { askEmployer, question } from '@/core/question';
import { toast } from '@/core/showToast';
import { useStore, useVisit } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { AppTextView } from '@/ui/widgets/AppTextView';
import { AppWindows } from './AppWindows';
import { withScreenBoundary } from './withScreenBoundary';

let lists = 0;
/**
 * `isOfVisit` ties an instance to a screen, and the number tells in which order the instances were
 * made.
 */
class List {
  static readonly isOfVisit = true;
  job = ++lists;
}

/**
 * Written at every drawing of `Jobs`, so a test has to copy it before it opens another screen.
 */
let screenKey: string | undefined;
const Jobs = observer(function Jobs() {
  screenKey = useVisit()?.screenKey;
  return <AppTextView>{`job ${useStore(List).job}`}</AppTextView>;
});

const Stack = createNativeStackNavigator<StackParams>();
/**
 * Screens behind the front one count too, hence the hidden elements. The lowest screen of the
 * stack comes first.
 */
const jobsOnScreens = () =>
  screen.getAllByText(/^job/, { includeHiddenElements: true }).map((text) => text.children[0]);

// The first screen has no params, so its id is the text "undefined". A push with id 2 therefore
// makes a second screen, and a navigation without params means the first one.
beforeEach(() => {
  lists = 0;
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator screenLayout={withScreenBoundary}>
        <Stack.Screen name="ViewCandidatesNew" component={Jobs} getId={({ params }) => String(params?.id)} />
        <Stack.Screen name="FilterNew" component={Jobs} />
        <Stack.Screen name="Drawer" component={Jobs} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
});

it('gives each screen a store of its own, which the pages opened for it share', () => {
  const first = screenKey;
  act(() => navigation.push('ViewCandidatesNew', { id: 2 }));
  expect(jobsOnScreens()).toEqual(['job 1', 'job 2']);

  act(() => navigation.push('FilterNew', { screenKey: first } as never));
  expect(jobsOnScreens()).toEqual(['job 1', 'job 2', 'job 1']);

  // The old page closes while the new one opens for the same screen. The store has to survive this
  // and both pops: a new `List` would print job 3.
  act(() => navigation.replace('FilterNew', { screenKey: first } as never));
  act(() => {
    navigation.pop();
    navigation.pop();
  });
  expect(jobsOnScreens()).toEqual(['job 1']);
});

it('closes the pages of a screen when that screen comes back to the front', () => {
  act(() => navigation.navigate('FilterNew', { screenKey } as never));
  act(() => navigation.navigate('ViewCandidatesNew'));
  expect(jobsOnScreens()).toEqual(['job 1']);
});

it('replaces or closes a finished screen below others, and shows a toast on the one in front', () => {
  const first = screenKey!;
  act(() => navigation.push('ViewCandidatesNew', { id: 2 }));
  // The finished screen is the lower one. Its replacement takes its place with a store of its own,
  // job 3, and job 2 stays in front.
  act(() => openNextPage(first, { className: 'FilterNew' }, 'Job posted successfully'));
  expect([toast.text, jobsOnScreens()]).toEqual(['Job posted successfully', ['job 3', 'job 2']]);
  act(() => openNextPage(navigationRef.getRootState()!.routes[0]!.key, { className: null }, 'Job edited successfully'));
  expect([toast.text, jobsOnScreens()]).toEqual(['Job edited successfully', ['job 2']]);
  // The finished screen has closed meanwhile.
  act(() => openNextPage(first, { className: 'FilterNew' }, 'Job posted successfully'));
  expect([toast.text, jobsOnScreens()]).toEqual(['Job posted successfully', ['job 2']]);
});

it('opens no second home below other screens', () => {
  act(() => navigation.replace('Drawer'));
  act(() => navigation.push('FilterNew'));
  const form = navigation.screenInFront();
  act(() => navigation.push('ViewCandidatesNew'));
  // The form closes without a replacement, since a `Drawer` is open already. Otherwise the stack
  // would be Drawer, Drawer, ViewCandidatesNew.
  act(() => openNextPage(form, { className: 'Drawer' }, 'Job posted successfully'));
  expect(navigation.openScreens()).toEqual(['Drawer', 'ViewCandidatesNew']);
});

it('shows a question about a screen only there, and answers it with "no" when the screen closes', async () => {
  const first = screenKey!;
  let answer: Promise<boolean> | undefined;
  // `void` hides the promise from `act`, which would otherwise wait for an answer that isn't there
  // yet.
  act(() => void (answer = askEmployer('Pay again?', first)));
  screen.getByText('Pay again?');
  act(() => navigation.push('ViewCandidatesNew', { id: 2 }));
  expect(screen.queryByText('Pay again?')).toBeNull();
  act(() => navigation.pop());
  screen.getByText('Pay again?');
  // The key as the third argument selects the screen to replace.
  act(() => navigation.replace('ViewCandidatesNew', { id: 2 }, first));
  expect(await answer).toBe(false);
  // A question for a closed screen has to resolve at once, as nobody could answer it there.
  expect(await askEmployer('Pay again?', first)).toBe(false);
});

it('shows no "Please wait" over other screens while a question on its own screen has no answer', async () => {
  const first = navigation.screenInFront();
  let work: Promise<boolean> | undefined;
  act(() => void (work = showWait(askEmployer('Pay again?', first))));
  act(() => navigation.push('ViewCandidatesNew', { id: 2 }));
  // From here on `screen` searches this second rendering, which holds only `AppWindows`.
  render(<AppWindows />);
  expect(screen.queryByText(AppStrings.please_wait)).toBeNull();
  // Answering lets the wait end within the test.
  act(() => question.get(first)!.answer(true));
  await act(() => work);
});
