/*
 * Checks working days, the attendance list of a day and the attendance on one person's page, with
 * the staff store talking to a simulated marketplace service. Assertions look at three places: the
 * store's fields, the requests that were sent, and the records that the service holds afterwards.
 * The last of these shows whether the screen tells the truth after a failure. Days are mostly
 * given relative to today, while the calendar tests use fixed dates whose weekdays are known.
 */
import { AppConstants } from '@/core/AppConstants';
import { navigation } from '@/core/navigation/navigation';
import { forgetAccountData } from '@/core/session/accountData';
import { toast } from '@/core/showToast';
import { getStore } from '@/core/stores/useStore';
import { dateFormatter } from '@/core/utility/clock';
import { localMidnight } from '@/core/utility/dates';
import { Colors } from '@/ui/theme/Colors';
import { useMarketplace } from '@marketplace/testing';
import { signInAs } from '../../../jest/signInAs';
import { StaffManagementStore } from './StaffManagementStore';

const marketplace = useMarketplace();
const ATTENDANCE = '/api/emp-staff/attendance';
const SCHEDULE = `${ATTENDANCE}/schedule`;

const navigate = jest.spyOn(navigation, 'navigate').mockReturnValue();

let store: StaffManagementStore;
beforeEach(() => {
  signInAs(4211);
  store = getStore(StaffManagementStore);
  toast.text = '';
  jest.clearAllMocks();
});
afterEach(() => forgetAccountData());

/**
 * 0 is today and -1 yesterday, written the way the service takes dates.
 */
const day = (fromToday: number) => dateFormatter(localMidnight(fromToday));
/**
 * The part of a pressed calendar day that these tests need. The year is cut from the text:
 * 2024-02-29 gives 2024.
 */
const calendarDay = (dateString: string) => ({ dateString, year: Number(dateString.slice(0, 4)) });
const sent = (method: string) => marketplace.requests.filter((request) => request.method === method);
/**
 * Reads the service's own record instead of the store, and gives undefined if that person has none
 * for the day.
 */
const statusOf = (staff: number, date: string) =>
  marketplace.state.attendance.find((entry) => entry.staff === staff && entry.date === date)?.status;

// The service has no schedule at first, so the first save is a POST and stays on the page. The
// second is a PUT, since the store now knows that a schedule exists.
it('saves the working days, first as a new schedule and then as a change to it', async () => {
  await store.getAttendanceSchedule();
  expect([store.attendanceSetupDone, store.isLoading]).toEqual([false, false]);
  store.handleWorkindDaySelection({ name: 'SAT' });
  await store.handleAttendanceSetup();
  expect([toast.text, navigate.mock.calls]).toEqual(['Updated Successfully', []]);
  store.handleWorkindDaySelection({ name: 'MON' });
  marketplace.fail(SCHEDULE, { status: 400 });
  await store.handleAttendanceSetup();
  // The button has to work again after a refused save, or the employer couldn't retry.
  expect([toast.text, store.attendanceSetupButtonDisable]).toEqual([AppConstants.SOMETHING_WENT_WRONG, false]);
  expect(navigate).toHaveBeenCalledWith('AttendanceBaseLayout');
  marketplace.recover();
  // Monday was deselected in the store, but the service refused that change. Loading again brings
  // Monday back, next to the Saturday that was saved before.
  await store.getAttendanceSchedule();
  expect(store.attendanceSetup.options.filter(({ selected }) => selected).map(({ name }) => name)).toEqual([
    ...['MON', 'TUE', 'WED', 'THU', 'FRI', 'SAT'],
  ]);
  // The refused change is counted too: it was sent, and is the single PUT.
  expect([sent('POST').length, sent('PUT').length]).toEqual([1, 1]);
});

// The last three columns are the marked days, the one with a starting edge and the one with an
// ending edge. Wednesday to Sunday runs on to the 8th and has no ending edge, Sunday to Sunday
// covers one week, and Friday to Tuesday marks nothing. Without a start, the band begins on
// Sunday.
it.each([
  ['MON', 'FRI', '2 3 4 5 6', '2', '6'],
  ['WED', 'SUN', '4 5 6 7 8', '4', ''],
  ['SUN', 'SUN', '1 2 3 4 5 6 7', '1', '7'],
  ['FRI', 'TUE', '', '', ''],
  [undefined, 'TUE', '1 2 3', '1', '3'],
])('marks the weekdays from %s to %s', (start, end, days, first, last) => {
  const option = (name?: string) => store.attendanceSetup.options.find((known) => known.name === name);
  store.setAttendanceSetup(option(start));
  // The end is set in a second call without a start, so the start from the first call has to be
  // remembered.
  store.setAttendanceSetup(undefined, option(end));
  const marks = Object.entries(store.attendanceSetup.markedDates ?? {});
  // The marks lie in September 2019, which began on a Sunday. Without the prefix, 2019-09-02
  // becomes 2, the Monday.
  const named = (chosen: typeof marks) => chosen.map(([date]) => date.replace('2019-09-0', '')).join(' ');
  expect(named(marks)).toBe(days);
  expect(named(marks.filter(([, { startingDay }]) => startingDay))).toBe(first);
  expect(named(marks.filter(([, { endingDay }]) => endingDay))).toBe(last);
});

