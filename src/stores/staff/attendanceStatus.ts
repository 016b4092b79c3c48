import { Colors } from '@/ui/theme/Colors';

export const ABSENT = 0;
export const PRESENT = 1;

interface StatusLook {
  /** The status in words. */
  displayName?: string;
  /** The same under a misspelt name, for the statuses without `displayName`. */
  disaplayName?: string;
  color: string;
}

/** The statuses with which a day can be marked, by the service's codes. */
export const ATTENDANCE_STATUS: Record<number, StatusLook> = {
  [ABSENT]: { displayName: 'Absent', color: Colors.red },
  [PRESENT]: { disaplayName: 'Present', color: Colors.green },
  2: { displayName: 'Work From Home', color: Colors.text },
  3: { disaplayName: 'Holiday', color: Colors.text },
};

/** The status in words. Empty if the day has none. */
export function attendanceLabel(status: number | undefined): string {
  const { displayName, disaplayName = '' } = ATTENDANCE_STATUS[status ?? -1] ?? {};
  return displayName ?? disaplayName;
}
