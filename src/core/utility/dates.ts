// Reads and formats dates by pattern, in English and in the phone's time zone. `new Date(text)` isn't enough: which
// texts it can read depends on the JavaScript engine.

const MONTHS = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
] as const;

const twoDigits = (value: number) => String(value).padStart(2, '0');
const monthOf = (date: Date) => MONTHS[date.getMonth()] ?? '';

interface Token {
  write: (date: Date) => string;
  /** Regular expression for reading it. */
  read: string;
}

const name = '([a-z]{3,})';
const number = '(\\d{1,2})';

const tokens: Record<string, Token> = {
  YYYY: { write: (date) => String(date.getFullYear()), read: '(\\d{4})' },
  MMMM: { write: monthOf, read: name },
  MMM: { write: (date) => monthOf(date).slice(0, 3), read: name },
  MM: { write: (date) => twoDigits(date.getMonth() + 1), read: number },
  DD: { write: (date) => twoDigits(date.getDate()), read: number },
  hh: { write: (date) => twoDigits(date.getHours() % 12 || 12), read: number },
  mm: { write: (date) => twoDigits(date.getMinutes()), read: number },
  a: { write: (date) => (date.getHours() < 12 ? 'am' : 'pm'), read: '([ap]m)' },
};

const TOKEN = /YYYY|MMMM|MMM|MM|DD|hh|mm|a/g;

export const formatDate = (date: Date, pattern: string): string =>
  pattern.replace(TOKEN, (token) => tokens[token]?.write(date) ?? token);

const monthNumber = (text: string) =>
  MONTHS.findIndex((month) => month.slice(0, 3).toLowerCase() === text.slice(0, 3).toLowerCase());

/** Reads a date by its pattern. Undefined if the text has another form, or if there is no such day. */
export function parseDate(text: string, pattern: string): Date | undefined {
  const names = pattern.match(TOKEN) ?? [];
  const found = new RegExp(`^${pattern.replace(TOKEN, (token) => tokens[token]?.read ?? token)}$`, 'i').exec(
    text.trim(),
  );
  if (!found) return undefined;
  const part = Object.fromEntries(names.map((token, index) => [token, found[index + 1] ?? '']));
  const monthName = part.MMMM ?? part.MMM;
  const month = monthName ? monthNumber(monthName) : Number(part.MM ?? 1) - 1;
  const day = Number(part.DD ?? 1);
  const afternoon = part.a?.toLowerCase() === 'pm' ? 12 : 0;
  const hour = part.a ? (Number(part.hh) % 12) + afternoon : Number(part.hh ?? 0);
  const date = new Date(Number(part.YYYY), month, day, hour, Number(part.mm ?? 0));
  return date.getMonth() === month && date.getDate() === day ? date : undefined;
}

/** Patterns in which the services send dates. */
const SERVED = ['DD/MM/YYYY', 'DD-MM-YYYY', 'DD MMM YYYY', 'MMM DD YYYY'];
const ISO = /^(\d{4}-\d{2}-\d{2})(?:[T ](\d{2}:\d{2})(:\d{2})?(\.\d{1,3})?\d*\s*(Z|[+-]\d{2}:?\d{2})?)?$/i;

/** Converts an ISO date to the one form that every engine reads. A date without a time means local midnight. */
function isoText(text: string): string | undefined {
  const found = ISO.exec(text);
  if (!found) return undefined;
  const [, day, time = '00:00', seconds = ':00', fraction = '.', zone = ''] = found;
  return `${day}T${time}${seconds}${fraction.padEnd(4, '0')}${zone.toUpperCase().replace(/(\d{2})(\d{2})$/, '$1:$2')}`;
}

/** The form in which the services for candidates send dates. */
export interface ServedDate {
  $date?: string | number | null;
}

export type DateInput = Date | number | string | ServedDate;

const EPOCH = /^\d{12,13}$/;

/** Reads a date in any form that the services or this app use. Undefined if it can't be read. */
export function readDate(input: DateInput): Date | undefined {
  if (typeof input === 'object' && '$date' in input) return readDate(input.$date ?? '');
  if (typeof input === 'string') {
    const text = input.trim();
    if (EPOCH.test(text)) return new Date(Number(text));
    const plain = text.replace(/,/g, '').replace(/^[a-z]{3} (?=\S+ \S+ \S+$)/i, '');
    for (const pattern of SERVED) {
      const date = parseDate(plain, pattern);
      if (date) return date;
    }
    return validDate(new Date(isoText(text) ?? text));
  }
  return validDate(new Date(input as Date | number));
}

const validDate = (date: Date) => (Number.isNaN(date.getTime()) ? undefined : date);

/** Today at 00:00 local time, or that many days later. */
export function localMidnight(daysFromToday = 0): Date {
  const now = new Date();
  return new Date(now.getFullYear(), now.getMonth(), now.getDate() + daysFromToday);
}

/** A day in the form in which the app stores it: "Tue Dec 17 2024". */
export const dayText = (date = new Date()): string => date.toDateString();

const unitLengths: Record<string, number> = { w: 604_800_000, d: 86_400_000, h: 3_600_000, n: 60_000, s: 1000 };

/**
 * `date` minus `other` in weeks ("w"), days ("d"), hours ("h"), minutes ("n") or seconds ("s"), rounded. Yields NaN for
 * any other unit and for an unreadable date.
 */
export function dateDiff(date: DateInput, unit: string, other: DateInput): number {
  const length = unitLengths[unit.toLowerCase()] ?? NaN;
  return Math.round(((readDate(date)?.getTime() ?? NaN) - (readDate(other)?.getTime() ?? NaN)) / length);
}
