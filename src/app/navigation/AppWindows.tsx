import { observer } from 'mobx-react-lite';
import { waitCount } from '@/core/navigation/showWait';
import { question } from '@/core/question';
import { AppStrings } from '@/core/strings/AppStrings';
import { Progress } from '@/ui/widgets/Progress';
import { AskedQuestion } from './AskedQuestion';

/** Windows that belong to no particular screen. They lie over the current one. */
export const AppWindows = observer(function AppWindows() {
  return (
    <>
      <AskedQuestion />
      {waitCount.get() > 0 && !question.isOpen() && <Progress isIntrusive loadingMsg={AppStrings.please_wait} />}
    </>
  );
});
