import type { Distribution } from '@/api/endpoints/company';

/** A part of a chart. */
export interface PieSlice {
  /** What it stands for, as the legend says it. */
  key: string;
  /** Whole percent, from 1 to 99. */
  amount: number;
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

/** One slice for each entry, in their order. Entries that add up to nothing give no chart. */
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

/** The largest first. A slice keeps the colour that it has by the service's order. */
export const sortedPieData = (entries: Distribution = []): PieSlice[] =>
  generatePieData(entries).sort((one, other) => other.amount - one.amount);

export const withQualificationNames = (entries: Distribution = []): Distribution =>
  entries.map(({ name, value }) => ({ name: QUALIFICATION_MAPPING[name] ?? name, value }));
