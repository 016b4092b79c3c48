import { Colors } from '@/ui/theme/Colors';

export const ABSENT = 0;
export const PRESENT = 1;

interface StatusLook {
  /** In words. */
  displayName?: string;
  /** The same of the statuses that have no `displayName`. */
  disaplayName?: string;
  color: string;
}

/** What a day can be marked as, by the service's codes. */
export const ATTENDANCE_STATUS: Record<number, StatusLook> = {
  [ABSENT]: { displayName: 'Absent', color: Colors.red },
  [PRESENT]: { disaplayName: 'Present', color: Colors.green },
  2: { displayName: 'Work From Home', color: Colors.text },
  3: { disaplayName: 'Holiday', color: Colors.text },
};

/** Empty where nothing is known of the day. */
export function attendanceLabel(status: number | undefined): string {
  const { displayName, disaplayName = '' } = ATTENDANCE_STATUS[status ?? -1] ?? {};
  return displayName ?? disaplayName;
}
