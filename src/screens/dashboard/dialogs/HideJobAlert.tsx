/*
 * Confirms hiding the job post in `dashboard._model`. YES passes its id to the store, while the
 * cross only takes back the flag of the alert.
 */
import { AlertHelperBox } from '@/ui/widgets/AlertHelperBox';
import type { DashboardDialogsProps } from '../types';

const CONSEQUENCES = [
  '* Your job post will be hidden from the list',
  '* Your job post will be deactivated.',
  '* You will stop getting calls on this job.',
].join('\n');

/** Asks for confirmation before a job post is hidden. */
export function HideJobAlert({ homeStore, dashboard }: DashboardDialogsProps) {
  const hide = () => {
    // Without a model there is no id to send, so nothing happens.
    if (dashboard._model) void homeStore.callHideJobAPI(dashboard._model.id);
  };
  return (
    <AlertHelperBox
      title="Are you sure you want to hide this job post?"
      message={CONSEQUENCES}
      onCrossClick={() => homeStore.toggleHideAlert(false)}
      onPositiveButtonClicked={hide}
    />
  );
}
