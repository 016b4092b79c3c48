/*
 * Loads the attendance of one day into the roster's `dayView` and marks the selected people
 * present or absent. While `dayView` is null the list shows the roster; an array, even an empty
 * one, means that a day is shown. Pressing a day selects it in the calendar and reads its
 * attendance, and a newer read makes the answer to an older one unwanted. Marking changes the rows
 * before the request is answered and puts back those that couldn't be marked.
 */
import { callAPIs } from '@/api/callAPIs';
import { geAttendance } from '@/api/endpoints/businessTools';
import { STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { Latest } from '@/core/session/Latest';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { showToast } from '@/core/showToast';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { dateFormatter } from '@/core/utility/clock';
import { toastFailure } from '@/ui/failures';
import { ABSENT, attendanceLabel, PRESENT } from './attendanceStatus';
import { type AttendanceRow, attendanceRow } from './attendanceRow';
import type { CalendarDay } from './calendarMarks';
import { markPeople } from './markPeople';
import type { StaffRoster } from './StaffRoster';
import type { WorkingDays } from './WorkingDays';

/** The attendance of one day, which the list shows instead of the roster. Several people can be marked at once. */
export class DayAttendance {
  skeletonLoad = false;
  readonly #roster: StaffRoster;
  readonly #calendar: WorkingDays;
  readonly #reads = new Latest();
  /** The day whose attendance the list shows. */
  #day = '';

  constructor(roster: StaffRoster, calendar: WorkingDays) {
    this.#roster = roster;
    this.#calendar = calendar;
    observeFields(this);
  }

  get #rows(): readonly AttendanceRow[] {
    return this.#roster.dayView ?? [];
  }

  /** Changes the rows, unless the list shows the roster again. */
  #change(change: (row: AttendanceRow, place: number) => AttendanceRow): void {
    // Builds new rows instead of altering the old ones, so rows that a caller kept still hold
    // their former status.
    if (this.#roster.dayView) this.#roster.dayView = this.#rows.map(change);
  }

  get atleastOneSelected(): boolean {
    return this.#rows.some(({ isSelected }) => isSelected);
  }

  clearAttendance(): void {
    // A read still under way would otherwise fill the list after the roster has returned. It also
    // no longer resets `skeletonLoad`, so that is done here.
    this.#reads.drop();
    this.#roster.dayView = null;
    this.skeletonLoad = false;
  }

  async handleDayPress({ dateString }: CalendarDay): Promise<void> {
    this.#calendar.selectDay(dateString);
    await this.getAttendance();
  }

  async getAttendance(): Promise<void> {
    const isWanted = this.#reads.begin();
    // Without a selected day, today is read. The day is kept, because marks must go to the day
    // that is listed, even if the calendar's selection changes.
    this.#day = this.#calendar.selectedDay ?? dateFormatter(new Date());
    // Removes the rows of the former day, so they can't be marked under the new date while it
    // loads.
    this.#roster.dayView = [];
    this.skeletonLoad = true;
    const result = await callAPIs(geAttendance(this.#day));
    if (!isWanted()) return;
    this.skeletonLoad = false;
    // After a failure the list of the day stays empty. If the roster is shown again, the answer is
    // ignored.
    if (result.status === STATUS.ERROR || !this.#roster.dayView) return;
    this.#roster.dayView = (result.data.result ?? []).map(attendanceRow);
  }

  handleAttendanceChange({ index }: { item?: unknown; index: number }): void {
    this.#change((row, place) => (place === index ? { ...row, isSelected: !row.isSelected } : row));
  }

  selectAll(): void {
    this.#change((row) => ({ ...row, isSelected: true }));
  }

  markPresent(): Promise<void> {
    return this.#mark(PRESENT);
  }

  markAbsent(): Promise<void> {
    return this.#mark(ABSENT);
  }

  /**
   * Marks the selected people. The list shows the new status at once, and the former one again for those who couldn't
   * be marked.
   */
  async #mark(status: number): Promise<void> {
    // The list may move on to another day during the request, so the day is fixed before it.
    const day = this.#day;
    // These rows serve as the backup. They still have their former status and their selection, so
    // a person who is put back is selected again and can be retried.
    const chosen = this.#rows.filter(({ isSelected }) => isSelected);
    if (!chosen.length) return;
    const attendance_status = attendanceLabel(status);
    this.#change((row) => (row.isSelected ? { ...row, status, attendance_status, isSelected: false } : row));
    // `id` is null for a person who has no attendance record for this day.
    const marks = chosen.map(({ id = null, staff_name, staff }) => ({ id, staff_name, staff, status }));
    const result = await whileSignedIn(markPeople(day, marks));
    if (!result) return;
    // A successful answer lists the staff who were not marked, and a failed request counts for all
    // chosen. If 7, 8 and 9 were chosen and the answer is [8], then 7 and 9 keep the new status
    // and 8 gets the former one back.
    const unmarked = result.status === STATUS.SUCCESS ? result.data : chosen.map(({ staff }) => staff);
    if (!unmarked.length) return showToast('Successfully Updated');
    // If another day is listed by now, its rows mustn't be overwritten with those of this day.
    if (this.#day === day) {
      const former = chosen.filter(({ staff }) => unmarked.includes(staff));
      this.#change((row) => former.find(({ staff }) => staff === row.staff) ?? row);
    }
    if (result.status === STATUS.ERROR) toastFailure(result, { notKnown: AppStrings.not_known_if_done });
    else showToast(AppConstants.SOMETHING_WENT_WRONG);
  }
}
