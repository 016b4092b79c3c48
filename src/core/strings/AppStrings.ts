import { setPageLanguage } from '@/platform/pageLanguage';
import { en, type Texts } from './en';
import { hi } from './hi';
import { kn } from './kn';
import { mr } from './mr';
import { ta } from './ta';
import { te } from './te';

const languages: Record<string, Texts> = { mr, hi, kn, ta, te, en };

let current = 'en';

const languageSwitch = {
  getLanguage: () => current,
  getAvailableLanguages: () => Object.keys(languages),
  /** A language that the table doesn't offer, or none, means English. */
  setLanguage(code?: string | null) {
    current = code && languageSwitch.getAvailableLanguages().includes(code) ? code : 'en';
    Object.assign(AppStrings, languages[current]);
    setPageLanguage(current);
  },
};

/**
 * The app's fixed texts in the current language. Read them while drawing: a text that was read earlier stays in the
 * language of that moment, and a switch redraws nothing by itself.
 */
export const AppStrings: Texts & typeof languageSwitch = { ...en, ...languageSwitch };
