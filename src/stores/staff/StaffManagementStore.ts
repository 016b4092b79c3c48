import { ErrorFrame } from '@/core/stores/ErrorFrame';
import { facadeOf } from '@/core/stores/facadeOf';
import { DayAttendance } from './DayAttendance';
import { LastLoaded } from './LastLoaded';
import { PaymentHistory } from './PaymentHistory';
import { StaffDetail } from './StaffDetail';
import { StaffPayments } from './StaffPayments';
import { StaffRoster } from './StaffRoster';
import { WorkingDays } from './WorkingDays';

export { ATTENDANCE_STATUS } from './attendanceStatus';

function createParts() {
  const frame = new ErrorFrame(null);
  const pages = new LastLoaded();
  const roster = new StaffRoster(frame, pages);
  const workingDays = new WorkingDays(frame);
  const detail = new StaffDetail(frame, workingDays);
  const history = new PaymentHistory(frame, pages);
  return {
    frame,
    pages,
    roster,
    workingDays,
    detail,
    day: new DayAttendance(roster, workingDays),
    paymentForm: new StaffPayments({ frame, roster, detail, history }),
    history,
  };
}

/** An employer's staff: who they are, what they were paid, and when they were there. */
export class StaffManagementStore extends facadeOf<ReturnType<typeof createParts>>() {
  constructor() {
    super(createParts());
  }

  /** The page frame calls this when a screen opens. */
  resetValues(): void {
    this.resetAll();
    this.clearSelection();
    this.clearLists();
    this.clearAttendance();
    this.lastLoaded = null;
  }

  /** Shows or hides the progress indicator that lies over the page. */
  toggleNonIntrusiveLoading(isLoading: boolean): void {
    this.isIntrusiveLoading = isLoading;
  }
}
