/*
 * Runs the payment status page inside a real navigation stack against a simulated marketplace
 * whose orders the tests create and settle by hand. Two tests settle an order after the page has
 * opened, and check that the page catches up when the app returns to the foreground or when the
 * page is navigated to again. The last one checks where Back leads. Spies have to be in place
 * before the page is shown, because it subscribes and picks its Back action while it renders and
 * mounts.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { navigation, navigationRef } from '@/core/navigation/navigation';
import type { StackParams } from '@/core/navigation/routeParams';
import { forgetAccountData } from '@/core/session/accountData';
import { askForOrder } from '@/stores/checkout/orderStatus';
import { createOrder, settleOrder } from '@marketplace/records/orders';
import { useMarketplace } from '@marketplace/testing';
import { hurryTimers } from '../../../../jest/hurryTimers';
import { signInAs } from '../../../../jest/signInAs';
import PaymentStatusNew from './PaymentStatusNew';

hurryTimers();
const marketplace = useMarketplace();
const Stack = createNativeStackNavigator<StackParams>();

afterEach(forgetAccountData);

/**
 * The container takes the shared navigationRef, so that calls on the navigation object, as in the
 * second test, act on this stack.
 */
const show = (initialParams: object) =>
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="PaymentStatusNew" component={PaymentStatusNew} initialParams={initialParams} />
      </Stack.Navigator>
    </NavigationContainer>,
  );

it('checks a pending payment again when the employer returns from the bank’s app', async () => {
  // The spy still calls the real addEventListener; it merely records the listeners, so that the
  // test can call them later.
  const listen = jest.spyOn(AppState, 'addEventListener');
  signInAs(4211);
  const { id: order_id } = createOrder(marketplace.state, { userId: 4211, offerId: '7', amount: 499 });
  show({ order_id });
  screen.getByLabelText('Loading');
  await waitFor(() => expect(screen.queryByLabelText('Loading')).toBeNull());
  screen.getByText('Payment Pending');
  settleOrder(marketplace.state, order_id, 'success');
  // The second argument of each recorded call is the listener. Passing it 'active' imitates the
  // app's return to the foreground.
  act(() => listen.mock.calls.forEach(([, hear]) => hear('active')));
  await waitFor(() => screen.getByText('Payment Successful'));
});

it('comes back to the front with the outcome that another page has found out meanwhile', async () => {
  signInAs(4211);
  const { id: order_id } = createOrder(marketplace.state, { userId: 4211, offerId: '7', amount: 499 });
  marketplace.fail('*/get-payment-status/*', { delay: 300 });
  show({ order_id });
  // The request has to be on its way before recover() lifts the delay; otherwise it could be
  // answered normally.
  await waitFor(() => expect(marketplace.requests.map(({ path }) => path).join()).toContain('get-payment-status'));
  marketplace.recover();
  settleOrder(marketplace.state, order_id, 'success');
  await askForOrder(order_id, {});
  // The outcome is read with getByText right after this step, without waiting, so it has to be on
  // the page already.
  await act(async () => navigation.navigate('PaymentStatusNew', { order_id }));
  screen.getByText('Payment Successful');
});

// A plan in the first parameters decides the case: with package_item Back leads home, with an
// order id alone it goes back.
it.each([
  ['home after the purchase of a plan', { package_item: { plan_amount: 499 } }, 'home'],
  ['to the previous screen if a link has opened the order', {}, 'back'],
])('leads %s', async (_, plan, expected) => {
  const destinations: string[] = [];
  jest.spyOn(navigation, 'goBack').mockImplementation(() => void destinations.push('back'));
  jest.spyOn(navigation, 'navigateAndReset').mockImplementation(async () => void destinations.push('home'));
  signInAs(4211);
  const { id: order_id } = createOrder(marketplace.state, { userId: 4211, offerId: '7', amount: 499 });
  settleOrder(marketplace.state, order_id, 'success');
  show({ ...plan, order_id });
  await screen.findByText('Payment Successful');
  fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  // Comparing the whole list also proves that one press navigates exactly once.
  expect(destinations).toEqual([expected]);
});
