import { ErrorFrame } from '@/core/stores/ErrorFrame';
import { frontOf } from '@/core/stores/frontOf';
import { DayAttendance } from './DayAttendance';
import { PaymentHistory } from './PaymentHistory';
import { StaffDetail } from './StaffDetail';
import { StaffPayments } from './StaffPayments';
import { StaffRoster } from './StaffRoster';
import { WorkingDays } from './WorkingDays';

export { ATTENDANCE_STATUS } from './attendanceStatus';

function createParts() {
  const frame = new ErrorFrame();
  const roster = new StaffRoster(frame);
  const workingDays = new WorkingDays(frame);
  const detail = new StaffDetail(frame, workingDays);
  return {
    frame,
    roster,
    workingDays,
    detail,
    day: new DayAttendance(workingDays),
    paymentForm: new StaffPayments(frame, roster, detail),
    history: new PaymentHistory(frame),
  };
}

/** An employer's staff: who they are, what they were paid, and when they were there. */
export class StaffManagementStore extends frontOf<ReturnType<typeof createParts>>() {
  constructor() {
    super(createParts());
  }

  /** The page frame calls it when a screen opens. */
  resetValues(): void {
    this.resetAll();
    this.clearSelection();
    this.clearLists();
    this.clearAttendance();
  }
}
