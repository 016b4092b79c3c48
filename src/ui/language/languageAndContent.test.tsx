/*
 * Checks how the texts of a language are downloaded, cached and shown, with a faked marketplace
 * answering the requests. All tests share the singleton `languageAndContent`, so its texts and the
 * local storage are reset before each one. `getContent` doesn't wait for a download that it
 * starts, so the tests poll with `waitFor` until a text or a cache entry appears.
 */
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import * as toast from '@/core/showToast';
import { setLocalCacheItem } from '@/core/utility/localCache';
import { storage } from '@/platform/storage';
import { useMarketplace } from '@marketplace/testing';
import { languageAndContent, productText } from './languageAndContent';
import { LanguageAndContentProvider, useProductText } from './LanguageAndContentContext';

const marketplace = useMarketplace();
jest.spyOn(toast, 'showToast').mockReturnValue();

/**
 * `fail` also serves good answers here, by way of status 200. `delay` holds an answer back, so
 * that a later request can overtake it.
 */
const serve = (code: string, body: unknown, delay = 0) =>
  marketplace.fail(`/employer/config/content/product_content.${code}.json`, { status: 200, body, delay });
const downloads = () => marketplace.requests.filter(({ path }) => path.includes('product_content'));

beforeEach(() => {
  localStorage.clear();
  languageAndContent.productContent = null;
});

it('renders components again with the texts of a new language, and downloads those once a day', async () => {
  const Greeting = () => <Text>{useProductText()('Welcome')}</Text>;
  render(
    <LanguageAndContentProvider>
      <Greeting />
    </LanguageAndContentProvider>,
  );
  screen.getByText('Welcome');

  serve('ta', { Welcome: 'வரவேற்கிறோம்' });
  await act(() => languageAndContent.getContent('ta'));
  await screen.findByText('வரவேற்கிறோம்');

  // The download writes its cache entry without being awaited. Without this wait, the second
  // `getContent` could find no cached copy and send a second request.
  await waitFor(async () => expect(await storage.get('product-content-ta-expiry')).not.toBeNull());
  await act(() => languageAndContent.getContent('ta'));
  expect(downloads()).toHaveLength(1);
});

it('shows the English sentence if there is no translation', async () => {
  // Three ways to have no translation: `Welcome` is empty, `Password` isn't a text, and
  // `constructor` exists only on the prototype, which `Object.hasOwn` rules out.
  serve('en', { Proceed: 'Go on', Welcome: '', Password: { text: 'x' } });
  await languageAndContent.getContent();
  await waitFor(() => expect(productText('Proceed')).toBe('Go on'));
  expect(['Welcome', 'Password', 'constructor'].map(productText)).toEqual(['Welcome', 'Password', 'constructor']);
});

it.each([
  ['an error status', { status: 404, body: { Welcome: 'Not found' } }],
  ['a list', { status: 200, body: ['Welcome'] }],
  ['a text', { status: 200, body: '"Welcome"' }],
])('neither shows nor caches %s', async (_, answer) => {
  languageAndContent.productContent = { Welcome: 'Hello' };
  marketplace.fail('/employer/config/content/*', answer);
  await languageAndContent.getContent('hi');
  await waitFor(() => expect(downloads()).toHaveLength(1));
  // That something does not happen can't be polled for. The request is already recorded, and the
  // pause gives its answer time to be handled.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(productText('Welcome')).toBe('Hello');
  expect(await storage.get('product-content-hi')).toBeNull();
});

// The first copy is JSON that breaks off, the others are valid JSON but no object with texts.
it.each(['{"Welcome": "Hel', 'null', '[]'])('downloads the texts again if the cached copy is %s', async (copy) => {
  await setLocalCacheItem('product-content-en', copy);
  serve('en', { Welcome: 'Hello' });
  await languageAndContent.getContent();
  await waitFor(() => expect(productText('Welcome')).toBe('Hello'));
});

it('ignores a late download of another language', async () => {
  // Hindi is requested first but answers 100 ms late, when `requested` is already "mr". Its texts
  // are still cached, and waiting for that entry shows that the late answer has arrived before the
  // shown text is checked.
  serve('hi', { Welcome: 'स्वागत है' }, 100);
  serve('mr', { Welcome: 'स्वागत' });
  await languageAndContent.getContent('hi');
  await languageAndContent.getContent('mr');
  await waitFor(async () => expect(await storage.get('product-content-hi')).not.toBeNull());
  expect(productText('Welcome')).toBe('स्वागत');
});
