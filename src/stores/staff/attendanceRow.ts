import type { AttendanceEntry } from '@/api/endpoints/businessTools';
import { getRandomColor } from '@/core/utility/values';
import { attendanceLabel } from './attendanceStatus';

/** A person's attendance on a day. `id` is the record's id, and `staff` the person's. */
export interface AttendanceRow extends AttendanceEntry {
  name: string;
  /** Background colour of the initials. */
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
