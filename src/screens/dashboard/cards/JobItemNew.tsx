/*
 * Sets up JobCard for one of the two dashboards, with its link text, its text for uncounted
 * responses and its rule for boosting.
 */
import { observer } from 'mobx-react-lite';
import { AppStrings } from '@/core/strings/AppStrings';
import {
  JOB_STATUS_ACTIVE,
  JOB_STATUS_DE_ACTIVE,
  JOB_STATUS_REJECTED,
  JOB_STATUS_REJECTED_WALLET,
} from '@/stores/dashboard/jobStatus';
import type { JobItemProps } from '../types';
import { JobCard } from './JobCard';

const REVIEWED = [JOB_STATUS_ACTIVE, JOB_STATUS_DE_ACTIVE, JOB_STATUS_REJECTED, JOB_STATUS_REJECTED_WALLET];

export const JobItemNew = observer(function JobItemNew(props: JobItemProps) {
  const { item } = props;
  // The override opens boosting to states outside the list, such as "Posted", but `allow_boost` is
  // needed in either case.
  const mayBoost =
    REVIEWED.includes(item.dashboard_verification_status ?? '') ||
    item.should_override_redirect_to_recharge_on_activation;
  return (
    <JobCard
      {...props}
      suggestionLink="Check Our Suggestions"
      noResponses={`0 ${AppStrings.response}`}
      canBoost={Boolean(item.allow_boost && mayBoost)}
      gap={6}
    />
  );
});
