import { formatDate, readDate } from '@/core/utility/dates';
import { Colors } from '@/ui/theme/Colors';

/** Style of a selected day in the calendar. */
export interface DayMark {
  color: string;
  selected: true;
  textColor: 'white';
  startingDay?: true;
  endingDay?: true;
}

export type MarkedDates = Record<string, DayMark>;

/** Date format of the calendar and the service. */
export const DAY = 'YYYY-MM-DD';

export const dayMark: DayMark = { color: Colors.primary, selected: true, textColor: 'white' };

/** Marks all days between two dates, which may come in either order. */
export function marksOfRange(start: string, end: string): MarkedDates {
  const [first, last] = [start, end].sort() as [string, string];
  const marks: MarkedDates = {};
  const day = readDate(first);
  if (!day || !readDate(last)) return marks;
  for (let name = first; name <= last; name = formatDate(day, DAY)) {
    marks[name] = {
      ...dayMark,
      ...(name === first ? { startingDay: true } : name === last && { endingDay: true }),
    };
    day.setDate(day.getDate() + 1);
  }
  return marks;
}
