import type { ListedPlan } from '@/api/endpoints/plans';

/** A plan of the older list, in the form that its page shows and the checkout takes. */
export interface PackageItem extends Omit<ListedPlan, 'features'> {
  gst_percent?: number;
  features?: unknown;
  showMore: boolean;
  /** Only for a free plan: whether the employer can't have it, and the reason. */
  overlay?: boolean;
  overlayMessage?: string;
}

const ofFreePlan = ({ free_plan_eligible, free_plan_eligible_message, days_validity }: ListedPlan) => ({
  overlay: !free_plan_eligible,
  overlayMessage: free_plan_eligible_message,
  days_validity: days_validity || 5,
});

export const packageItem = (plan: ListedPlan, gst_percent?: number): PackageItem => ({
  ...plan,
  gst_percent,
  showMore: false,
  features: plan.features?.app_v1,
  ...(plan.plan_amount ? {} : ofFreePlan(plan)),
});
