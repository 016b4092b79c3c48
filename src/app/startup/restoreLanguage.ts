import { AppConstants } from '@/core/AppConstants';
import { storageKeys } from '@/core/session/keys';
import { showToast } from '@/core/showToast';
import { AppStrings } from '@/core/strings/AppStrings';
import { storage } from '@/platform/storage';
import { languageAndContent } from '@/ui/language/languageAndContent';

/**
 * Loads the texts of the chosen language. Somebody who comes by a link before choosing a language gets English and
 * isn't asked. `isCover`: the splash screen is shown while a link signs the employer in.
 */
export async function restoreLanguage(isCover: boolean): Promise<void> {
  try {
    const chosen = await storage.get(storageKeys.SELECTED_LANGUAGE);
    const comesByLink = isCover || AppConstants.SINGULAR_DDL !== null;
    if (!chosen && !comesByLink) return;
    const code = chosen || 'en';
    languageAndContent.setSelectedLanguage(code);
    void AppStrings.setLanguage(code);
    void languageAndContent.getContent(code);
    if (!comesByLink) return;
    await (chosen
      ? storage.set(storageKeys.ONBOARDING_COMPLETED, 'true')
      : storage.set(storageKeys.SELECTED_LANGUAGE, code));
  } catch {
    showToast('Something went wrong');
  }
}
