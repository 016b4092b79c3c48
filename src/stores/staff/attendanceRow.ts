import type { AttendanceEntry } from '@/api/endpoints/businessTools';
import { getRandomColor } from '@/core/utility/values';
import { attendanceLabel } from './attendanceStatus';

/** Somebody on a day. The id is that of the record, `staff` that of the person. */
export interface AttendanceRow extends AttendanceEntry {
  name: string;
  /** Behind the initials. */
  color: string;
  isSelected: boolean;
  /** The status in words. */
  attendance_status: string;
}

export const attendanceRow = (entry: AttendanceEntry): AttendanceRow => ({
  ...entry,
  name: entry.staff_name ?? '',
  color: getRandomColor(),
  isSelected: false,
  attendance_status: attendanceLabel(entry.status),
});
