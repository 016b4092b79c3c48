/*
 * Follows an employer who spends wallet money on a candidate's phone number and then recharges. No
 * real browser runs in the test, so it sends the web view's events itself, and reads the links of
 * the payment pages by fetching them.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { useMarketplace } from '@marketplace/testing';
import { waitFor } from '../jest/waitFor';
import { phone } from './nativeModules';
import { followLink, haveSignedIn, openApp, press, pressBack, see } from './steps';

const marketplace = useMarketplace();

/** Loads a page of the marketplace, and returns the first link in it that contains a text. */
async function linkIn(page: string | URL, text: string): Promise<string> {
  const html = await (await fetch(page)).text();
  // In HTML, "&" within an address is written as "&amp;", so ?a=1&amp;b=2 has to become ?a=1&b=2
  // before it is requested.
  const links = [...html.matchAll(/href="([^"]+)"/g)].map(([, link = '']) => link.replaceAll('&amp;', '&'));
  return links.find((link) => link.includes(text))!;
}

test('An employer unlocks a candidate and calls, and buys a plan on the web page for payments', async () => {
  const employer = marketplace.state.employers.find(({ userId }) => userId === 4212)!;
  // Runs inside the test because the records are reset before it. Starting from 250, a final
  // balance above 1000 has to include the purchased plan.
  Object.assign(employer, { trial: undefined, walletBalance: 250 });
  haveSignedIn(4212);
  await openApp();
  await press('Unlock Database');
  await press(/^View Phone Number/);
  await press(/^\d{10}, /);
  await waitFor(() => expect(phone.opened).toEqual([expect.stringMatching(/^tel:\d{10}$/)]));
  pressBack();

  await press('RECHARGE', 'tab');
  await press(/^Buy Now: Popular/);
  const view = await waitFor(() => screen.getByLabelText('Payment'));
  const url = view.props.source.uri;
  // Events carry the payment page's address unless the details bring their own url, as the UPI
  // link does.
  const happen = (event: string, details: object) => fireEvent(view, event, { nativeEvent: { url, ...details } });
  happen('loadingStart', { loading: true });
  happen('loadingFinish', { loading: false });
  fireEvent(view, 'touchStart');
  const upiLink = 'intent://pay?pa=shop@bank&am=5#Intent;scheme=upi;package=com.example.upi;end';
  happen('shouldStartLoadWithRequest', { url: upiLink, lockIdentifier: 1 });
  // The app has to turn the intent link into a plain upi: address, without the part from
  // "#Intent", and keep the web view from loading it.
  await waitFor(() => expect(phone.opened.at(-1)).toBe('upi://pay?pa=shop@bank&am=5'));
  expect(phone.mayLoad).toBe(false);
  const lastPage = new URL(await linkIn(url, 'success'), url);
  followLink(await linkIn(lastPage, 'zentrovia-recruiter:'));
  await see('Payment Successful');
  expect(employer.walletBalance).toBeGreaterThan(1000);
});
