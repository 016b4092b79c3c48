/*
 * Shows one member of the staff with a summary of the current month and a calendar of marked days.
 * Opening a person loads the details first and then the month; the calendar's year is loaded
 * separately, when it is asked for or when a day in another year is pressed. Two independent
 * trackers discard outdated answers, one for the person and month, the other for the year. Marking
 * a day sends one entry and updates the calendar after success.
 */
import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import type { Id } from '@/api/endpoint';
import {
  type AttendanceEntry,
  getAllStaffDetail,
  getStaffAttendance,
  type StaffMember,
} from '@/api/endpoints/businessTools';
import { STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { Latest } from '@/core/session/Latest';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { showToast } from '@/core/showToast';
import type { ErrorFrame } from '@/core/stores/ErrorFrame';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { formatDate } from '@/core/utility/dates';
import { Colors } from '@/ui/theme/Colors';
import { errorTypes } from '@/ui/widgets/errorTypes';
import { ABSENT, PRESENT } from './attendanceStatus';
import { type CalendarDay, type DayMark, daysInMonth } from './calendarMarks';
import { markPeople } from './markPeople';
import type { WorkingDays } from './WorkingDays';
import { toastFailure } from '@/ui/failures';

/**
 * Pads to two characters, so 5 becomes "05" and 12 stays "12".
 */
const twoDigits = (count: number) => String(count).padStart(2, '0').slice(-2);

/** One member of the staff, with his or her attendance. */
export class StaffDetail {
  employeeDetail: StaffMember | null = null;
  /** "05/07": present on 5 of this month's 7 days on which the person was present or absent. */
  totalMonthAttendance: string | null = null;
  statusLoading = false;
  /**
   * Keyed by date, such as "2024-02-09". Each value holds the attendance entry together with its
   * calendar colour.
   */
  staffAttendanceMarkedDate: Record<string, DayMark & Partial<AttendanceEntry>> = {};
  /** This and the next field are meant for screens. The store itself doesn't use them. */
  staffAttendance: AttendanceEntry[] = [];
  staffAttendanceDetails: Partial<AttendanceEntry> = {};
  readonly #frame: ErrorFrame;
  readonly #calendar: WorkingDays;
  /**
   * One check covers both the details and the month that follows, so opening another person
   * cancels the whole chain.
   */
  readonly #loads = new Latest();
  readonly #years = new Latest();
  #isMarking = false;
  /** The year whose attendance is shown, or 0. */
  #year = 0;

  constructor(frame: ErrorFrame, calendar: WorkingDays) {
    this.#frame = frame;
    this.#calendar = calendar;
    // Both fields are observed by reference, so a change is noticed when a new object is assigned,
    // not when the present one is altered.
    observeFields(this, { employeeDetail: observableRef, staffAttendanceMarkedDate: observableRef });
  }

  async getEmployeeDetail(staff: Id): Promise<void> {
    const isWanted = this.#loads.begin();
    // Reloading the same person keeps the present data on the page until the new data arrives.
    if (this.employeeDetail?.id !== staff) this.#forget();
    this.#frame.clearError();
    this.#frame.isLoading = true;
    // A month read that has been overtaken returns without resetting this, so it is done here.
    this.statusLoading = false;
    const result = await callAPIs(getAllStaffDetail(staff));
    if (!isWanted()) return;
    this.#frame.isLoading = false;
    // A failed request and an answer without any person both end in the error page.
    const person = result.status === STATUS.SUCCESS ? result.data.result[0] : undefined;
    if (!person) return this.#frame.showError(errorTypes.SOMETHING_WENT_WRONG, false, false);
    this.employeeDetail = person;
    await this.#readMonth(person.id, isWanted);
  }

  /** Clears the page before it shows another person. */
  #forget(): void {
    // A year that is still loading belongs to the former person, and its marks mustn't appear for
    // the next one.
    this.#years.drop();
    this.employeeDetail = null;
    this.totalMonthAttendance = null;
    this.staffAttendanceMarkedDate = {};
    // No pressed day has the year 0, so the next press loads that day's year.
    this.#year = 0;
  }

  async #readMonth(staff: Id, isWanted: () => boolean): Promise<void> {
    const now = new Date();
    const month = formatDate(now, 'YYYY-MM');
    // `getMonth` counts from 0, hence the added 1. In February 2024 the range is 2024-02-01 to
    // 2024-02-29.
    const lastDay = daysInMonth(now.getMonth() + 1, now.getFullYear());
    this.statusLoading = true;
    const result = await callAPIs(getStaffAttendance(staff, `${month}-01`, `${month}-${lastDay}`));
    if (!isWanted()) return;
    this.statusLoading = false;
    if (result.status === STATUS.SUCCESS) this.handlemonthAttendance(result.data.result ?? []);
  }

  /** Sums up the month. Work from home and holidays don't count. */
  handlemonthAttendance(records: Pick<AttendanceEntry, 'status'>[]): void {
    const count = (code: number) => records.filter(({ status }) => status === code).length;
    const [present, all] = [count(PRESENT), count(PRESENT) + count(ABSENT)];
    // With 12 days present, 3 absent and 2 holidays the result is "12/15". A month without such
    // days gives an empty text, whereas null means that no month has been summed up yet.
    this.totalMonthAttendance = all ? `${twoDigits(present)}/${twoDigits(all)}` : '';
  }

  async getStaffAttendance(): Promise<void> {
    this.#calendar.selectToday();
    await this.#readYear(new Date().getFullYear());
  }

  async #readYear(year: number): Promise<void> {
    if (!this.employeeDetail) return;
    const isWanted = this.#years.begin();
    this.#frame.isLoading = true;
    const result = await callAPIs(getStaffAttendance(this.employeeDetail.id, `${year}-01-01`, `${year}-12-31`));
    if (!isWanted()) return;
    this.#frame.isLoading = false;
    // The former marks and `#year` stay, so pressing a day of the wanted year tries to load it
    // again.
    if (result.status === STATUS.ERROR) return;
    this.#year = year;
    // If two entries have the same date, the later one in the answer wins.
    this.staffAttendanceMarkedDate = Object.fromEntries(
      (result.data.result ?? []).map((entry) => [
        entry.date,
        { ...entry, selected: true, selectedColor: entry.status ? Colors.green : Colors.red },
      ]),
    );
    this.#calendar.createHelodayMarking();
  }

  /** Selects a day. If it is in another year than the one shown, that year's attendance is loaded. */
  async handleAttendanceDayPress({ dateString, year }: CalendarDay): Promise<void> {
    this.#calendar.selectDay(dateString);
    if (year !== this.#year) await this.#readYear(year);
  }

  /** Marks the selected day. */
  async markStaffAttendance(status: number): Promise<void> {
    const { employeeDetail: person } = this;
    const date = this.#calendar.selectedDay;
    // Needs a loaded person and a selected day, and lets one mark run at a time.
    if (!person || !date || this.#isMarking) return;
    // A day that already has an entry sends its id, and a day without one sends null.
    const { id = null } = this.staffAttendanceMarkedDate[date] ?? {};
    const entry = { staff_name: person.name, staff: person.id, status, date };
    this.#isMarking = true;
    this.statusLoading = true;
    const result = await whileSignedIn(markPeople(date, [{ id, ...entry }]));
    if (!result) return;
    this.#isMarking = false;
    this.statusLoading = false;
    if (result.status === STATUS.ERROR) return toastFailure(result, { notKnown: AppStrings.not_known_if_done });
    // One entry was sent, so anything in this list means that it wasn't marked. The calendar then
    // stays as it was.
    if (result.data.length) return showToast(AppConstants.SOMETHING_WENT_WRONG);
    showToast('Updated Successfully');
    // The mark is saved, but the page may show somebody else by now, whose calendar mustn't get
    // it.
    if (this.employeeDetail?.id !== person.id) return;
    // Read after the request, because another year may have been loaded in the meantime. The new
    // object keeps the other days, and fields such as the id of an existing entry.
    const marks = this.staffAttendanceMarkedDate;
    const selectedColor = status === PRESENT ? Colors.green : Colors.red;
    this.staffAttendanceMarkedDate = { ...marks, [date]: { ...marks[date], ...entry, selected: true, selectedColor } };
  }
}
