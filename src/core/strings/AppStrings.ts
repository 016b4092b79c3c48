import { setPageLanguage } from '@/platform/pageLanguage';
import { en, type Texts } from './en';

/** Loads the texts of a language when it is chosen. English is part of the app's start. */
const tables: Record<string, () => Promise<Texts>> = {
  mr: () => import('./mr').then(({ mr }) => mr),
  hi: () => import('./hi').then(({ hi }) => hi),
  kn: () => import('./kn').then(({ kn }) => kn),
  ta: () => import('./ta').then(({ ta }) => ta),
  te: () => import('./te').then(({ te }) => te),
};

let current = 'en';
let shown = 'en';

const languageSwitch = {
  getLanguage: () => current,
  getAvailableLanguages: () => [...Object.keys(tables), 'en'],
  /**
   * Changes the language, to English if `code` isn't offered. Yields true once the texts are in that language, and
   * false if they couldn't be loaded. `loadTexts` retries that.
   */
  setLanguage(code?: string | null): Promise<boolean> {
    current = code && languageSwitch.getAvailableLanguages().includes(code) ? code : 'en';
    setPageLanguage(current);
    return languageSwitch.loadTexts();
  },
  async loadTexts(): Promise<boolean> {
    const wanted = current;
    if (shown === wanted) return true;
    try {
      const texts = wanted === 'en' ? en : await tables[wanted]!();
      // Another language was chosen during the download.
      if (wanted !== current) return languageSwitch.loadTexts();
      Object.assign(AppStrings, texts);
      shown = wanted;
      return true;
    } catch {
      return false;
    }
  },
};

/**
 * The app's fixed texts in the current language. Read them while rendering, not earlier, since the language can change.
 * They aren't observable: a change doesn't render anything again by itself.
 */
export const AppStrings: Texts & typeof languageSwitch = { ...en, ...languageSwitch };
