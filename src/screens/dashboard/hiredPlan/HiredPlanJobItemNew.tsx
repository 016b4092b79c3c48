import { observer } from 'mobx-react-lite';
import { JOB_STATUS_ACTIVE } from '@/stores/dashboard/jobStatus';
import { JobCard } from '../cards/JobCard';
import type { JobItemProps } from '../types';

/**
 * Card of a posted job on the dashboard of the hired plan. Once the plan is bought, Zentrovia handles the paid job
 * posts, so their cards have no buttons.
 */
export const HiredPlanJobItemNew = observer(function HiredPlanJobItemNew(props: JobItemProps) {
  const { dashboard_verification_status, is_free_sector_job = false } = props.item;
  return (
    <JobCard
      {...props}
      suggestionLink="Check our suggestions"
      noResponses="0"
      canBoost={dashboard_verification_status === JOB_STATUS_ACTIVE}
      hasActions={is_free_sector_job || !props.homeStore.userConfig.is_hired_plan_bought}
    />
  );
});
