import { observableRef } from 'mobx';
import { callAPIs } from '@/api/callAPIs';
import { type AttendanceEntry, geAttendance } from '@/api/endpoints/businessTools';
import { STATUS } from '@/core/ApiResult';
import { AppConstants } from '@/core/AppConstants';
import { Latest } from '@/core/session/Latest';
import { whileSignedIn } from '@/core/session/whileSignedIn';
import { showToast } from '@/core/showToast';
import { observeFields } from '@/core/stores/observeFields';
import { dateFormatter } from '@/core/utility/clock';
import { getRandomColor } from '@/core/utility/values';
import { toastUnsent } from '@/ui/failures';
import { ABSENT, attendanceLabel, PRESENT } from './attendanceStatus';
import type { CalendarDay } from './calendarMarks';
import { markPeople } from './markPeople';
import type { WorkingDays } from './WorkingDays';

export interface AttendanceRow extends AttendanceEntry {
  name: string;
  /** Behind the initials. */
  color: string;
  isSelected: boolean;
  /** The status in words. */
  attendance_status: string;
}

/** Who was there on a day. Any number of people are marked at once. */
export class DayAttendance {
  attendanceList: readonly AttendanceRow[] = [];
  skeletonLoad = false;
  readonly #calendar: WorkingDays;
  readonly #reads = new Latest();
  /** The day that the list is about. */
  #day = '';

  constructor(calendar: WorkingDays) {
    this.#calendar = calendar;
    observeFields(this, { attendanceList: observableRef });
  }

  get atleastOneSelected(): boolean {
    return this.attendanceList.some(({ isSelected }) => isSelected);
  }

  clearAttendance(): void {
    this.#reads.drop();
    this.attendanceList = [];
    this.skeletonLoad = false;
  }

  async handleDayPress({ dateString }: CalendarDay): Promise<void> {
    this.#calendar.selectDay(dateString);
    await this.getAttendance();
  }

  async getAttendance(): Promise<void> {
    const isWanted = this.#reads.begin();
    this.#day = this.#calendar.selectedDay ?? dateFormatter(new Date());
    this.attendanceList = [];
    this.skeletonLoad = true;
    const result = await callAPIs(geAttendance(this.#day));
    if (!isWanted()) return;
    this.skeletonLoad = false;
    if (result.status === STATUS.ERROR) return;
    this.attendanceList = (result.data.result ?? []).map((entry) => ({
      ...entry,
      name: entry.staff_name ?? '',
      color: getRandomColor(),
      isSelected: false,
      attendance_status: attendanceLabel(entry.status),
    }));
  }

  handleAttendanceChange({ index }: { index: number }): void {
    this.attendanceList = this.attendanceList.map((row, place) =>
      place === index ? { ...row, isSelected: !row.isSelected } : row,
    );
  }

  selectAll(): void {
    this.attendanceList = this.attendanceList.map((row) => ({ ...row, isSelected: true }));
  }

  markPresent(): Promise<void> {
    return this.#mark(PRESENT);
  }

  markAbsent(): Promise<void> {
    return this.#mark(ABSENT);
  }

  /** The list shows the new status at once. Who didn't get it has the former one again, and stays chosen. */
  async #mark(status: number): Promise<void> {
    const day = this.#day;
    const chosen = this.attendanceList.filter(({ isSelected }) => isSelected);
    if (!chosen.length) return;
    const attendance_status = attendanceLabel(status);
    this.attendanceList = this.attendanceList.map((row) =>
      row.isSelected ? { ...row, status, attendance_status, isSelected: false } : row,
    );
    const marks = chosen.map(({ id = null, staff_name, staff }) => ({ id, staff_name, staff, status }));
    const result = await whileSignedIn(markPeople(day, marks));
    if (!result) return;
    const unmarked = result.status === STATUS.SUCCESS ? result.data : chosen.map(({ staff }) => staff);
    if (!unmarked.length) return showToast('Successfully Updated');
    if (this.#day === day) {
      const former = chosen.filter(({ staff }) => unmarked.includes(staff));
      this.attendanceList = this.attendanceList.map((row) => former.find(({ staff }) => staff === row.staff) ?? row);
    }
    if (result.status === STATUS.ERROR) toastUnsent(result);
    else showToast(AppConstants.SOMETHING_WENT_WRONG);
  }
}
