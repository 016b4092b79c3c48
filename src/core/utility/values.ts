export const isEmpty = (value: unknown): value is null | undefined | '' | false | 0 => !value;

export const isASCII = (text: string): boolean => /^[\u0000-\u007F]+$/.test(text);

export const isValidUPIDFormat = (id: string): boolean => /^[\w.-]+@[\w.-]{3,}$/.test(id);

export const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const getKeyByValue = (record: Record<string, unknown>, value: unknown): string | undefined =>
  Object.keys(record).find((key) => record[key] === value);

/** Compares two records by content. Lists are equal in any order. Note that this sorts the lists in both records. */
export function deepEqual(a: Record<string, unknown>, b: Record<string, unknown>): boolean {
  const keys = Object.keys(a);
  return keys.length === Object.keys(b).length && keys.every((key) => areEqual(a[key], b[key]));
}

function areEqual(a: unknown, b: unknown): boolean {
  if (isObject(a) && isObject(b)) return deepEqual(a, b);
  if (Array.isArray(a) && Array.isArray(b)) return JSON.stringify(a.sort()) === JSON.stringify(b.sort());
  return a === b;
}

/** A random colour that is dark enough for white text: no hex digit is above A. */
export const getRandomColor = (): string =>
  `#${Array.from({ length: 6 }, () => '0123456789A'[Math.round(Math.random() * 10)]).join('')}`;

export { toBase64 as encodeToBase64 } from './base64';
