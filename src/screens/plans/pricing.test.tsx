/*
 * Checks the parts of the pricing screen: the offer bar, the form that requests a call, the
 * benefit icons, the support number and the top-up card. `marketplace` plays the service, and two
 * tests send encrypted plans through the real request path before drawing them. Each test starts
 * signed in as employer 4212; tests that need another id or profile change the shared `LoginModel`
 * themselves.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Image } from 'react-native';
import { callAPIs } from '@/api/callAPIs';
import { getPlansV2, type PlansV2Response } from '@/api/endpoints/plans';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { PayloadCodec } from '@/core/PayloadCodec';
import { signedOutRecord } from '@/core/session/LoginData';
import { LoginModel } from '@/core/session/LoginModel';
import { toast } from '@/core/showToast';
import { offerInBar } from '@/stores/plans/offerInBar';
import { topUpOffer } from '@/stores/plans/topUp';
import { useMarketplace } from '@marketplace/testing';
import { ContactSection } from './contact/ContactSection';
import { PricingCard } from './planCards/PricingCard';
import { PricingOfferBar } from './PricingOfferBar';
import { TopUpCard } from './topUp/TopUpCard';
import { IsVisitedContext } from './useOnEachVisit';

const marketplace = useMarketplace();
jest.spyOn(AppAnalytics, 'logEvent').mockReturnValue();
/**
 * Starts from the signed-out record, so fields not listed here have their signed-out values rather
 * than those of an earlier test.
 */
const signIn = (userId: number) =>
  LoginModel.setDataWithoutFlagSmith({
    ...signedOutRecord(),
    userId,
    token: { access_token: `tok-${userId}` },
    profileInfo: { company_name: 'Acme' },
  });
// The id is even, which matters because the support number is drawn for even ids only.
beforeEach(() => signIn(4212));
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

// 90,061 seconds are 86,400 + 3,600 + 60 + 1, thus 1d 1h 1m 1s. The additional 500 or 999 ms
// absorb the time between building this table and drawing the bar, as part seconds are not shown.
// An empty, zero or unreadable expiry leaves the offer without a countdown, whereas a past one
// hides it.
it.each([
  [Date.now() + 90_061_500, '20% off Valid for 1d 1h 1m 1s'],
  [new Date(Date.now() + 90_061_999).toISOString(), '20% off Valid for 1d 1h 1m 1s'],
  [Date.now() - 5000, ''],
  ['2026-01-02T10:00:00Z', ''],
  ['', '20% off'],
  [0, '20% off'],
  ['soon', '20% off'],
])('shows the time left for an offer that ends at %p, and no expired offer', async (expiry, shown) => {
  const plans = { plans_config: {}, auto_apply_code: { text: '20% off', expiry } };
  // Given only a body, `fail` sets the reply that the request below reads as its data.
  marketplace.fail('*/plans*', { body: PayloadCodec.getEncryptedData(plans) });
  const result = await callAPIs(getPlansV2({ version: 1, source: 'app' }));
  const offer = offerInBar(result.data!)!;
  render(<PricingOfferBar {...offer} />);
  // The children of a text may be one string or a list of pieces, so both are flattened and
  // joined. With no match the result is an empty string, as the rows for expired offers expect.
  const texts = screen.queryAllByText(/20% off|Valid for/).map(({ props }) => [props.children].flat().join(''));
  expect(texts.join(' ')).toBe(shown);
});

it('removes the offer bar when the offer expires', () => {
  // The fake clock has to be in place before the bar is drawn, so that the bar's timers run on it.
  // The 3000 ms then carry it past the 2500 ms that were left.
  jest.useFakeTimers();
  render(<PricingOfferBar text="20% off" expiry={Date.now() + 2500} />);
  screen.getByText('20% off');
  act(() => jest.advanceTimersByTime(3000));
  expect(screen.toJSON()).toBeNull();
  jest.useRealTimers();
});

it('requests a call at a pasted number, also after a failed attempt', async () => {
  marketplace.fail('*/callback-requested*', { status: 400 });
  render(<ContactSection supportNumber="080" />);
  // The country code and spaces are removed before sending: the request below holds `9876543210`.
  fireEvent.changeText(screen.getByLabelText('Phone Number'), '+91 98765 43210');
  // A name of spaces alone counts as missing and keeps the button disabled. The leading space of
  // the next name is trimmed in the request.
  fireEvent.changeText(screen.getByLabelText('Company Name'), '  ');
  expect(screen.getByRole('button', { name: 'Request a callback' })).toBeDisabled();
  fireEvent.changeText(screen.getByLabelText('Company Name'), ' Acme Ltd');
  press('Number of Openings: more');
  press('Request a callback');
  // Waiting for the toast makes sure the first attempt has ended before the service recovers and
  // the button is pressed again.
  await waitFor(() => expect(toast.text).toBe('Something went wrong'));
  marketplace.recover();
  press('Request a callback');
  await screen.findByText('Our representatives will call you shortly');
  expect(screen.queryByText('Call Us Now')).toBeNull();
  // The last callback request is the retry. Its two openings come from a single press of "more",
  // so the form starts at one.
  expect(marketplace.requests.filter(({ path }) => path.includes('callback')).at(-1)?.body).toEqual({
    company: 'Acme Ltd',
    openings: 2,
    phone: '9876543210',
  });
});

