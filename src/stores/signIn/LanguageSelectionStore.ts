import { storageKeys } from '@/core/session/keys';
import { BaseStore } from '@/core/stores/BaseStore';
import { observeFields } from '@/core/stores/observeFields';
import { storage } from '@/platform/storage';

const row = (key: string, header: string, engText: string) => ({ key, header, engText, isSelected: false });

/** The languages of the app's fixed texts, as the language screen lists them. */
export class LanguageSelectionStore extends BaseStore {
  languages = [
    row('en', 'ENGLISH', 'English'),
    row('hi', 'हिंदी', 'Hindi'),
    row('mr', 'मराठी', 'Marathi'),
    row('kn', 'ಕನ್ನಡ', 'Kannada'),
    row('ta', 'தமிழ்', 'Tamil'),
    row('te', 'తెలుగు', 'Telugu'),
  ];
  /** The language chosen last on the screen. */
  selectedLanguage = 'en';

  constructor() {
    super();
    observeFields(this);
  }

  /** Chooses the language at a position of the list, also for the next start. */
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

  /** The page frame asks for it; the choice outlives the screen. */
  resetValues(): void {}
}
