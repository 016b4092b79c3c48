import { Colors } from '@/ui/theme/Colors';

export const ABSENT = 0;
export const PRESENT = 1;

/** What a day can be marked as, by the service's codes. */
export const ATTENDANCE_STATUS: Record<number, { displayName: string; color: string }> = {
  [ABSENT]: { displayName: 'Absent', color: Colors.red },
  [PRESENT]: { displayName: 'Present', color: Colors.green },
  2: { displayName: 'Work From Home', color: Colors.text },
  3: { displayName: 'Holiday', color: Colors.text },
};

/** Empty where nothing is known of the day. */
export const attendanceLabel = (status: number | undefined): string =>
  (status !== undefined && ATTENDANCE_STATUS[status]?.displayName) || '';
