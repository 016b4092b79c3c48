import { observer } from 'mobx-react-lite';
import { question } from '@/core/question';
import { AppStrings } from '@/core/strings/AppStrings';
import { waits } from '@/core/navigation/showWait';
import { AlertHelperBox } from '@/ui/widgets/AlertHelperBox';
import { Progress } from '@/ui/widgets/Progress';

/** What the app asks over whatever screen is shown, and what a link that is on its way says there. */
export const AppWindows = observer(function AppWindows() {
  const asked = question.get();
  if (!asked) return waits.get() > 0 && <Progress isIntrusive loadingMsg={AppStrings.please_wait} />;
  return (
    <AlertHelperBox
      key={asked.id}
      title={asked.text}
      onCrossClick={() => asked.answer(false)}
      onPositiveButtonClicked={() => asked.answer(true)}
    />
  );
});
