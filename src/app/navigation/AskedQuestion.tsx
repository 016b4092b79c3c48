import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { question } from '@/core/question';
import { showToast } from '@/core/showToast';
import { AlertHelperBox } from '@/ui/widgets/AlertHelperBox';

/** What the employer is asked about a screen, which takes it along when it goes, or without one over everything. */
export const AskedQuestion = observer(function AskedQuestion({ screenKey }: { screenKey?: string }) {
  const next = question.get(screenKey);
  const asked = next?.screenKey === screenKey ? next : null;
  useEffect(() => {
    // What was told before would lie over it.
    if (asked) showToast('');
  }, [asked]);
  useEffect(() => {
    if (screenKey) return () => asked?.answer(false);
  }, [asked, screenKey]);
  return (
    asked && (
      <AlertHelperBox
        key={asked.id}
        title={asked.text}
        onCrossClick={() => asked.answer(false)}
        onPositiveButtonClicked={() => asked.answer(true)}
      />
    )
  );
});
