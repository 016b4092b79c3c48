import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { question } from '@/core/question';
import { showToast } from '@/core/showToast';
import { AlertHelperBox } from '@/ui/widgets/AlertHelperBox';

/**
 * Shows the question that belongs to the screen with this key or, without a key, to no particular screen. Closing the
 * screen answers the question with "no".
 */
export const AskedQuestion = observer(function AskedQuestion({ screenKey }: { screenKey?: string }) {
  const next = question.get(screenKey);
  const asked = next?.screenKey === screenKey ? next : null;
  useEffect(() => {
    // Removes an earlier toast, which would cover the dialog.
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
