import { BaseViewV2 } from '@/ui/frames/BaseViewV2';
import { ErrorNoData } from '@/ui/widgets/ErrorNoData';

/** The list of logged network requests. The app logs none. */
export default function NetworkLogger() {
  return (
    <BaseViewV2 pageName="Network Requests" showBack>
      <ErrorNoData type={ErrorNoData.NO_DATA_FOUND} />
    </BaseViewV2>
  );
}
