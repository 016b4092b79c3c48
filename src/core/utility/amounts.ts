import type { UserConfig } from '../session/UserConfig';

/** Indian digit grouping: 7654321 becomes 76,54,321. A fraction stays as it is. */
export const getFormattedRs = (amount: number | string): string =>
  String(amount).replace(/^\d+/, (digits) => digits.replace(/\d(?=(\d\d)+\d$)/g, '$&,'));

export const RUPEE = '₹';

/** An amount as it came. */
export const inRupees = (amount: number | string = ''): string => RUPEE + amount;

export const inGroupedRupees = (amount: number | string): string => inRupees(getFormattedRs(amount));

/** The whole rupees in what a service or the employer has written: "₹ 12,000", too. */
export const rupeesIn = (text: string): number => parseInt(text.replace(/[₹\s,]/g, ''), 10);

/** What a job may pay a month. */
export const LOWEST_SALARY = 1000;
export const HIGHEST_SALARY = 100_000;

type Salary = Partial<Record<'min_salary' | 'max_salary', number | string>>;

/** What a job post pays, in the header of its candidates. */
export const salaryRange = ({ min_salary, max_salary }: Salary): string =>
  `${inRupees(min_salary)}-${inRupees(max_salary)}`;

const LAKH = 100_000;
const CRORE = 100 * LAKH;

/** The short form in thousands or lakhs: 15500 becomes 15.50k. What is no number gives an empty text. */
export function getNumberToINRFormate(amount: number | string | null | undefined): string {
  const value = parseFloat(String(amount));
  if (Number.isNaN(value)) return '';
  if (value < 1000 || value >= CRORE) return String(value);
  const [share, suffix] = value < LAKH ? [value / 1000, 'k'] : [value / LAKH, 'lakhs'];
  return `${Number.isInteger(share) ? share : share.toFixed(2)}${suffix}`;
}

/** An employer whose wallet covers it pays from there, everybody else at once. Right after a payment the balance may not be known. */
export function getPaymentMethod({ employer_type, employer_configuration }: UserConfig): string {
  const hasBalance = employer_configuration && Number(employer_configuration.wallet_balance ?? Infinity) > 50;
  return employer_type === 'wallet' && hasBalance ? 'offline_pending' : 'online';
}

// Rupees are reckoned in whole paise: binary fractions of a rupee aren't exact.
const paise = (rupees: number): number => Math.round(rupees * 100);

/** What several amounts make together; a discount comes with a minus. */
export const sumOf = (...amounts: number[]): number => amounts.reduce((sum, amount) => sum + paise(amount), 0) / 100;

/** What so many of something cost. */
export const costOf = (price: number, count: number): number => (paise(price) * count) / 100;

/** The GST on an amount, rounded to the paisa. */
export const gstOn = (amount: number, percent = 0): number => Math.round((paise(amount) * percent) / 100) / 100;

/** The amount to pay: with the GST on it. */
export const withGst = (amount: number, percent = 0): number => sumOf(amount, gstOn(amount, percent));
