/*
 * Checks the plan cards at three depths: the figures worked out by `planFeatures`, the price and
 * button drawn by `PriceCardV2`, and the selecting, buying and event reporting of `PricingCard`.
 * The tests share one stub of `logEvent`, emptied before each test, so an expected list of calls
 * covers that test alone. The `PricingCard` tests also share the `skus` list, whose entries differ
 * in preselection, discount and benefits.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentProps } from 'react';
import type { Sku } from '@/api/endpoints/plans';
import { AppAnalytics } from '@/core/events/AppAnalytics';
import { IsVisitedContext } from '../useOnEachVisit';
import { planFeatures } from './featureColumns';
import { PriceCardV2 } from './PriceCardV2';
import { PricingCard } from './PricingCard';

/**
 * The stub records calls without running the real `logEvent`.
 */
const logEvent = jest.spyOn(AppAnalytics, 'logEvent').mockReturnValue();
beforeEach(() => logEvent.mockClear());

// The service's 120 unlocks include 20 extra, so 100 + 20 is shown, while a validity of 30 comes
// without its 15 and stays 30. A validity of 0 drops the column even with 9 extra days.
// `constructor` is inherited by plain objects, so it yields no columns only because the lookup
// accepts own keys.
it.each<[string, Partial<Sku>, [string, number, number][]]>([
  [
    'wallet',
    { plan_amount_credit: 5000, days_validity: 30 },
    [
      ['Wallet Balance', 5000, 0],
      ['Validity', 30, 0],
    ],
  ],
  [
    'corporate',
    { database_unlock_count: 120, features: { extra_database_unlock_count: 20 }, validity: 30, extra_validity: 15 },
    [
      ['Database Unlocks', 100, 20],
      ['Validity', 30, 15],
    ],
  ],
  ['corporate', { no_of_job_live_simultaneously: 5, validity: 0, extra_validity: 9 }, [['Live Jobs', 5, 0]]],
  ['constructor', { validity: 30 }, []],
])('shows the figures of a %s plan with %j', (category, sku, expected) => {
  expect(planFeatures(sku, category).map(({ label, value, bonus }) => [label, value, bonus])).toEqual(expected);
});

/**
 * Joins the strings of a rendered tree in reading order, so a price split over nested elements can
 * be compared as one text. A null node or one without children gives an empty string.
 */
const textOf = (node: unknown): string =>
  Array.isArray(node)
    ? node.map(textOf).join('')
    : typeof node === 'string'
      ? node
      : textOf((node as { children?: unknown } | null)?.children ?? []);

// The struck-off price comes first, then the price to pay. Without a struck-off price its place is
// empty, which leaves two spaces after the rupee sign. An earlier amount equal to the present one,
// 1000 and 1000, is not struck off.
it.each<[Partial<Sku>, boolean, string]>([
  [{ amount: 1000, discounted_amount: 800.5, show_strike_off: true }, false, '₹ 1000 800.5'],
  [{ amount: 1000 }, false, '₹  1000'],
  [{ amount: 1000, amount_before_upgrade_reduction: 1000, show_strike_off: true }, true, '₹  1000'],
  [{ amount: 700, amount_before_upgrade_reduction: 1000, show_strike_off: true }, true, '₹ 700 1000'],
  [{ amount: 700, amount_before_upgrade_reduction: 1000 }, false, '₹  700'],
])('shows the price of %j (upgrades enabled: %s)', (sku, isUpgradeRenewalEnabled, price) => {
  render(<PriceCardV2 {...{ sku, isUpgradeRenewalEnabled }} skuCategory="enterprise" onClick={jest.fn()} />);
  // The plan title and button label on both sides make a surplus figure next to the price fail the
  // test.
  expect(textOf(screen.toJSON())).toContain(`Enterprise Plan${price}Buy Now`);
});

it('lets the service relabel and disable the button if plans can be upgraded', () => {
  const onClick = jest.fn();
  const sku = { should_disable_plan: true, show_dynamic_button_text: true, dynamic_button_text: 'Current plan' };
  render(<PriceCardV2 sku={sku} isUpgradeRenewalEnabled skuCategory="wallet" onClick={onClick} />);
  // The pattern is anchored at the start, so the service's text has to come first in the button's
  // label, followed by the plan name.
  fireEvent.press(screen.getByRole('button', { name: /^Current plan: Wallet Plan/ }));
  expect(onClick).not.toHaveBeenCalled();
});

