/*
 * Tests how the fields of the first step affect each other, against a mocked marketplace and a
 * silenced toast. `open` builds a new form with a full set of answers and draws the fields that
 * can clear one another. The tests then tap or type, and compare the answers, the number of
 * department requests and the toasts. The last test draws the salary fields alone.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { toJS } from 'mobx';
import { View } from 'react-native';
import { forgetAccountData } from '@/core/session/accountData';
import * as toast from '@/core/showToast';
import { putStore } from '@/core/stores/useStore';
import { AppStrings } from '@/core/strings/AppStrings';
import { FormController } from '@/stores/jobForm/FormController';
import { useMarketplace } from '@marketplace/testing';
import { DepositFields } from '../jobDescription/DepositFields';
import { PlaceFields } from './PlaceFields';
import { RoleFields } from './RoleFields';
import { SalaryFields } from './SalaryFields';
import { SectorField } from './SectorField';
import { TitleInput } from './TitleInput';

const marketplace = useMarketplace();
const showToast = jest.spyOn(toast, 'showToast').mockReturnValue();

const DEPARTMENTS = '/api/suggest/fetchjobcategories';
/**
 * Counts from the recorded requests at the time of the call, so it has to be called after the taps
 * whose requests it should include.
 */
const requests = () => marketplace.requests.filter(({ path }) => path === DEPARTMENTS).length;
const press = (label: string | RegExp) => fireEvent.press(screen.getByLabelText(label));

/**
 * Every field drawn by `open` starts out answered, so an answer that is lost as a side effect
 * shows up in a comparison with this object or with a copy taken before the tap.
 */
const answers = {
  job_title: 'Lion Tamer',
  industry: 'cook',
  jobcategory_constant_value: 'sales',
  jobcategory_display_value: 'Sales',
  rolecategory_constant_value: 'field_sales',
  rolecategory_display_value: 'Field Sales',
  city: 'pune',
  location: 'Kothrud',
  max_distance_allowed_in_km: '1000',
  sub_city: 'pimpri',
  qualification: 'graduate',
  additional_charges: { selected: true, amount: '500', purpose: 'Uniform' },
};
let form: FormController;
let title: TitleInput;

/** Draws the fields that can clear others. `role_category_collection`: whether they ask for department and role. */
function open(role_category_collection: boolean): void {
  // Comes before the new form is put in place, so that nothing kept for the account by an earlier
  // test carries over.
  forgetAccountData();
  putStore(FormController, (form = new FormController()));
  Object.assign(form, { role_category_collection, showIndustry: true, displayCity: 'Pune' });
  Object.assign(form.formInputJson, answers);
  title = new TitleInput(form);
  render(
    <View>
      <RoleFields title={title} />
      <SectorField />
      <PlaceFields />
      <DepositFields />
    </View>,
  );
}

// Forgets the recorded calls but keeps the mocked return value, so `showToast` stays silent in the
// later tests.
beforeEach(() => jest.clearAllMocks());

it.each([/^Department.*Sales/, /^Job Role.*Field Sales/])(
  'opens the list of %s once it has loaded, and keeps the answers',
  async (field) => {
    // The delay keeps the departments loading while the title is typed and the field is tapped.
    marketplace.fail(DEPARTMENTS, { delay: 100 });
    open(true);
    void form.loadDepartments();
    // The typing passes through another title and ends at the stored one, which must not cost the
    // department and role.
    act(() => ['Lion Tamers', 'Lion Tamer'].forEach((text) => title.type(text)));
    press(field);
    // The second tap comes during the load and has to wait for the same answer, hence the single
    // request expected below.
    press(field);
    await screen.findByLabelText('Search');
    expect([form.formInputJson, requests(), showToast.mock.calls]).toMatchObject([answers, 1, []]);
  },
);

it('opens the list of roles after another title was picked and the former one again', async () => {
  open(true);
  await act(() => form.fetchDefaultTitleList());
  act(() => ['Juggler', 'Lion Tamer'].forEach((name) => title.pick({ name })));
  // The pattern needs `Field Sales` in the label, so the tap also proves that the role of the
  // former title is displayed again.
  press(/^Job Role.*Field Sales/);
  await screen.findByLabelText('Search');
  expect(showToast).not.toHaveBeenCalled();
});

it('requests the departments again after a failure, and shows a toast only if that fails, too', async () => {
  marketplace.fail(DEPARTMENTS, { status: 500 });
  open(true);
  // This first failure happens without a tap and stays silent, because the toast comes from the
  // tap on a field.
  await act(() => form.loadDepartments());
  press(/^Department.*Sales/);
  await waitFor(() => expect(showToast.mock.calls).toEqual([[AppStrings.something_went_wrong]]));
  marketplace.recover();
  press(/^Department.*Sales/);
  await screen.findByLabelText('Search');
  // The three requests are the first load, the retry by the failed tap, and the retry after the
  // recovery. Only the second of them led to a toast.
  expect([form.formInputJson, requests(), showToast.mock.calls.length]).toMatchObject([answers, 3, 1]);
});

it('shows no toast if the departments fail to load after the form has closed', async () => {
  marketplace.fail(DEPARTMENTS, { status: 500 });
  open(true);
  press(/^Department.*Sales/);
  // Set after the tap but before the answer, since the field looks at `isClosed` only when the
  // load has ended.
  form.isClosed = true;
  await waitFor(() => expect(form.departmentsLoading).toBe(false));
  expect(showToast).not.toHaveBeenCalled();
});

it.each([
  ['department', true, /^Department.*Sales/, 'Sales'],
  ['sector', false, /^Job Category.*Cook/, 'Cook / Chef'],
  ['city', false, /^In The City.*Pune/, 'Pune'],
  ['locality', false, /^For The Locality.*Kothrud/, 'Kothrud'],
  ['deposit', false, undefined, 'Yes'],
])('changes nothing when the same %s is chosen again', async (_, asksRole, field, answer) => {
  open(asksRole);
  if (asksRole) await act(() => form.loadDepartments());
  // `toJS` makes a plain copy. The record itself would change along with the form, and the
  // comparison at the end would then pass whatever the tap did.
  const before = toJS(form.formInputJson);
  // The deposit has no dialog to open, as its choices are already on the screen.
  if (field) press(field);
  fireEvent.press(await screen.findByLabelText(answer));
  // By then, the tap’s own requests have their answers, too.
  await act(() => form.checkCallTimings());
  expect(form.formInputJson).toEqual(before);
});

it('takes from a pasted salary range the end that belongs to the field', () => {
  putStore(FormController, (form = new FormController()));
  render(<SalaryFields />);
  for (const field of ['Minimum salary', 'Maximum salary']) {
    // Both fields get the same text, so the minimum has to take 15000 and the maximum 20000,
    // without the currency sign, the comma or the period.
    fireEvent.changeText(screen.getByLabelText(field), '₹15,000 - ₹20,000 / month');
  }
  expect(form.formInputJson).toMatchObject({ min_salary: '15000', max_salary: '20000' });
});
