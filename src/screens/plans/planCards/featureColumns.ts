import type { Sku } from '@/api/endpoints/plans';

interface FeatureColumn {
  label: string;
  /** Includes the bonus. */
  total: (sku: Sku) => number | undefined;
  bonus?: (sku: Sku) => number | undefined;
}

/** The columns by plan category. The service sends `validity` without its bonus, all other values with theirs. */
const columns: Record<string, FeatureColumn[]> = {
  wallet: [
    { label: 'Wallet Balance', total: (sku) => sku.plan_amount_credit },
    { label: 'Validity', total: (sku) => sku.days_validity },
  ],
  corporate: [
    {
      label: 'Database Unlocks',
      total: (sku) => sku.database_unlock_count,
      bonus: (sku) => sku.features?.extra_database_unlock_count,
    },
    {
      label: 'Live Jobs',
      total: (sku) => sku.no_of_job_live_simultaneously,
      bonus: (sku) => sku.features?.extra_jobposts_live,
    },
    {
      label: 'Validity',
      total: (sku) => sku.validity && sku.validity + (sku.extra_validity ?? 0),
      bonus: (sku) => sku.extra_validity,
    },
  ],
};

export interface PlanFeatureValue {
  label: string;
  /** Excludes the bonus. */
  value: number;
  bonus: number;
  isLast: boolean;
}

/** The figures shown for a plan. Columns without a value are left out. */
export const planFeatures = (sku: Sku, category: string): PlanFeatureValue[] => {
  const known = Object.hasOwn(columns, category) ? (columns[category] ?? []) : [];
  return known.flatMap(({ label, total, bonus }, position) => {
    const all = total(sku);
    if (!all) return [];
    const extra = bonus?.(sku) ?? 0;
    return { label, value: all - extra, bonus: extra, isLast: position === known.length - 1 };
  });
};
