/*
 * Checks when the cards of PreloginPage can be pressed: once a language is chosen and its texts
 * have arrived, or in English when the languages or texts fail to load or the texts take too long.
 * The tests share the languageAndContent object and the storage, so both are reset before each
 * test.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { navigation } from '@/core/navigation/navigation';
import * as toast from '@/core/showToast';
import { storage } from '@/platform/storage';
import { languageAndContent } from '@/ui/language/languageAndContent';
import { LanguageAndContentProvider } from '@/ui/language/LanguageAndContentContext';
import { useMarketplace } from '@marketplace/testing';
import PreloginPage from './PreloginPage';

const marketplace = useMarketplace();
jest.spyOn(toast, 'showToast').mockReturnValue();
const replace = jest.spyOn(navigation, 'replace').mockReturnValue();

const show = () =>
  render(
    <LanguageAndContentProvider>
      <PreloginPage />
    </LanguageAndContentProvider>,
  );
/**
 * Finds the employer card by its English or Hindi title, and gives null while the page shows
 * pictures without titles.
 */
const employerCard = () => screen.queryByRole('button', { name: /I want to hire|स्टाफ़ चाहिए/ });

beforeEach(() => {
  localStorage.clear();
  Object.assign(languageAndContent, { selectedLanguage: null, productContent: null, hasContentFailed: false });
});

it('asks for a language first, and then shows the cards in that language', async () => {
  show();
  fireEvent.press(await screen.findByRole('radio', { name: 'Hindi' }));
  expect(employerCard()).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Select' }));

  await screen.findByText('स्टाफ़ चाहिए');
  // Choosing a language doesn't finish onboarding. The mark is stored by the press on the card
  // below.
  expect(await storage.get('onboarding-completed')).toBeNull();
  fireEvent.press(employerCard()!);
  expect(replace).toHaveBeenCalledWith('LoginV2');
  expect(await storage.get('onboarding-completed')).toBe('true');
});

it('shows the cards in English if the list of languages fails to load', async () => {
  marketplace.fail('/employer/config/*', { drop: true });
  show();
  await waitFor(() => expect(employerCard()).not.toBeNull());
});

it('shows the cards in English as soon as the texts have failed to load', async () => {
  marketplace.fail('/employer/config/content/*', { status: 500 });
  // With a language set before the first render, the language sheet stays closed and the page
  // waits for the texts alone.
  languageAndContent.selectedLanguage = 'hi';
  show();
  expect(employerCard()).toBeNull();
  await languageAndContent.getContent('hi');
  await waitFor(() => expect(employerCard()).not.toBeNull());
});

it('shows the cards in English if the texts take too long', () => {
  // Must come before show(), because the page starts its timer on mount.
  jest.useFakeTimers();
  // A promise that never settles means the texts neither arrive nor fail, which leaves the timer
  // as the way to the cards.
  jest.spyOn(globalThis, 'fetch').mockReturnValue(new Promise(() => {}));
  languageAndContent.selectedLanguage = 'hi';
  show();
  expect(employerCard()).toBeNull();
  // The page's limit is exactly 4000 ms. act applies the state change that the timer makes before
  // the next check.
  act(() => jest.advanceTimersByTime(4000));
  expect(employerCard()).not.toBeNull();
  jest.useRealTimers();
});
