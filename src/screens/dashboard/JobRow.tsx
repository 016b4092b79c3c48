/*
 * Draws one list entry from top to bottom: an optional profile card, the draft or posted job, and
 * an optional refund card. The caller decides on the optional cards, the item's card data picks
 * the form of the job, and the dashboard supplies the handlers for presses.
 */
import { type ComponentType, memo } from 'react';
import type { JobPostListItem } from '@/stores/dashboard/JobPostListItem';
import { ProfileCompletionCard } from './banners/ProfileCompletionCard';
import { JobItemDraft } from './cards/JobItemDraft';
import { JobItemNew } from './cards/JobItemNew';
import type { Dashboard } from './Dashboard';
import { RefundRequest } from './refunds/RefundRequest';
import type { JobItemProps } from './types';

interface JobRowProps {
  dashboard: Dashboard;
  item: JobPostListItem;
  /** The component for a posted job. */
  Card?: ComponentType<JobItemProps>;
  hasProfileCard?: boolean;
  /** Whether the card to request a refund follows. */
  hasRefundCard?: boolean;
}

/** One entry of the list: a job post or a draft. */
export const JobRow = memo(function JobRow({
  dashboard,
  item,
  Card = JobItemNew,
  hasProfileCard = false,
  hasRefundCard = false,
}: JobRowProps) {
  // This row is memoised but not an observer: it renders again for new props, not because a value
  // inside the store or the item changed.
  const { homeStore } = dashboard;
  // A missing job_card also counts as a draft, since undefined differs from 'default'.
  const isDraft = item.job_card?.type !== 'default';
  // Matters only for drafts. If any part of the path to on_click is missing, this is false and the
  // draft offers to continue the job post instead of choosing a plan.
  const isWaitingForPlan = item.job_card?.cta?.primary?.on_click === 'recharge_redirect';
  return (
    <>
      {hasProfileCard && <ProfileCompletionCard />}
      {isDraft ? (
        <JobItemDraft
          item={item}
          homeStore={homeStore}
          cardType={isWaitingForPlan ? 'chooseAPlan' : 'continueJobPost'}
          ctaClick={dashboard.ctaClick}
        />
      ) : (
        <Card
          item={item}
          homeStore={homeStore}
          onViewCandidatePress={dashboard.onViewCandidatePress}
          onMissedCallCLick={dashboard.onMissedCallCLick}
          onResponseClick={dashboard.onResponseClick}
          onActiveDeactivePress={dashboard.onActiveDeactivePress}
          onShowRechargePopup={dashboard.onShowRechargePopup}
          onEditClick={dashboard.onEditClick}
          onHidePress={dashboard.onHidePress}
          onReasonClick={dashboard.onReasonClick}
          onSuggestionClick={dashboard.onSuggestionClick}
        />
      )}
      {hasRefundCard && <RefundRequest homeStore={homeStore} />}
    </>
  );
});
