/*
 * Checks that forms lock their fields while a request is under way and unlock them after a
 * failure. One test body runs over a table of forms, each described by its element, the steps that
 * complete it, its fields, its button and the path it sends to. A separate test covers a top-up
 * that is closed while its order is being made. Requests are answered by the simulated
 * marketplace, and navigation is mocked so that an opened checkout can be counted.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { navigation } from '@/core/navigation/navigation';
import { toast } from '@/core/showToast';
import { PricingPage } from '@/stores/plans/PricingPage';
import { topUpOffer } from '@/stores/plans/topUp';
import { useMarketplace } from '@marketplace/testing';
import { signInAs } from '../../jest/signInAs';
import { untilAnswered } from '../../jest/untilAnswered';
import { RejectReasonPopup } from './candidates/RejectReasonPopup';
import { UPIPaymentPopup } from './checkout/sheets/UPIPaymentPopup';
import { SupportForm } from './dashboard/refunds/SupportForm';
import NPSV2 from './feedback/NPSV2';
import { ContactSection } from './plans/contact/ContactSection';
import { TopUpCard } from './plans/topUp/TopUpCard';
import Suggestions from './requirements/Suggestions';
import ForgotPassword from './signIn/ForgotPassword';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual<object>('@react-navigation/native'),
  // One route serves all the screens here. The jpId is the 1001 at the end of the path for new
  // requirements.
  useRoute: () => ({ key: 'screen', params: { phoneNumber: '9876543210', jpId: 1001 } }),
}));

const marketplace = useMarketplace();
const navigate = jest.spyOn(navigation, 'navigate').mockReturnValue();
// Both suggested amounts lie above the existing ones, 10000 over 9000 and 15000 over 12000, so the
// suggestion raises the salary. The helper called fail supplies this configuration as its body.
beforeEach(() => {
  signInAs(4211);
  toast.text = '';
  const existing_config = { jobGender: 'male', jobSalary: { min_salary: 9000, max_salary: 12_000 } };
  const suggestion_config = { jobGender: 'both', jobSalary: { min_salary: 10_000, max_salary: 15_000 } };
  marketplace.fail('*/get-iqt-suggestion-config/*', { body: { existing_config, suggestion_config } });
});

const nothing = () => {};
/**
 * The label of the dropdown includes its value: "Reason: " before a choice and "Reason: No calls"
 * after it, which is why the refund form looks it up under two names.
 */
const refundFields = [
  { key: 'account', type: 'text', label: 'Account' },
  { key: 'reason', type: 'dropdown', label: 'Reason', options: [{ label: 'No calls', value: 1 }] },
];
/**
 * Created once for the whole module, so the table entry and the last test work on the same page
 * object.
 */
const pricing = new PricingPage();
/**
 * The exclamation mark tells TypeScript that this configuration yields an offer; the function may
 * return none.
 */
const topUps = topUpOffer({
  top_up_applicable: true,
  per_jp_price: 500,
  per_db_price: 10,
  max_jp_allowed_per_top_up: 5,
  max_db_allowed_per_top_up: 9,
})!;
const topUpCard = (
  <TopUpCard {...topUps} onBuyNow={(counts) => pricing.buyTopUp(counts)} onCancel={() => pricing.cancelTopUp()} />
);

/**
 * What the shared test needs to know about one form.
 */
interface Form {
  page: ReactElement;
  /** Steps that complete the form: a text typed into the field with this label, or a press. */
  answers?: [label: string, text?: string][];
  /**
   * Accessibility labels after the form is completed. A string must match the whole label, a
   * pattern any part of it, and one entry may match several fields.
   */
  fields: (string | RegExp)[];
  button: string;
  path: string;
}

/**
 * Each key fills the gap in the test name. Entries without answers can be sent as soon as they
 * appear. /New Password$/ covers both the new password and its confirmation.
 */
