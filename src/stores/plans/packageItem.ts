import type { ListedPlan } from '@/api/endpoints/plans';
import type { PackageItem } from './pgData';

const ofFreePlan = ({ free_plan_eligible, free_plan_eligible_message, days_validity }: ListedPlan) => ({
  overlay: !free_plan_eligible,
  overlayMessage: free_plan_eligible_message,
  days_validity: days_validity || 5,
});

/** A plan of the older list as it is shown and handed to the checkout. */
export const packageItem = (plan: ListedPlan, gst_percent?: number): PackageItem => ({
  ...plan,
  gst_percent,
  showMore: false,
  features: plan.features?.app_v1,
  ...(plan.plan_amount ? {} : ofFreePlan(plan)),
});
