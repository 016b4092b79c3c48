import { type ComponentType } from 'react';
import { AppStrings } from '@/core/strings/AppStrings';
import { lazyComponent } from '@/ui/lazyComponent';
import { ScreenFailure } from './ScreenFailure';

const NoConnection = ({ onRetry }: { onRetry: () => void }) => (
  <ScreenFailure words={AppStrings.no_internet} onRetry={onRetry} />
);

/** A screen whose code comes when it first opens, with the texts of the chosen language. */
export const lazyScreen = <Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>) =>
  lazyComponent<Props>(
    async () => {
      const [module, areTextsHere] = await Promise.all([load(), AppStrings.loadTexts()]);
      if (!areTextsHere) throw new Error('The texts of the language could not be loaded.');
      return module;
    },
    { Failed: NoConnection },
  );
