import { Colors } from '@/ui/theme/Colors';

/** How a calendar draws a day. */
export interface DayMark {
  selected?: boolean;
  selectedColor?: string;
  /** This and what follows are only for days within a marked range. */
  color?: string;
  textColor?: string;
  startingDay?: boolean;
  endingDay?: boolean;
}

/** Marks by day, which is written like "2026-12-22". */
export type CalendarMarks = Record<string, DayMark>;

/** What the calendar reports about a pressed day, or about the month that it shows. */
export interface CalendarDay {
  dateString: string;
  year: number;
}

export const selectedDayMark = (day: string): CalendarMarks => ({
  [day]: { selected: true, selectedColor: Colors.primary },
});

/** `month`: 1 to 12. */
export const daysInMonth = (month: number, year: number): number => new Date(year, month, 0).getDate();

/** Marks need a date for each weekday (0 is Sunday). September 2019 began with a Sunday. */
const weekday = (index: number) => `2019-09-0${index + 1}`;

/** Marks the weekdays from `start` to `end` (0 is Sunday). An end on Sunday means the Sunday after. */
export function weekdayBand(start: number, end: number): CalendarMarks {
  const mark = { color: Colors.primary, textColor: 'white' };
  if (end === 0 && start <= 0) {
    const week = [0, 1, 2, 3, 4, 5, 6].map((index) => [weekday(index), { ...mark }] as const);
    const marks: CalendarMarks = Object.fromEntries(week);
    Object.assign(marks[weekday(0)]!, { startingDay: true });
    Object.assign(marks[weekday(6)]!, { endingDay: true });
    return marks;
  }
  const marks: CalendarMarks = {};
  const first = Math.max(start, 0);
  for (let index = first; index <= (end || 7); index++) {
    marks[weekday(index)] = {
      ...mark,
      selected: true,
      ...(index === first ? { startingDay: true } : index === end && { endingDay: true }),
    };
  }
  return marks;
}
