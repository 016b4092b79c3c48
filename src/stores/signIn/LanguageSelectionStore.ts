import { storageKeys } from '@/core/session/keys';
import { BaseStore } from '@/core/stores/BaseStore';
import { observeFields } from '@/core/stores/observeFields';
import { storage } from '@/platform/storage';

const row = (key: string, header: string, engText: string) => ({ key, header, engText, isSelected: false });

/** Store of the language screen, with the languages of the app's fixed texts. */
export class LanguageSelectionStore extends BaseStore {
  languages = [
    row('en', 'ENGLISH', 'English'),
    row('hi', 'हिंदी', 'Hindi'),
    row('mr', 'मराठी', 'Marathi'),
    row('kn', 'ಕನ್ನಡ', 'Kannada'),
    row('ta', 'தமிழ்', 'Tamil'),
    row('te', 'తెలుగు', 'Telugu'),
  ];
  /** The language that was selected last on the screen. */
  selectedLanguage = 'en';

  constructor() {
    super();
    observeFields(this);
  }

  /** Selects the language at this position, and stores it for the next start. */
  updateList(position: number): void {
    const chosen = this.languages[position];
    if (!chosen) return;
    this.syncLanguageSelection(chosen.key);
    this.selectedLanguage = chosen.key;
    storage.keep(storageKeys.SELECTED_LANGUAGE, chosen.key);
    storage.keep(storageKeys.IS_LANGUAGE_SELECTED, 'true');
  }

  syncLanguageSelection(key: string | null): void {
    for (const language of this.languages) language.isSelected = language.key === key;
  }

  /** The page frame calls this when the screen closes. The choice has to stay. */
  resetValues(): void {}
}
