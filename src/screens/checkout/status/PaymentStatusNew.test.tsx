import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { AppState } from 'react-native';
import type { StackParams } from '@/core/navigation/routeParams';
import { createOrder, settleOrder } from '@marketplace/records/orders';
import { useMarketplace } from '@marketplace/testing';
import { hurryTimers } from '../../../../jest/hurryTimers';
import { signInAs } from '../../../../jest/signInAs';
import PaymentStatusNew from './PaymentStatusNew';

hurryTimers();
const marketplace = useMarketplace();
const Stack = createNativeStackNavigator<StackParams>();

it('asks once more for a payment that hangs when the employer comes back from the bank’s app', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  signInAs(4211);
  const { id: order_id } = createOrder(marketplace.state, { userId: 4211, offerId: '7', amount: 499 });
  render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="PaymentStatusNew" component={PaymentStatusNew} initialParams={{ order_id }} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  screen.getByLabelText('Loading');
  await waitFor(() => expect(screen.queryByLabelText('Loading')).toBeNull());
  screen.getByText('Payment Pending');
  settleOrder(marketplace.state, order_id, 'success');
  act(() => listen.mock.calls.forEach(([, hear]) => hear('active')));
  await waitFor(() => screen.getByText('Payment Successful'));
});
