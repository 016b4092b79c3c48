import { type RefObject, useState } from 'react';
import { LoginModel } from '@/core/session/LoginModel';
import { useStore } from '@/core/stores/useStore';
import { MoneyBackOffer } from '@/stores/jobForm/MoneyBackOffer';
import { RefundGuaranteeBanner } from '@/ui/offers/RefundGuaranteeBanner';
import { useOnMount } from '@/ui/useOnMount';

const SEGMENT = 'v2';

interface MoneyBackBannerProps {
  /**
   * Whether the employer has touched this step. From then on the banner waits for the step's next opening, since it
   * would move the fields under the finger.
   */
  isTouched: RefObject<boolean>;
}

function Banner({ isTouched }: MoneyBackBannerProps) {
  const offer = useStore(MoneyBackOffer);
  const [config, setConfig] = useState(offer.config);
  useOnMount(() => {
    void offer.load().then((loaded) => !isTouched.current && setConfig(loaded));
  });
  return (
    config.refund_banner_enabled &&
    config.money_back_experiment_segment === SEGMENT && (
      <RefundGuaranteeBanner
        source="job_post_form"
        money_back_experiment_segment={SEGMENT}
        refund_banner_text_config={config.refund_banner_text_config}
      />
    )
  );
}

/** The money-back guarantee. An experiment decides which employers see it here. */
export const MoneyBackBanner = (props: MoneyBackBannerProps) => (LoginModel.data.userId ? <Banner {...props} /> : null);
