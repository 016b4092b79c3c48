/*
 * Tests the contact store against a simulated marketplace, from choosing contacts or typing people
 * in to creating them as staff. Each test signs in and takes its store anew, then drives it as a
 * screen would and looks at the lists, the toast, the navigation calls and the requests. Phone
 * numbers link the parts: they tell who is on the staff, who was chosen before and who was
 * refused.
 */
import { AppConstants } from '@/core/AppConstants';
import { navigation } from '@/core/navigation/navigation';
import { forgetAccountData } from '@/core/session/accountData';
import { toast } from '@/core/showToast';
import { getStore } from '@/core/stores/useStore';
import * as contacts from '@/platform/contacts';
import { useMarketplace } from '@marketplace/testing';
import { signInAs } from '../../../jest/signInAs';
import { ContactStore } from './ContactStore';

const marketplace = useMarketplace();

/**
 * Navigation is replaced by stubs, so tests can check where the store would go without any
 * screens.
 */
const replace = jest.spyOn(navigation, 'replace').mockReturnValue();
const pop = jest.spyOn(navigation, 'pop').mockReturnValue();

let store: ContactStore;
beforeEach(() => {
  signInAs(4211);
  store = getStore(ContactStore);
  toast.text = '';
  // Clears the recorded calls but keeps the stubbed return values, so the counts of `pop` and
  // `replace` start at zero in each test.
  jest.clearAllMocks();
});
afterEach(() => forgetAccountData());

/**
 * The bodies of the requests that change something, in the order in which they were sent.
 */
const writes = () => marketplace.requests.filter(({ method }) => method !== 'GET').map(({ body }) => body);
const names = (rows: readonly { name: string }[]) => rows.map(({ name }) => name);
/**
 * The index refers to the list as currently filtered, so it is looked up at each call. A name that
 * isn't listed gives -1, for which the store does nothing.
 */
const toggle = (name: string) =>
  store.toggleContactIsSelected(store.contactsArray.findIndex((contact) => contact.name.startsWith(name)));

/**
 * Fills in the form's fields and submits it. This adds a person, or corrects one if an edit was
 * started before.
 */
function typeIn(name: string, number: string, email = '') {
  Object.assign(store, { name, number, email });
  store.addEditEmployeeHandler();
}

it('lists the contacts with a number by name, and keeps a choice that was made in a search', async () => {
  await store.getAllContacts();
  expect(store.contactsArray.map(({ name, number }) => [name, number])).toEqual([
    ['Anil Kirana Store', '98200 44556'],
    ['Mohan (driver)', '9820077889'],
    ['Vimala Traders', '+91 98200-11223'],
    ['सीता बाई', '9820099001'],
  ]);
  store.searchValue = 'MOHAN';
  store.filterBySearch();
  toggle('Mohan');
  expect([names(store.contactsArray), store.isDoneEnabled]).toEqual([['Mohan (driver)'], true]);
  store.getSelectedContacts();
  // The second call mustn't add Mohan twice. The first has also ended the search, which is why
  // four contacts are listed again.
  store.getSelectedContacts();
  expect([names(store.selectedContactsArray), store.contactsArray.length]).toEqual([['Mohan (driver)'], 4]);

  // Loading again creates new records without ticks. The merge finds Mohan by his number and ticks
  // him, so the toggle after it removes his tick, while Anil's toggle sets one. Anil alone remains
  // chosen.
  store.clearList();
  await store.getAllContacts();
  store.mergeWithSelectedContacts();
  toggle('Mohan');
  toggle('Anil');
  store.getSelectedContacts();
  expect(names(store.selectedContactsArray)).toEqual(['Anil Kirana Store']);
});

it('shows who is on the staff already as chosen, without creating them again', async () => {
  const [member] = marketplace.state.staff;
  // Gives a member of the staff the number of the contact Mohan, so that the two count as the same
  // person.
  member!.phone_no = '9820077889';
  await store.getAllSavedContacts();
  expect([store.contactsArray.length, store.loadMore]).toEqual([10, true]);
  await store.getAllSavedContacts(true);
  expect([store.contactsArray.length, store.loadMore]).toEqual([12, false]);
  // The staff leaves the list but is still remembered, so Mohan appears ticked when the phone's
  // contacts are loaded. Being on the staff already, he isn't taken over as a new member.
  store.clearList();
  await store.getAllContacts();
  expect(names(store.contactsArray.filter(({ isSelected }) => isSelected))).toEqual(['Mohan (driver)']);
  store.getSelectedContacts();
  expect(store.selectedContactsArray).toEqual([]);

  // After a failed load the four contacts stay listed, and the loading state ends.
  marketplace.fail('*/onboarding/staff', { drop: true });
  await store.getAllSavedContacts();
  expect([store.contactsArray.length, store.isLoading, toast.text]).toEqual([4, false, AppConstants.NO_INTERNET]);
});

