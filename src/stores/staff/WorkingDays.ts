/*
 * Keeps the weekdays on which the staff works, loads and saves them, and works out which days a
 * calendar marks. The weekday options are the shared state: loading overwrites them, a tap flips
 * one, saving sends the selected names, and the marking of days off reads them. Those marks are
 * computed on request, not derived, so they stay as they were until `initAttendance`,
 * `handleMonthChange` or `createHelodayMarking` runs after a change. Progress of a load is shown
 * through the page frame that the parts of the staff store share.
 */
import { callAPIs } from '@/api/callAPIs';
import {
  createAttendanceSchedule,
  geAttendanceSchedule,
  updateAttendanceSchedule,
} from '@/api/endpoints/businessTools';
import { STATUS } from '@/core/ApiResult';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { showToast } from '@/core/showToast';
import type { ErrorFrame } from '@/core/stores/ErrorFrame';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { dateFormatter } from '@/core/utility/clock';
import { type DateInput, readDate } from '@/core/utility/dates';
import { toastFailure } from '@/ui/failures';
import { Colors } from '@/ui/theme/Colors';
import { type CalendarDay, type CalendarMarks, daysInMonth, selectedDayMark, weekdayBand } from './calendarMarks';

interface WeekdayOption {
  name: string;
  selected: boolean;
}

interface AttendanceSetup {
  /** The weekdays, beginning with Sunday. */
  options: WeekdayOption[];
  /**
   * A weekday, not a date, in spite of the name. It is undefined until one has been chosen.
   */
  startDate?: WeekdayOption;
  endDate?: WeekdayOption;
  markedDates?: CalendarMarks;
}

const today = () => dateFormatter(new Date());

/** The weekdays on which the staff works, and the day that is selected in the calendar. */
export class WorkingDays {
  /**
   * The position in `options` must equal `Date.getDay()`, where Sunday is 0, because the marking
   * of days off looks weekdays up by that number. Indexes 1 to 5, Monday to Friday, are selected
   * until a schedule is loaded.
   */
  attendanceSetup: AttendanceSetup = {
    options: ['SUN', 'MON', 'TUE', 'WED', 'THU', 'FRI', 'SAT'].map((name, index) => ({
      name,
      selected: index > 0 && index < 6,
    })),
  };
  /** Whether the service already has a schedule. */
  attendanceSetupDone = false;
  /**
   * True while a save is running; `handleAttendanceSetup` returns at once in that time, so a
   * second tap sends nothing.
   */
  attendanceSetupButtonDisable = false;
  /** Meant for screens. The store itself doesn't use it. */
  AttendeScheduleDone = false;
  selectedDay: string | null = null;
  markedDate = selectedDayMark(today());
  /** The days of the shown month on which nobody works. */
  markHolidays: CalendarMarks = {};
  readonly daysInMonth = daysInMonth;
  readonly #frame: ErrorFrame;

  constructor(frame: ErrorFrame) {
    this.#frame = frame;
    observeFields(this);
  }

  /**
   * A failed load shows no toast. It clears `attendanceSetupDone`, so the next save creates a
   * schedule, and leaves the weekdays as they were.
   */
  async getAttendanceSchedule(): Promise<void> {
    this.#frame.isLoading = true;
    const result = await whileSignedIn(callAPIs(geAttendanceSchedule()));
    if (!result) return;
    this.#frame.isLoading = false;
    if (result.status === STATUS.ERROR) {
      this.attendanceSetupDone = false;
      return;
    }
    const { recurrences } = result.data;
    // An answer without recurrences changes neither the flag nor the weekdays.
    if (!recurrences) return;
    this.attendanceSetupDone = true;
    // Weekdays missing from the answer are deselected, so taps that weren't saved are lost here.
    for (const option of this.attendanceSetup.options) option.selected = recurrences.includes(option.name);
  }

  handleWorkindDaySelection({ name }: Pick<WeekdayOption, 'name'>): void {
    const option = this.attendanceSetup.options.find((known) => known.name === name);
    if (option) option.selected = !option.selected;
  }

  /** Saves the schedule. If there was one before, the attendance opens again. */
  async handleAttendanceSetup(): Promise<void> {
    if (this.attendanceSetupButtonDisable) return;
    const recurrences = this.attendanceSetup.options.filter(({ selected }) => selected).map(({ name }) => name);
    // Read before the request, because a successful save sets the flag. Read afterwards, a first
    // save would look like a change and would navigate too.
    const isChange = this.attendanceSetupDone;
    this.attendanceSetupButtonDisable = true;
    const save = isChange ? updateAttendanceSchedule : createAttendanceSchedule;
    const result = await whileSignedIn(callAPIs(save(recurrences)));
    if (!result) return;
    this.attendanceSetupButtonDisable = false;
    if (result.status === STATUS.ERROR) toastFailure(result, { notKnown: AppStrings.not_known_if_done });
    else {
      showToast('Updated Successfully');
      this.attendanceSetupDone = true;
    }
    // After a change the attendance opens whether or not the save succeeded; after a first save
    // the page stays.
    if (!isChange) return;
    navigation.navigate(RouteNames.Attendance);
    this.initAttendance();
  }

  /** Marks the weekdays from `start` to `end`. If one of them is missing, its former value counts. */
  setAttendanceSetup(start?: WeekdayOption, end?: WeekdayOption): void {
    const { options, startDate, endDate } = this.attendanceSetup;
    const chosen = { startDate: start ?? startDate, endDate: end ?? endDate };
    // Gives 0 for Sunday to 6 for Saturday, and -1 when no weekday is chosen. Monday to Friday
    // becomes 1 and 5.
    const placeOf = (option?: WeekdayOption) => options.findIndex(({ name }) => name === option?.name);
    const markedDates = weekdayBand(placeOf(chosen.startDate), placeOf(chosen.endDate));
    this.attendanceSetup = { options, ...chosen, markedDates };
  }

  selectDay(day: string): void {
    this.selectedDay = day;
    this.markedDate = selectedDayMark(day);
  }

  selectToday(): void {
    this.selectDay(today());
  }

  /**
   * Today has to be selected first, since the marking takes its month from the selected day.
   */
  initAttendance(): void {
    this.selectToday();
    this.createHelodayMarking();
  }

  /**
   * Paging through the calendar changes the marked month but leaves the selected day alone.
   */
  handleMonthChange({ dateString }: CalendarDay): void {
    this.createHelodayMarking(dateString);
  }

  /** Marks the days off in the month of the date, by default the selected day's month. */
  createHelodayMarking(date: DateInput = this.selectedDay ?? new Date()): void {
    // A date that can't be read falls back to the current month.
    const shown = readDate(date) ?? new Date();
    const [year, month] = [shown.getFullYear(), shown.getMonth()];
    // `daysInMonth` counts months from 1 and `Date` from 0. For February 2028 `month` is 1,
    // `daysInMonth(2, 2028)` gives 29, and the days run from 1 to 29.
    const days = Array.from({ length: daysInMonth(month + 1, year) }, (_, index) => new Date(year, month, index + 1));
    // With Monday to Friday selected, August 2026 gets ten marks: five Saturdays from the 1st and
    // five Sundays from the 2nd.
    this.markHolidays = Object.fromEntries(
      days
        .filter((day) => !this.attendanceSetup.options[day.getDay()]?.selected)
        .map((day) => [dateFormatter(day), { selected: true, selectedColor: Colors.light_grey_bg }]),
    );
  }
}
