import type { UserConfig } from '../session/UserConfig';

/** Groups digits the Indian way: 7654321 becomes "76,54,321". Decimals stay as they are. */
export const getFormattedRs = (amount: number | string): string =>
  String(amount).replace(/^\d+/, (digits) => digits.replace(/\d(?=(\d\d)+\d$)/g, '$&,'));

export const RUPEE = '₹';

/** Puts the rupee sign before an amount, without formatting it. */
export const inRupees = (amount: number | string = ''): string => RUPEE + amount;

export const inGroupedRupees = (amount: number | string): string => inRupees(getFormattedRs(amount));

/** Reads whole rupees from a text such as "₹ 12,000". */
export const rupeesIn = (text: string): number => parseInt(text.replace(/[₹\s,]/g, ''), 10);

/** One end of a salary range that was pasted as a whole, such as "15,000 - 20,000". Any other text stays as it is. */
export function endOfRange(text: string, isMaximum: boolean): string {
  const amounts = text.match(/\d[\d,.]{3,}/g);
  return (amounts?.length === 2 && amounts[isMaximum ? 1 : 0]) || text;
}

/** Limits (rupees a month) for the salary of a job post. */
export const LOWEST_SALARY = 1000;
export const HIGHEST_SALARY = 100_000;

type Salary = Partial<Record<'min_salary' | 'max_salary', number | string>>;

/** The salary of a job post as text, e.g. "₹12000-₹15000". */
export const salaryRange = ({ min_salary, max_salary }: Salary): string =>
  `${inRupees(min_salary)}-${inRupees(max_salary)}`;

const LAKH = 100_000;
const CRORE = 100 * LAKH;

/** Shortens an amount to thousands or lakhs: 15500 becomes "15.50k". Yields "" if it isn't a number. */
export function getNumberToINRFormate(amount: number | string | null | undefined): string {
  const value = parseFloat(String(amount));
  if (Number.isNaN(value)) return '';
  if (value < 1000 || value >= CRORE) return String(value);
  const [share, suffix] = value < LAKH ? [value / 1000, 'k'] : [value / LAKH, 'lakhs'];
  return `${Number.isInteger(share) ? share : share.toFixed(2)}${suffix}`;
}

/**
 * How a new job post is paid: from the wallet if it holds more than ₹50, otherwise online. The balance isn't known
 * right after a payment; it then counts as sufficient.
 */
export function getPaymentMethod({ employer_type, employer_configuration }: UserConfig): string {
  const hasBalance = employer_configuration && Number(employer_configuration.wallet_balance ?? Infinity) > 50;
  return employer_type === 'wallet' && hasBalance ? 'offline_pending' : 'online';
}

// Amounts are calculated in whole paise (1/100 rupee), because floating-point fractions aren't exact.
const paise = (rupees: number): number => Math.round(rupees * 100);

/** Adds amounts. A discount is negative. */
export const sumOf = (...amounts: number[]): number => amounts.reduce((sum, amount) => sum + paise(amount), 0) / 100;

export const costOf = (price: number, count: number): number => (paise(price) * count) / 100;

/** The GST on an amount, rounded to the paisa. */
export const gstOn = (amount: number, percent = 0): number => Math.round((paise(amount) * percent) / 100) / 100;

export const withGst = (amount: number, percent = 0): number => sumOf(amount, gstOn(amount, percent));