it('leaves the list as it is when the contacts can’t be read', async () => {
  jest.spyOn(contacts, 'readContacts').mockRejectedValueOnce(new Error('not allowed'));
  await store.getAllContacts();
  expect([store.contactsArray, store.isLoading]).toEqual([[], false]);
});

it('adds people who are typed in, and lets the employer correct them', () => {
  store.addEditEmployeeHandler();
  expect(store.addEmployeeError).toMatchObject({
    nameError: 'Please Enter Name',
    phoneError: 'Please Enter Phone-Number',
  });
  typeIn('Usha', '9820012345');
  typeIn('Bala', '9820012346', 'bala@example.test');
  expect(names(store.employeeList)).toEqual(['Bala', 'Usha']);
  store.handleEditEmployee(1);
  expect(store).toMatchObject({ name: 'Usha', addEditEmployeeText: 'Edit Employee' });
  // Abandons the edit of Usha. Without this, Chitra would overwrite her instead of being added.
  store.resetAddEmployee();
  typeIn('Chitra', '9820012347');
  // The list is now Bala, Chitra, Usha, so index 2 is Usha. She becomes Asha, who sorts first.
  store.handleEditEmployee(2);
  typeIn('Asha', '9820012345');
  expect(names(store.employeeList)).toEqual(['Asha', 'Bala', 'Chitra']);
  store.saveAddedEmployee();
  expect([names(store.selectedContactsArray), store.employeeList]).toEqual([['Asha', 'Bala', 'Chitra'], []]);
  expect(pop).toHaveBeenCalledTimes(1);
});

it('looks at the staff after a lost answer, to see who was created', async () => {
  typeIn('Bala', '9820012346');
  typeIn('Without a number', '12');
  store.saveAddedEmployee(false);
  // The people are created but the answer doesn't arrive. The store then finds Bala's number on
  // the staff and '12' missing, which makes one success and one failure.
  marketplace.fail('*/onboarding/staff', { lost: true, method: 'POST' });
  await store.callCreateStaffAPI();
  expect(names(store.selectedContactsArray)).toEqual(['Without a number']);
  expect(replace).toHaveBeenCalledWith('FailedContactSummary', { success_count: 1, failed_count: 1 });
});

it('creates the chosen people once, and keeps only those who were refused', async () => {
  await store.getAllContacts();
  toggle('Anil');
  toggle('Mohan');
  store.getSelectedContacts();
  typeIn('Bala', '9820012346', 'bala@example.test');
  // `false` saves the typed people without leaving the page, so the `pop` counted at the end comes
  // from the last creation.
  store.saveAddedEmployee(false);
  marketplace.fail('*/onboarding/staff', { status: 500, method: 'POST' });
  await store.callCreateStaffAPI();
  expect([toast.text, store.selectedContactsArray.length]).toEqual([AppConstants.SOMETHING_WENT_WRONG, 3]);
  marketplace.recover();
  marketplace.requests.length = 0;
  // The second call finds the first still running and sends nothing, so a single write is
  // recorded.
  await Promise.all([store.callCreateStaffAPI(), store.callCreateStaffAPI()]);
  expect(writes()).toEqual([
    [
      { name: 'Anil Kirana Store', phone_no: '98200 44556' },
      { name: 'Bala', phone_no: '9820012346', email: 'bala@example.test' },
      { name: 'Mohan (driver)', phone_no: '9820077889' },
    ],
  ]);
  expect(replace).toHaveBeenCalledWith('FailedContactSummary', { success_count: 2, failed_count: 1 });
  expect(store).toMatchObject({
    successCount: 2,
    failedCount: 1,
    failedContactsArray: [{ number: '98200 44556', phone_no: '98200 44556' }],
  });
  // The people who were created have lost their ticks, so collecting the selection again doesn't
  // bring them back.
  store.getSelectedContacts();
  expect(names(store.selectedContactsArray)).toEqual(['Anil Kirana Store']);

  typeIn('Chitra', '9820012347');
  await store.callCreateStaffAPI(true);
  // The staff began with 12 members. Two were created from the chosen people and Chitra from the
  // typed list, which makes 15.
  expect([store.employeeList, pop.mock.calls.length, marketplace.state.staff.length]).toEqual([[], 1, 15]);
});