it('fills the request for a call from the present profile, and keeps what is typed but not sent', async () => {
  const plans = (isVisited: boolean) => (
    <IsVisitedContext value={isVisited}>
      <ContactSection />
    </IsVisitedContext>
  );
  // Hides and shows the same mounted section, so what is typed can survive while the visit
  // changes.
  const leaveAndReturn = () => [false, true].forEach((isVisited) => screen.rerender(plans(isVisited)));
  const fields = () =>
    ['Phone Number', 'Company Name'].map((name) => screen.getByLabelText(name).props.value as string);
  // Runs in `act` because a new profile redraws the form. `void` keeps the assigned object from
  // being returned to `act`.
  const saveProfile = (company_name: string) =>
    act(() => void (LoginModel.data.profileInfo = { company_name, phone_no: '9812345678' }));
  render(plans(true));
  expect(fields()).toEqual(['', 'Acme']);
  fireEvent.changeText(screen.getByLabelText('Phone Number'), '9876543210');
  leaveAndReturn();
  saveProfile('Acme Foods');
  // The typed phone number wins over the profile's, while the untouched company name follows the
  // new profile.
  expect(fields()).toEqual(['9876543210', 'Acme Foods']);
  press('Request a callback');
  await screen.findByText('Our representatives will call you shortly');
  leaveAndReturn();
  // Once sent, the typed number is no longer kept, and the next visit takes the profile's number.
  expect(fields()).toEqual(['9812345678', 'Acme Foods']);
  fireEvent.changeText(screen.getByLabelText('Company Name'), 'Acme Lt');
  leaveAndReturn();
  saveProfile('Acme Kitchen');
  // "Acme Lt" was typed after the last request, so it outlives both the visit and the change of
  // profile.
  expect(fields()).toEqual(['9812345678', 'Acme Lt']);
});

it('shows each benefit of a plan with its own icon, or a general one', async () => {
  // Icons belong to points by position. The null for "Calls" leads to the general check mark,
  // while "Boosts" has its own picture.
  const benefits = { points: ['Calls', 'Boosts'], icons: [null, 'https://static.test/boost.png'] };
  const skus = [{ number_of_benefits_display: { mobilewebsite: 2 }, features: { benefits } }];
  marketplace.fail('*/plans*', { body: PayloadCodec.getEncryptedData({ plans_config: { wallet: { skus } } }) });
  const { data } = await callAPIs(getPlansV2({ version: 1, source: 'app' }));
  render(
    <PricingCard
      data={(data as PlansV2Response).plans_config!.wallet!}
      multiLabelSkus={false}
      onBuyNowClick={jest.fn()}
    />,
  );
  await act(async () => {});
  // Collects the images of the whole card in drawing order, so an additional image would fail the
  // test as well.
  const icons = screen.UNSAFE_getAllByType(Image).map(({ props }) => (props.source as { uri: string }).uri);
  expect(icons).toEqual([expect.stringContaining('check.svg'), benefits.icons[1]]);
});

it.each([4211, 4212])('shows the support number below the plans only for even employer ids (%i)', (userId) => {
  // Replaces the sign-in of `beforeEach`, and must come before the section is drawn.
  signIn(userId);
  render(<ContactSection />);
  expect(Boolean(screen.queryByText('Call Us Now'))).toBe(userId % 2 === 0);
});

it('adds up a top-up, and keeps the quantities if the order fails', async () => {
  // Three job posts at 99.9 and two unlocks at 0.1 make 299.7 + 0.2 = 299.9. Binary fractions hold
  // neither price exactly, so the test also guards against stray decimals in the total.
  const offer = topUpOffer({
    top_up_applicable: true,
    per_jp_price: 99.9,
    per_db_price: 0.1,
    max_jp_allowed_per_top_up: 5,
    max_db_allowed_per_top_up: 9,
  })!;
  const onBuyNow = jest.fn().mockRejectedValue(new Error());
  render(<TopUpCard {...offer} onBuyNow={onBuyNow} onCancel={() => {}} />);
  press('Top-up Now');
  expect(screen.getByRole('button', { name: 'Buy Now' })).toBeDisabled();
  for (let count = 0; count < 3; count++) press('Add Job Posts: more');
  fireEvent.changeText(screen.getByLabelText('Add DB Unlocks'), '2');
  screen.getByText('Total Price : ₹299.9');
  // The async `act` waits until the rejected order has been handled. The sheet must then still be
  // open with the same total, and its button usable again.
  await act(async () => press('Buy Now'));
  expect(onBuyNow).toHaveBeenCalledWith({ jp_unit_count: 3, db_unit_count: 2 });
  screen.getByText('Total Price : ₹299.9');
  expect(screen.getByRole('button', { name: 'Buy Now' })).toBeEnabled();
});
