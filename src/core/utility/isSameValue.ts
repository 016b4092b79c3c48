import { formatDate, readDate } from './dates';

/** Also matches an hour like "09", but no code like "0500". */
const DECIMAL = /^(0?\d|[1-9]\d+)(\.\d+)?$/;
const DAY = /^\d{4}-\d\d-\d\d$/;

/** Returns the same text for all notations of a value. Null, "", and lists and records of these yield an empty text. */
function plainText(value: unknown): string {
  if (typeof value !== 'object' || value === null) {
    const text = String(value ?? '').trim();
    return DECIMAL.test(text) ? String(Number(text)) : text;
  }
  const nameOf = (name: string) => (Array.isArray(value) ? '' : name);
  const parts = Object.entries(value).map(([name, part]) => [nameOf(name), plainText(part)] as const);
  const filled = parts.filter(([, text]) => text !== '').sort();
  return filled.length ? JSON.stringify(filled) : '';
}

const isSameDay = (day: unknown, other: unknown): boolean => {
  const date = DAY.test(String(day)) ? readDate(String(other)) : undefined;
  return date !== undefined && day === formatDate(date, 'YYYY-MM-DD');
};

/**
 * Whether two values mean the same, however a service writes them: 500 is "500.00", a day can have several forms, and
 * the entries of a list can stand in any order.
 */
export const isSameValue = (one: unknown, other: unknown): boolean =>
  plainText(one) === plainText(other) || isSameDay(one, other) || isSameDay(other, one);
