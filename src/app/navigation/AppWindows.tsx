import { observer } from 'mobx-react-lite';
import { waits } from '@/core/navigation/showWait';
import { question } from '@/core/question';
import { AppStrings } from '@/core/strings/AppStrings';
import { Progress } from '@/ui/widgets/Progress';
import { AskedQuestion } from './AskedQuestion';

/** What the app asks over whatever screen is shown, and what a link that is on its way says there. */
export const AppWindows = observer(function AppWindows() {
  return (
    <>
      <AskedQuestion />
      {waits.get() > 0 && !question.isOpen() && <Progress isIntrusive loadingMsg={AppStrings.please_wait} />}
    </>
  );
});
