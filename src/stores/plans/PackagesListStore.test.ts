/*
 * Checks what the store makes of a list of plans. The first test loads through the simulated
 * service and then breaks it in two ways, to see that the listed plans survive. The table skips
 * the service and gives small lists straight to setData(), so each case holds just the properties
 * it depends on.
 */
import { getStore } from '@/core/stores/useStore';
import { useMarketplace } from '@marketplace/testing';
import { signInAs } from '../../../jest/signInAs';
import { PackagesListStore } from './PackagesListStore';

const marketplace = useMarketplace();
beforeEach(() => {
  signInAs(4211);
});

it('lists the plans in the form that the checkout needs, and keeps them when a load fails', async () => {
  const store = getStore(PackagesListStore);
  await store.getAllPackageList();
  expect(store.getList()[0]).toMatchObject({ plan_name: 'Starter', gst_percent: 18, features: expect.any(Array) });
  expect(store).toMatchObject({ couponCode: 'SAVE20', isFestiveOffer: false, overlay: true, showErrorValue: -1 });

  const listed = store.getList();
  // A dropped connection gives code 2, which offers another try. The status 500 further down gives
  // code 3, which doesn't.
  marketplace.fail('*/plans*', { drop: true });
  await store.getAllPackageList();
  expect(store).toMatchObject({ showErrorValue: 2, showTryAgain: true, isLoading: false });
  marketplace.recover();
  marketplace.fail('*/plans*', { status: 500 });
  await store.getAllPackageList();
  expect(store).toMatchObject({ showErrorValue: 3, showTryAgain: false });
  // toBe compares identity, so even an equal copy of the list would fail here.
  expect(store.getList()).toBe(listed);
});

/**
 * An amount of 0 makes setData() take the overlay from this plan. The two cases that spread it
 * differ in free_plan_eligible, and the expected overlay is its opposite.
 */
const free = { plan_amount: 0, free_plan_eligible_message: 'Used' };
it.each([
  ['no free plan', [{ plan_amount: 5 }], { overlay: true }, {}],
  ['an available free plan', [{ ...free, free_plan_eligible: true }], { overlay: false }, { overlay: false }],
  [
    'a used free plan',
    [{ ...free, free_plan_eligible: false }],
    { overlay: true },
    { overlay: true, overlayMessage: 'Used', days_validity: 5 },
  ],
  [
    'messages for several plans',
    [{ msg: 'a' }, { msg: 'b' }, { payment_category: 'hired' }],
    { starMessage: 'b', showDescription: false },
    { showMore: false },
  ],
])('reads a list with %s', (_, result, expected, first) => {
  // Each case needs a new store, because setData() keeps the earlier starMessage when no plan has
  // one.
  const store = new PackagesListStore();
  store.setData({ recharge_config: { auto_apply_code: {} }, result });
  expect(store).toMatchObject({ couponCode: '', ...expected });
  expect(store.data[0]).toMatchObject(first);
});
