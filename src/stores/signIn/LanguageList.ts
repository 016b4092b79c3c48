import { apiService } from '@/api/apiService';
import { observeFields } from '@/app/stores/observeFields';
import { AppUtility } from '@/app/utility/AppUtility';

/** A language that the marketplace has texts for. */
export interface Language {
  code: string;
  /** Its own name. */
  name: string;
  name_in_english: string;
  /** The address of an SVG picture of its script. */
  symbol: string;
}

const CACHE_KEY = 'available-languages';

function readList(text: string | null): Language[] | null {
  try {
    const { data } = JSON.parse(text ?? 'null') as { data?: Language[] };
    return Array.isArray(data) ? data : null;
  } catch {
    return null;
  }
}

async function fetchList(): Promise<Language[] | null> {
  const cached = readList(await AppUtility.getLocalCacheItem(CACHE_KEY));
  if (cached) return cached;
  const text = JSON.stringify(await apiService.getAvailableLanguages());
  const languages = readList(text);
  if (languages) void AppUtility.setLocalCacheItem(CACHE_KEY, text);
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
