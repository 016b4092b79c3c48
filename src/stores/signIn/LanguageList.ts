import type { Language } from '@/api/staticContent';
import { getAvailableLanguages } from '@/api/staticContent';
import { observeFields } from '@/core/stores/observeFields';
import { getLocalCacheJson, setLocalCacheItem } from '@/core/utility/localCache';

const CACHE_KEY = 'available-languages';

type LanguageFile = Awaited<ReturnType<typeof getAvailableLanguages>>;

/** Whatever else was downloaded or kept is no list. */
const listIn = (file: LanguageFile): Language[] | null => (Array.isArray(file?.data) ? file.data : null);

async function fetchList(): Promise<Language[] | null> {
  const cached = listIn(await getLocalCacheJson<LanguageFile>(CACHE_KEY));
  if (cached) return cached;
  const file = await getAvailableLanguages();
  const languages = listIn(file);
  if (languages) void setLocalCacheItem(CACHE_KEY, JSON.stringify(file));
  return languages;
}

/** The languages to choose from, and the search among them. */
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

  /** Ends when the list is there or couldn't be had; the next call then tries again. */
  load(): Promise<void> {
    if (!this.all) this.loading ??= this.fetch();
    return this.loading ?? Promise.resolve();
  }

  private async fetch(): Promise<void> {
    this.isLoading = true;
    this.all = await fetchList();
    this.isLoading = false;
    this.loading = undefined;
  }
}
