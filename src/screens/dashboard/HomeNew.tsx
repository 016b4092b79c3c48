import '@/stores/home/HomeStore';
import { useStore } from '@/app/stores/stores';
import { BaseViewNew } from '@/ui/frames/BaseViewNew';
import { AppStrings } from '@/ui/strings/AppStrings';

/** The signed-in home: the employer's job posts. */
export function HomeNew() {
  return (
    <BaseViewNew
      storeObject={useStore('homeStore')}
      title={AppStrings.job_list}
      showBack={false}
      showHamburger
      isLogOutVisible={false}
    />
  );
}
