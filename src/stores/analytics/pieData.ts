import type { Distribution } from '@/api/endpoints/company';

export interface PieSlice {
  /** Text of the slice in the legend. */
  key: string;
  /** Share in whole percent, from 1 to 99. */
  amount: number;
  /** The count behind the share. */
  val: number;
  svg: { fill: string };
}

const colors = ['#ED5565', '#FFCE54', '#AC92EC', '#4FC1E9', '#48CFAD'];

export const QUALIFICATION_MAPPING: Readonly<Record<string, string>> = {
  less_than_tenth: 'Below 10th',
  tenth: '10th Pass',
  graduate: 'Graduate',
  twelfth: '12th Pass',
};

/** One slice per entry, in the same order. Returns no slices if the values add up to 0. */
export function generatePieData(entries: Distribution): PieSlice[] {
  const total = entries.reduce((sum, { value }) => sum + value, 0);
  if (total <= 0) return [];
  return entries.map(({ name, value }, position) => ({
    key: name,
    amount: Math.min(99, Math.max(1, Math.round((value * 100) / total))),
    val: value,
    svg: { fill: colors[position % colors.length] ?? '' },
  }));
}

/** Slices sorted by size, largest first. Colours are assigned before that, in the service's order. */
export const sortedPieData = (entries: Distribution = []): PieSlice[] =>
  generatePieData(entries).sort((one, other) => other.amount - one.amount);

export const withQualificationNames = (entries: Distribution = []): Distribution =>
  entries.map(({ name, value }) => ({ name: QUALIFICATION_MAPPING[name] ?? name, value }));
