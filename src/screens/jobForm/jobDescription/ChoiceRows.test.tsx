/*
 * Checks that the rows of the job description step show what the job post in the store holds, and
 * that taps reach it. Each test puts a fresh `FormController` in place, renders real rows, and
 * then compares the selected chips with the stored values. Changes made directly to the store are
 * wrapped in `act`, so that the redraw is done before the next check.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { forgetAccountData } from '@/core/session/accountData';
import { putStore } from '@/core/stores/useStore';
import { FormController } from '@/stores/jobForm/FormController';
import { CallTimes } from './CallTimes';
import { QualificationRow } from './ChoiceRows';
import { DepositFields } from './DepositFields';

let form: FormController;
/**
 * Reads the accessibility labels of the selected chips. For a recommended chip the label ends in
 * ", Relevant", so this covers the tag as well.
 */
const chosen = (role: 'radio' | 'checkbox' = 'radio') =>
  screen.queryAllByRole(role, { checked: true }).map(({ props }) => props.accessibilityLabel as string);

beforeEach(() => {
  forgetAccountData();
  putStore(FormController, (form = new FormController()));
});

it('shows the answer of the job post, keeps it at a second tap, and tags the recommended one', () => {
  form.ideal_config = { jobQualification: 'graduate' };
  render(<QualificationRow />);
  fireEvent.press(screen.getByText('10th pass or above'));
  fireEvent.press(screen.getByText('10th pass or above'));
  act(() => {
    form.formInputError.qualificationError = 'Wrong';
  });
  // The second tap didn't take the answer back, and the redraw caused by the error kept it
  // selected.
  expect([chosen(), form.formInputJson.qualification]).toEqual([['10th pass or above'], 'tenth']);
  act(() => {
    form.formInputJson.qualification = 'graduate';
  });
  expect(chosen()).toEqual(['Graduate / Post Graduate, Relevant']);
});

it('shows the terms of a deposit only while the job asks for one', () => {
  form.formInputJson.industry = 'cook';
  render(<DepositFields />);
  fireEvent.press(screen.getByText('Yes'));
  screen.getByText('Deposit Amount *');
  act(() => {
    form.formInputJson.industry = 'nurse';
  });
  // The answer "Yes" was never undone: the change of sector alone hides the question together with
  // its terms.
  expect(screen.toJSON()).toBeNull();
});

it('shows the chosen call days and hours when the step is opened again', () => {
  form.showEmployerTimings = form.showEmployerTimingsTime = true;
  render(<CallTimes />);
  // "Wed" is tapped before "Mon", yet the days are expected in the order of the week.
  ['Custom', 'Wed', 'Mon'].forEach((name) => fireEvent.press(screen.getByText(name)));
  fireEvent.press(screen.getByLabelText('Calls from: 9 AM'));
  fireEvent.press(screen.getByText('12 AM'));
  expect(form.formInputJson).toMatchObject({
    employer_availability: 'custom',
    employer_availability_days: ['monday', 'wednesday'],
    employer_availability_from: 'AM',
    employer_availability_from_time: '00',
  });
  // Unmounting drops the state of the components, so the second render has to take the answers
  // from the store.
  screen.unmount();

  render(<CallTimes />);
  expect([chosen(), chosen('checkbox')]).toEqual([['Custom'], ['Mon', 'Wed']]);
  screen.getByLabelText('Calls from: 12 AM');
});
