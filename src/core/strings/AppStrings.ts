import { setPageLanguage } from '@/platform/pageLanguage';
import { en, type Texts } from './en';

/** The table of a language comes when it is chosen. English is always there. */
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
   * A language that isn't offered, or none, means English. The result tells whether the texts are in the language now:
   * whoever draws them next waits for it. Without a connection they stay as they were; `loadTexts` asks again.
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
      // Another language may have been chosen meanwhile.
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
 * The app's fixed texts in the current language. Read them while drawing: a text that was read earlier stays in the
 * language of that moment, and a switch redraws nothing by itself.
 */
export const AppStrings: Texts & typeof languageSwitch = { ...en, ...languageSwitch };
