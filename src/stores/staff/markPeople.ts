import { callAPIs } from '@/api/callAPIs';
import { type Id, patiently } from '@/api/endpoint';
import { type AttendanceMark, geAttendance, markAttendance } from '@/api/endpoints/businessTools';
import { type ApiResult, STATUS, success } from '@/core/ApiResult';

/**
 * Marks people's attendance on a day, and yields the ids of those who couldn't be marked. If the service reports
 * failures, or if its answer gets lost, the day's attendance is loaded to see who they are.
 */
export async function markPeople(date: string, marks: AttendanceMark[]): Promise<ApiResult<Id[]>> {
  const result = await callAPIs(markAttendance(date, marks));
  if (result.status === STATUS.SUCCESS && !result.data.failure_count) return success([]);
  if (result.outcome === 'refused' || result.kind === 'signedOut') return result;
  const seen = await callAPIs(geAttendance(date, patiently.get));
  if (seen.status === STATUS.ERROR && result.status === STATUS.ERROR) return result;
  const entries = seen.status === STATUS.SUCCESS ? (seen.data.result ?? []) : [];
  const isMarked = ({ staff, status }: AttendanceMark) =>
    entries.some((entry) => entry.staff === staff && entry.status === status);
  return success(marks.filter((mark) => !isMarked(mark)).map(({ staff }) => staff));
}
