import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { PricingPage } from '@/stores/plans/PricingPage';
import { pricingParams } from '@/stores/plans/routeParams';
import { BaseViewV2 } from '@/ui/frames/BaseViewV2';
import { useRefundConfig } from '@/ui/offers/useRefundConfig';
import { ErrorState } from '@/ui/widgets/ErrorState';
import { Loader } from './Loader';
import { PricingContent } from './PricingContent';
import { IsVisitedContext } from './useOnEachVisit';

/** The plans on sale. The page is both a tab of the home and a screen above the tabs, each with its own state. */
const Pricing = observer(function Pricing() {
  const { sku_id, payment_source, offer_id, showBack } = useRouteParams(pricingParams);
  const navigator = useNavigation();
  const [page] = useState(() => new PricingPage());
  const refund = useRefundConfig('pricing');

  useFocusEffect(
    useCallback(() => {
      page.focus();
      return () => page.blur();
    }, [page]),
  );

  const { plans, errorType, hasLoadedThisVisit } = page;
  useEffect(() => {
    page.buyLinkedPlan({ sku_id, payment_source }, () => navigator.setParams({ sku_id: undefined }));
  }, [page, plans, hasLoadedThisVisit, sku_id, payment_source, offer_id, navigator]);

  return (
    <BaseViewV2
      pageName="Pricing"
      // Only the tab can open the side menu. The screen above the tabs has a back arrow instead.
      showBack={showBack || !navigator.getParent()}
      isLoading={!plans && errorType === null}
      Loader={Loader}
    >
      {plans ? (
        <IsVisitedContext value={hasLoadedThisVisit}>
          <PricingContent page={page} plans={plans} refund={refund} />
        </IsVisitedContext>
      ) : (
        errorType !== null && <ErrorState errorType={errorType} onRetryPress={() => void page.loadPlans()} />
      )}
    </BaseViewV2>
  );
});

export default Pricing;
