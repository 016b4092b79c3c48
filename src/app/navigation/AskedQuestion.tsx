import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { question } from '@/core/question';
import { showToast } from '@/core/showToast';
import { AlertHelperBox } from '@/ui/widgets/AlertHelperBox';

/** What the employer is asked about a screen, which takes it along when it goes, or without one over everything. */
export const AskedQuestion = observer(function AskedQuestion({ screen }: { screen?: string }) {
  const next = question.get(screen);
  const asked = next?.screen === screen ? next : null;
  useEffect(() => {
    // What was told before would lie over it.
    if (asked) showToast('');
  }, [asked]);
  useEffect(() => {
    if (screen) return () => asked?.answer(false);
  }, [asked, screen]);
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
