import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { signedOutRecord } from '@/core/session/LoginData';
import { LoginModel } from '@/core/session/LoginModel';
import { toast } from '@/core/showToast';
import { useMarketplace } from '@marketplace/testing';
import { RefundCTA } from './RefundCTA';

const marketplace = useMarketplace();
beforeEach(() => {
  LoginModel.setDataWithoutFlagSmith({ ...signedOutRecord(), userId: 4211, token: { access_token: 'tok-4211' } });
});
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

it('asks for the money back once, after the question', async () => {
  const onSuccess = jest.fn();
  render(<RefundCTA showConfirmationPopup onRefundRequestSuccess={onSuccess} />);
  press('Initiate Refund');
  press("Yes, I'm not satisfied");
  press("Yes, I'm not satisfied");
  await waitFor(() => expect(onSuccess).toHaveBeenCalledTimes(1));
  expect(toast.text).toBe('Refund successfully initiated');
  expect(marketplace.requests.filter(({ path }) => path.includes('/refund/initiate'))).toHaveLength(1);
});