it('marks the days off in a month', () => {
  const free = () => Object.keys(store.markHolidays);
  store.handleMonthChange(calendarDay('2026-08-01'));
  // August 2026 begins on a Saturday, so Saturdays and Sundays fall on five days each: ten marks,
  // from the 1st to the 30th.
  expect([free().length, free()[0], free().at(-1)]).toEqual([10, '2026-08-01', '2026-08-30']);
  // Deselects the weekdays that are still on. With none left, the whole month is off, and February
  // 2028 has 29 days.
  for (const { name, selected } of store.attendanceSetup.options)
    if (selected) store.handleWorkindDaySelection({ name });
  store.handleMonthChange(calendarDay('2028-02-01'));
  expect(free()).toHaveLength(29);
});

describe('the attendance of a day', () => {
  it('is marked for the selected people, on the day that the list shows', async () => {
    await store.handleDayPress(calendarDay(day(-1)));
    // The list has a row for people without a record that day as well. Person 12 is one of them,
    // with an empty status.
    expect(store.staffList).toHaveLength(12);
    expect(store.staffList.at(-1)).toMatchObject({ attendance_status: '', isSelected: false });
    // Nobody is selected yet, so no request may go out.
    await store.markPresent();
    expect(sent('PUT')).toEqual([]);
    store.handleAttendanceChange({ index: 0 });
    store.handleAttendanceChange({ index: 11 });
    expect(store.atleastOneSelected).toBe(true);
    // The calendar on a person's page changes the selected day, but not the listed one.
    await store.handleAttendanceDayPress(calendarDay(day(-2)));
    await store.markAbsent();
    // The date sent is that of the list, yesterday, although the day before was pressed in
    // between. A person without a record goes out with `id: null`, so the row's own id and the
    // person's id in `staff` must not be mixed up.
    expect(sent('PUT')[0]).toMatchObject({
      query: { date: day(-1) },
      body: [
        { id: 1, staff: 1, status: 0 },
        { id: null, staff: 12, status: 0 },
      ],
    });
    expect([statusOf(1, day(-1)), statusOf(12, day(-1)), toast.text]).toEqual([0, 0, 'Successfully Updated']);
    expect([store.staffList[0]?.attendance_status, store.atleastOneSelected]).toEqual(['Absent', false]);
  });

  it('takes the roster’s place in the list, where the right person is still selected for a payment', async () => {
    await store.getStaffList();
    await store.handleDayPress(calendarDay(day(-2)));
    const [first] = store.staffList;
    expect(first).toMatchObject({ date: day(-2), staff: 1 });
    // This row's id belongs to the attendance record. Selecting by it would pick the wrong person
    // for the payment, so the selection has to go by `staff`.
    expect(first?.id).not.toBe(1);
    store.selectDeselectList(0);
    expect(store.selectedStaffId).toEqual([{ id: 1, name: first?.name }]);
    // The attendance is asked for first and the roster second. Whichever answer comes first, the
    // roster must be what the list shows.
    const late = store.getAttendance();
    await Promise.all([late, store.getStaffList()]);
    expect(store.staffList[0]).toMatchObject({ id: 1, number: expect.any(String) });
  });

  it('is that of the day that was pressed last', async () => {
    // The first press is still loading when the second one is made, and its answer must not
    // replace the later day.
    const late = store.handleDayPress(calendarDay(day(-1)));
    await store.handleDayPress(calendarDay(day(-2)));
    await late;
    expect(store.staffList[0]?.date).toBe(day(-2));
    expect(store.skeletonLoad).toBe(false);
  });

  // An answer that reports a `failure_count` of 1 counts as failed, like an error status. When the
  // answer is lost the marking did reach the service, and the store reports success.
  it.each([
    [{ status: 400 }, AppConstants.SOMETHING_WENT_WRONG],
    [{ status: 500 }, AppConstants.SOMETHING_WENT_WRONG],
    [{ body: { failure_count: 1 } }, AppConstants.SOMETHING_WENT_WRONG],
    [{ lost: true }, 'Successfully Updated'],
  ])('shows who is marked after %j', async (failure, words) => {
    await store.getAttendance();
    store.selectAll();
    marketplace.fail(ATTENDANCE, { ...failure, method: 'PUT' });
    await store.markPresent();
    expect(toast.text).toBe(words);
    // Compares the rows with the service's records. Whoever isn't recorded with status 1 has to be
    // still selected, ready for another try. A null status becomes undefined here, to match a
    // person without a record.
    const shown = store.staffList.map(({ staff, status, isSelected }) => [staff, status ?? undefined, isSelected]);
    expect(shown).toEqual(
      store.staffList.map(({ staff }) => [
        staff,
        statusOf(Number(staff), day(0)),
        statusOf(Number(staff), day(0)) !== 1,
      ]),
    );
  });
});

