import { LoginModel } from '@/core/session/LoginModel';
import { RefundGuaranteeBanner } from '@/ui/offers/RefundGuaranteeBanner';
import { useRefundConfig } from '@/ui/offers/useRefundConfig';

const SEGMENT = 'v2';

function Banner() {
  const { refundBannerEnabled, moneyBackExperimentSegment, refundBannerTextConfig } = useRefundConfig('job_post_form');
  return (
    refundBannerEnabled &&
    moneyBackExperimentSegment === SEGMENT && (
      <RefundGuaranteeBanner
        source="job_post_form"
        money_back_experiment_segment={SEGMENT}
        refund_banner_text_config={refundBannerTextConfig}
      />
    )
  );
}

/** The money-back guarantee, for those employers whom an experiment shows it here. */
export const MoneyBackBanner = () => (LoginModel.data.userId ? <Banner /> : null);
