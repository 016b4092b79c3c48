import type { UserConfig } from '../session/UserConfig';

/** Indian digit grouping: 7654321 becomes 76,54,321. A fraction stays as it is. */
export const getFormattedRs = (amount: number | string): string =>
  String(amount).replace(/^\d+/, (digits) => digits.replace(/\d(?=(\d\d)+\d$)/g, '$&,'));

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

/** An employer whose wallet covers it pays from there, everybody else at once. */
export const getPaymentMethod = ({ employer_type, employer_configuration }: UserConfig): string =>
  employer_type === 'wallet' && (employer_configuration?.wallet_balance ?? 0) > 50 ? 'offline_pending' : 'online';
