import { BaseViewV2 } from '@/ui/frames/BaseViewV2';
import { ErrorNoData } from '@/ui/widgets/ErrorNoData';

/** Screen for logged network requests. It is always empty, since the app logs none. */
export default function NetworkLogger() {
  return (
    <BaseViewV2 pageName="Network Requests" showBack>
      <ErrorNoData type={ErrorNoData.NO_DATA_FOUND} />
    </BaseViewV2>
  );
}
