/*
 * Renders the company step on a real form store and checks what taps and typing leave in the
 * record. Only `saveAndMoveNext` is replaced, so a submission is counted but neither saves nor
 * changes the step. A visit to another step is imitated by unmounting the component and rendering
 * it again with the same store.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { forgetAccountData } from '@/core/session/accountData';
import { putStore } from '@/core/stores/useStore';
import { FormController } from '@/stores/jobForm/FormController';
import { useMarketplace } from '@marketplace/testing';
import { CompanyDetails } from './CompanyDetails';

useMarketplace();

/**
 * With `fromCreateUser` false, the expected second argument of `saveAndMoveNext` is false.
 */
const origin = { fromCreateUser: false, fromBottomBar: false, fromEdit: false };

let form: FormController;
let submit: jest.SpyInstance;

// The fake clock also drives `performance.now`, which the debounce reads. The spy has to sit on
// the very instance that was put into the store, since the component gets its controller from
// there.
beforeEach(() => {
  jest.useFakeTimers();
  forgetAccountData();
  putStore(FormController, (form = new FormController()));
  submit = jest.spyOn(form, 'saveAndMoveNext').mockReturnValue();
  Object.assign(form.formInputJson, { phone_no: '9876543210' });
  form.showWhatsappOption = true;
});
afterEach(() => jest.useRealTimers());

/**
 * True only for a radio button that is checked; one that is missing or unchecked gives false.
 */
const isChecked = (name: string) => screen.queryByRole('radio', { name, checked: true }) !== null;

// The second tap comes 100 ms after the first, within the 300 ms of the debounce, and is ignored.
// The further 400 ms would reveal a delayed second call.
it.each([
  ['nothing', [], '', null],
  ['yes', ['Yes'], '9876543210', true],
  ['no after yes', ['Yes', 'No'], 'NOT_SELECTED', false],
])('submits once after several quick taps, with the answer to the WhatsApp question: %s', (_, taps, number, answer) => {
  render(<CompanyDetails origin={origin} />);
  taps.forEach((name) => fireEvent.press(screen.getByText(name)));
  fireEvent.press(screen.getByText('Submit'));
  // Checked before the clock moves: the first tap must submit at once, not after the debounce
  // time.
  expect(submit).toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(100));
  fireEvent.press(screen.getByText('Submit'));
  act(() => jest.advanceTimersByTime(400));
  expect(submit.mock.calls).toEqual([[4, false]]);
  expect([form.formInputJson.whatsapp_no, form.whatsappSelected]).toEqual([number, answer]);
});

// The contact number is in the record here too, but it must not be copied as an answer to a
// question that wasn't shown.
it('stores no answer to the WhatsApp question in cities without it', () => {
  form.showWhatsappOption = null;
  render(<CompanyDetails origin={origin} />);
  fireEvent.press(screen.getByText('Submit'));
  expect([submit.mock.calls.length, form.formInputJson.whatsapp_no]).toEqual([1, '']);
});

// The second case makes sure that a missing answer isn't taken for a "No" when the step opens
// again.
it.each([
  ['the answer', 'No', ['No']],
  ['the question open after a refused submission', 'Submit', []],
])('keeps %s while another step is shown', (_, button, answers) => {
  render(<CompanyDetails origin={origin} />);
  fireEvent.press(screen.getByText(button));
  screen.unmount();
  render(<CompanyDetails origin={origin} />);
  expect(['Yes', 'No'].filter(isChecked)).toEqual(answers);
});

// Tapping "No" and then "Yes" brings back 9123456789, which differs from the contact number. After
// a stored "No" there is no such number, so "Yes" takes the contact number 9876543210.
it.each([
  ['NOT_SELECTED', 'No', '9876543210'],
  ['9123456789', 'Yes', '9123456789'],
])('shows the stored answer %s without changing it, and has a number for "Yes"', (stored, choice, number) => {
  form.formInputJson.whatsapp_no = stored;
  render(<CompanyDetails origin={origin} />);
  expect(['Yes', 'No'].filter(isChecked)).toEqual([choice]);
  expect(form.formInputJson.whatsapp_no).toBe(stored);
  for (const name of ['No', 'Yes']) fireEvent.press(screen.getByText(name));
  expect(form.formInputJson.whatsapp_no).toBe(number);
});

// In the second case the typed number equals the contact number, so it isn't remembered as a
// separate one, and "Yes" follows the correction to 9876543211.
it.each([
  ['the other number', '9123456789', '9123456789'],
  ['the contact number, which was corrected meanwhile', '9876543210', '9876543211'],
])('fills in %s for a "Yes" after a "No" and a look at another step', (_, typed, number) => {
  render(<CompanyDetails origin={origin} />);
  fireEvent.press(screen.getByText('Yes'));
  fireEvent.changeText(screen.getByLabelText('Whatsapp Number'), typed);
  fireEvent.press(screen.getByText('No'));
  screen.unmount();
  render(<CompanyDetails origin={origin} />);
  fireEvent.changeText(screen.getByLabelText('Phone Number'), '9876543211');
  fireEvent.press(screen.getByText('Yes'));
  expect(form.formInputJson.whatsapp_no).toBe(number);
});

// Invisible characters such as direction marks and soft hyphens are dropped, while curly quotes,
// long dashes and non-breaking spaces become their plain forms.
it.each([
  ['Email Id', '\u2068asha@example.com\u2069 ', 'email', 'asha@example.com'],
  ['Name Of My Company', 'Raj’s “Salon”', 'company_name', 'Raj\'s "Salon"'],
  ['My Company Address', '12–14\u00A0MG Road', 'address', '12-14 MG Road'],
  ['My Company Address', '\uFEFF12 Kar\u00ADve\u200B Road\u200E', 'address', '12 Karve Road'],
])('corrects what phones add to the field "%s"', (label, typed, field, stored) => {
  render(<CompanyDetails origin={origin} />);
  fireEvent.changeText(screen.getByLabelText(label), typed);
  expect(form.formInputJson).toMatchObject({ [field]: stored });
  expect(screen.queryByText('Entered text is invalid')).toBeNull();
});
