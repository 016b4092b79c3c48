import { formatDate, readDate } from './dates';
import { isObject } from './values';

const DECIMAL = /^(0|[1-9]\d*)(\.\d+)?$/;
const DAY = /^\d{4}-\d\d-\d\d$/;

/** Whether a value is empty. Services send "", null, an empty list or record, or leave the field out. */
const isNothing = (value: unknown): boolean =>
  value === undefined ||
  value === null ||
  value === '' ||
  (typeof value === 'object' && Object.values(value).every(isNothing));

const isSameDay = (day: string, other: string): boolean => {
  const date = DAY.test(day) ? readDate(other) : undefined;
  return date !== undefined && day === formatDate(date, 'YYYY-MM-DD');
};

function isSameText(one: string, other: string): boolean {
  if (one === other || isSameDay(one, other) || isSameDay(other, one)) return true;
  return DECIMAL.test(one) && DECIMAL.test(other) && Number(one) === Number(other);
}

function haveSameEntries(some: readonly unknown[], others: readonly unknown[]): boolean {
  const rest = [...others];
  const isTaken = (entry: unknown) => {
    const index = rest.findIndex((other) => isSameValue(entry, other));
    return index >= 0 && rest.splice(index, 1).length > 0;
  };
  return some.length === others.length && some.every(isTaken);
}

/**
 * Whether two values mean the same although a service formats them differently: "500.00" equals 500, dates can have any
 * known form, and the order of a list doesn't matter.
 */
export function isSameValue(one: unknown, other: unknown): boolean {
  if (isNothing(one) || isNothing(other)) return isNothing(one) && isNothing(other);
  if (Array.isArray(one) && Array.isArray(other)) return haveSameEntries(one, other);
  if (isObject(one) && isObject(other)) {
    return Object.keys({ ...one, ...other }).every((name) => isSameValue(one[name], other[name]));
  }
  if (typeof one === 'object' || typeof other === 'object') return false;
  return isSameText(String(one).trim(), String(other).trim());
}
