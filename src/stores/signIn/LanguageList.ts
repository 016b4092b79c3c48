import { getAvailableLanguages, type Language } from '@/api/staticContent';
import { observeFields } from '@/core/stores/observeFields';
import { loadOnceADay } from '@/core/utility/localCache';

/** The languages that the marketplace offers, with a search. */
export class LanguageList {
  all: Language[] | null = null;
  isLoading = false;
  search = '';
  private loading: Promise<void> | undefined = undefined;

  constructor() {
    observeFields(this);
  }

  get found(): Language[] {
    const filter = this.search.toUpperCase();
    return (this.all ?? []).filter((language) => language.name_in_english.toUpperCase().includes(filter));
  }

  setSearch(text: string): void {
    this.search = text.trim();
  }

  /** Resolves when the list has loaded or failed to load. After a failure, the next call retries. */
  load(): Promise<void> {
    if (!this.all) this.loading ??= this.fetch();
    return this.loading ?? Promise.resolve();
  }

  private async fetch(): Promise<void> {
    this.isLoading = true;
    this.all = (await loadOnceADay('available-languages', getAvailableLanguages))?.data ?? null;
    this.isLoading = false;
    this.loading = undefined;
  }
}
