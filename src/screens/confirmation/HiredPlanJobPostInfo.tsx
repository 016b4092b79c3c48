/*
 * Fills the shared confirmation frame with the points, the salary card and the industry questions,
 * all fed by one ConfirmDetailStore. The frame starts the fetch, and the cards appear as their
 * data arrives.
 */
import { observer } from 'mobx-react-lite';
import { navigation } from '@/core/navigation/navigation';
import { RouteNames } from '@/core/navigation/RouteNames';
import { useStore } from '@/core/stores/useStore';
import { ConfirmDetailStore } from '@/stores/confirmation/ConfirmDetailStore';
import { ConfirmationFrame } from './ConfirmationFrame';
import { IndustrySpecificDetails } from './IndustrySpecificDetails';
import { Points, PointsCard } from './PointsCard';
import { SalaryCard } from './SalaryCard';
import { StepHeader } from './StepHeader';

/** The page after a new job post, for employers with a hired plan. It sells nothing and leads to the home. */
export const HiredPlanJobPostInfo = observer(function HiredPlanJobPostInfo() {
  // The salary card depends on the display text of the suggestion, not on minSalary, the value
  // that the employer edits in the field.
  const store = useStore(ConfirmDetailStore);
  return (
    <ConfirmationFrame
      store={store}
      header={<StepHeader />}
      onSkip={() => void navigation.navigateAndReset(RouteNames.HomeNew)}
    >
      {store.points && (
        <PointsCard>
          <Points points={store.points} />
        </PointsCard>
      )}
      {!!store.jobSuggestions?.min_salary?.display && <SalaryCard />}
      <IndustrySpecificDetails />
    </ConfirmationFrame>
  );
});