const forms: Record<string, Form> = {
  'a refund': {
    page: (
      <SupportForm formHeader="Refund" fields={refundFields} closeBottomSheet={nothing} removeRefundCTA={nothing} />
    ),
    answers: [['Account', '12'], ['Reason: '], ['No calls']],
    fields: ['Account', 'Reason: No calls'],
    button: 'Submit',
    path: '*/refund/initiate/',
  },
  'a request for a call': {
    page: <ContactSection />,
    answers: [['Phone Number', '9876543210'], ['Company Name', 'Acme'], ['Number of Openings: more']],
    fields: ['Phone Number', 'Company Name', /^Number of Openings/],
    button: 'Request a callback',
    path: '*/callback-requested/',
  },
  'a new password': {
    page: <ForgotPassword />,
    answers: [
      ['Enter OTP', '1234'],
      ['Enter New Password', 'a'],
      ['Confirm New Password', 'a'],
    ],
    fields: ['Enter OTP', /New Password$/],
    button: 'Reset Password',
    path: '*/forgot-password/verify/',
  },
  'a UPI id': {
    page: (
      <UPIPaymentPopup
        data={[]}
        orderId="1"
        vpa="asha@okbank"
        handles={{}}
        handleItemClickV2={nothing}
        handleVpaPay={nothing}
        onRequestClose={nothing}
      />
    ),
    fields: ['Enter UPI ID'],
    button: 'PAY',
    path: '*/verify-vpa/',
  },
  'new requirements': {
    page: <Suggestions />,
    fields: [/^Current Selection/, 'Suggested', /salary$/, /Both genders/, /Male/],
    button: 'Update',
    path: '*/jobposting/edit/1001',
  },
  'a top-up': {
    page: topUpCard,
    answers: [['Top-up Now'], ['Add Job Posts: more'], ['Add DB Unlocks: more']],
    fields: [/^Add /],
    button: 'Buy Now',
    path: '*/create-order-config/',
  },
  'the reason for a rejection': {
    page: <RejectReasonPopup statusId={1} name="Asha" onRequestClose={nothing} />,
    answers: [['Found better candidates']],
    fields: [/candidate/i],
    button: 'Submit',
    path: '*/bulk-update-ats-data/',
  },
  feedback: {
    page: <NPSV2 action="deactivate_job" onClose={nothing} />,
    answers: [['Bad'], ['Too few calls'], ['Your feedback', 'Nobody came']],
    fields: ['Too few calls', 'Your feedback', 'Yes', 'No'],
    button: 'Submit',
    path: '*/save-responses-v2/',
  },
};

// Completes a form, sends it and compares the fields before, during and after the request.
it.each(Object.entries(forms))('%s can’t be changed while it is being sent', async (_, form) => {
  render(form.page);
  for (const [label, text] of form.answers ?? []) {
    // Waits for the field, since a label may appear only after a load or after the step before it.
    const field = await screen.findByLabelText(label);
    // A step without a text is a press.
    if (text) fireEvent.changeText(field, text);
    else fireEvent.press(field);
  }
  const button = await screen.findByRole('button', { name: form.button });
  // Looks the fields up afresh at each call, so the checks see the current elements. A label that
  // matches nothing throws, so a field that disappears fails the test as well.
  const fields = () => form.fields.flatMap((label) => screen.getAllByLabelText(label));
  for (const field of fields()) expect(field).toBeEnabled();
  // A refusal keeps the form open, which makes it possible to see the fields enabled again.
  marketplace.fail(form.path, { status: 400 });
  fireEvent.press(button);
  // Nothing is awaited after the press, so the fields have to be locked at once and not when the
  // request gets under way later.
  for (const field of fields()) expect(field).toBeDisabled();
  await waitFor(() => fields().forEach((field) => expect(field).toBeEnabled()));
});

// Closing the sheet has to drop the order under way without blocking the next one.
it('a top-up whose sheet is closed meanwhile opens no checkout, and can be bought again at once', async () => {
  render(topUpCard);
  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
  // The sheet is closed right after Buy Now and opened again, all before the first order is
  // answered.
  for (const name of ['Top-up Now', 'Add Job Posts: more', 'Buy Now', 'Close', 'Top-up Now']) press(name);
  expect(screen.getByRole('button', { name: 'Buy Now' })).toBeEnabled();
  // Lets the answer to the dropped order arrive; without this wait, the next check would pass even
  // if a late answer opened the checkout.
  await untilAnswered();
  expect(navigate).not.toHaveBeenCalled();
  press('Buy Now');
  // Exactly one call shows that the second order leads to the checkout and the dropped one adds
  // none.
  await waitFor(() => expect(navigate).toHaveBeenCalledTimes(1));
});
