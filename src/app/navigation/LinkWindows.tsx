import { observer } from 'mobx-react-lite';
import { AppStrings } from '@/core/strings/AppStrings';
import { otherAccount } from '@/stores/links/otherAccount';
import { linkWaits } from '@/stores/links/waiting';
import { AlertHelperBox } from '@/ui/widgets/AlertHelperBox';
import { Progress } from '@/ui/widgets/Progress';

/** What a link that is on its way says and asks, over whatever screen it finds. */
export const LinkWindows = observer(function LinkWindows() {
  const answer = otherAccount.get();
  if (!answer) return linkWaits.get() > 0 && <Progress isIntrusive loadingMsg={AppStrings.please_wait} />;
  return (
    <AlertHelperBox
      title={AppStrings.link_of_another_account}
      onCrossClick={() => answer(false)}
      onPositiveButtonClicked={() => answer(true)}
    />
  );
});