describe('the page of one person', () => {
  it('sums up the month', async () => {
    const records = (...codes: number[]) => codes.map((status) => ({ status }));
    store.handlemonthAttendance(records(1, 1, 1, 0, 0, 2, 3));
    // Codes 1 and 0 count and 2 and 3 don't: three ones among five counted records give 03/05.
    // With nothing to count, the text is empty instead of 00/00.
    expect(store.totalMonthAttendance).toBe('03/05');
    store.handlemonthAttendance(records(2, 3));
    expect(store.totalMonthAttendance).toBe('');
    await store.getEmployeeDetail(1);
    expect(store).toMatchObject({ employeeDetail: { id: 1 }, isLoading: false, statusLoading: false });
    const [from, to] = marketplace.requests.at(-1)!.query.date_range!.split(',');
    // The range has to cover a whole month. Adding one day in milliseconds to its end must lead to
    // the 1st: 28 February 2026 becomes 1 March. A date without a time is parsed as UTC, hence
    // `getUTCDate`.
    expect([from?.slice(-2), new Date(new Date(to!).getTime() + 86_400_000).getUTCDate()]).toEqual(['01', 1]);
  });

  it('shows nothing of the person before when it can’t be loaded', async () => {
    await store.getEmployeeDetail(1);
    await store.getStaffAttendance();
    // Person 999 can't be loaded. The details, the monthly sum and the calendar marks of person 1
    // must be gone, or they would appear under the wrong name.
    await store.getEmployeeDetail(999);
    expect(store).toMatchObject({ employeeDetail: null, totalMonthAttendance: null, staffAttendanceMarkedDate: {} });
    expect(store).toMatchObject({ showErrorValue: 3, showTryAgain: false, isLoading: false });
    // With no person open, loading and marking attendance send nothing.
    const asked = marketplace.requests.length;
    await store.getStaffAttendance();
    await store.markStaffAttendance(1);
    expect(marketplace.requests).toHaveLength(asked);
  });

  it('marks the selected day, and shows it in the calendar', async () => {
    await store.getEmployeeDetail(12);
    await store.getStaffAttendance();
    const { name } = store.employeeDetail!;
    const mark = () => store.staffAttendanceMarkedDate[day(0)];
    marketplace.fail(ATTENDANCE, { body: { failure_count: 1 } });
    await store.markStaffAttendance(1);
    expect([mark(), toast.text]).toEqual([undefined, AppConstants.SOMETHING_WENT_WRONG]);
    marketplace.recover();
    await Promise.all([store.markStaffAttendance(1), store.markStaffAttendance(1)]);
    // One PUT is the refused try and one comes from the two simultaneous taps, the second of which
    // is ignored.
    expect(sent('PUT')).toHaveLength(2);
    expect(mark()).toMatchObject({ selectedColor: Colors.green, staff: 12, staff_name: name });
    await store.markStaffAttendance(2);
    expect([mark()?.selectedColor, statusOf(12, day(0)), toast.text]).toEqual([Colors.red, 2, 'Updated Successfully']);
    await store.getStaffAttendance();
    expect([mark()?.selectedColor, mark()?.id]).toEqual([Colors.green, expect.any(Number)]);
  });

  it('loads another year when a day in it is selected', async () => {
    await store.getEmployeeDetail(1);
    await store.getStaffAttendance();
    // The first load of 2024 fails, and the service is back before the next day in that year is
    // pressed.
    marketplace.fail(ATTENDANCE);
    await store.handleAttendanceDayPress(calendarDay('2024-02-28'));
    marketplace.recover();
    await store.handleAttendanceDayPress(calendarDay('2024-02-29'));
    // One pressed day loads its whole year, so 1 March 2024 needs no further request.
    expect(marketplace.requests.at(-1)?.query).toMatchObject({ staff: '1', date_range: '2024-01-01,2024-12-31' });
    expect([store.selectedDay, Object.keys(store.markedDate)]).toEqual(['2024-02-29', ['2024-02-29']]);
    const asked = marketplace.requests.length;
    await store.handleAttendanceDayPress(calendarDay('2024-03-01'));
    expect(marketplace.requests).toHaveLength(asked);
  });
});