/**
 * Offer 2 is preselected and discounted, though not first. Offer 3 has two benefits but displays
 * one, so the second appears only after expanding.
 */
const skus: Sku[] = [
  { offer_id: 1, amount: 100, cta: { title: '1 Month' } },
  { offer_id: 2, amount: 200, discounted_amount: 150, cta: { title: '2 Months' }, is_selected: true },
  {
    offer_id: 3,
    amount: 300,
    cta: { title: '3 Months', heading: 'Choose' },
    offer_text: 'Save',
    number_of_benefits_display: { mobilewebsite: 1 },
    features: { benefits: { points: ['Calls', 'Boosts'] } },
  },
];
/**
 * `props` is spread last and overrides the defaults. The empty async `act` lets updates that are
 * pending after the first render finish before the test goes on.
 */
const draw = async (props: Partial<ComponentProps<typeof PricingCard>> = {}) => {
  const onBuyNowClick = jest.fn();
  const data = { payment_category: 'wallet', cta_text: 'Buy now', skus };
  render(<PricingCard data={data} multiLabelSkus={false} onBuyNowClick={onBuyNowClick} {...props} />);
  await act(async () => {});
  return onBuyNowClick;
};

it('starts with the preselected plan and buys the one that is selected', async () => {
  const onBuyNowClick = await draw();
  // The comparison covers the order too: the card is reported first, then its preselected offer.
  expect(logEvent.mock.calls).toEqual([
    ['pricing_card_shown', { type: 'wallet', recommended: false }],
    ['sku_option_selected', { type: 'wallet', offer_id: 2 }],
  ]);
  // Offer 2 costs 150 instead of 200, so it has a "Before" price. Offer 3 has no discount, and the
  // label must vanish once it is selected.
  screen.getByLabelText('Before ₹200');
  fireEvent.press(screen.getByRole('radio', { name: '3 Months, Save' }));
  expect(screen.queryByLabelText(/Before/)).toBeNull();
  expect(screen.queryByText('Boosts')).toBeNull();
  fireEvent.press(screen.getByText('Show all benefits'));
  screen.getByText('Boosts');
  fireEvent.press(screen.getByText('Buy now'));
  expect(onBuyNowClick).toHaveBeenCalledWith(skus[2], 'wallet');
});

it('keeps the chosen plan on later visits while it is on sale, and reports it each time', async () => {
  const onBuyNowClick = jest.fn();
  // The data has no category and no button text, hence events without `type`, the default label
  // "Buy Now" and an undefined category on purchase.
  const cardOnVisit = (isVisited: boolean, onSale: Sku[]) => (
    <IsVisitedContext value={isVisited}>
      <PricingCard data={{ skus: onSale }} multiLabelSkus={false} onBuyNowClick={onBuyNowClick} />
    </IsVisitedContext>
  );
  const [first, second, third] = skus as [Sku, Sku, Sku];
  const { rerender } = render(cardOnVisit(true, skus));
  await act(async () => {});
  fireEvent.press(screen.getByRole('radio', { name: '3 Months, Save' }));

  // In the first round offer 3 is still on sale, though at another position, and stays chosen. In
  // the second it is gone, so the preselected offer 2 takes over. The rounds build on each other
  // and on the press above.
  for (const [onSale, bought] of [
    [[third, second], third],
    [[first, second], second],
  ] as const) {
    rerender(cardOnVisit(false, skus));
    // Cleared between leaving and returning, so only the events of the new visit are compared.
    logEvent.mockClear();
    // The copy turns the read-only tuple of `as const` into the mutable array that the prop's type
    // asks for.
    rerender(cardOnVisit(true, [...onSale]));
    expect(logEvent.mock.calls).toEqual([
      ['pricing_card_shown', { recommended: false }],
      ['sku_option_selected', { offer_id: bought.offer_id }],
    ]);
    fireEvent.press(screen.getByText('Buy Now'));
    expect(onBuyNowClick).toHaveBeenLastCalledWith(bought, undefined);
  }
});

it('draws nothing for a category without plans', async () => {
  await draw({ data: { plan_title: 'Empty' } });
  expect([screen.toJSON(), logEvent.mock.calls]).toEqual([null, []]);
});
