import { observableRef } from 'mobx';
import { getProductContent, productContent } from '@/api/staticContent';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { getLocalCacheJson, setLocalCacheItem } from '@/core/utility/localCache';

/** Downloaded translations of one language, by the English sentence. */
export type ProductContent = Readonly<Record<string, string>>;

const cacheKey = (code: string) => `product-content-${code}`;

/** Translates an English sentence. Returns it unchanged if there is no translation. */
export function textFrom(content: ProductContent | null, sentence: string): string {
  return (content && Object.hasOwn(content, sentence) && content[sentence]) || sentence;
}

/** The chosen language and its downloaded texts. */
class LanguageAndContent {
  selectedLanguage: string | null = null;
  productContent: ProductContent | null = null;
  /** Whether the last download has failed. */
  hasContentFailed = false;
  /** The language that was requested last. Late answers for other languages are ignored. */
  private requested = '';

  constructor() {
    observeFields(this, { productContent: observableRef });
  }

  setSelectedLanguage = (code: string): void => {
    this.selectedLanguage = code;
  };

  /** Uses the texts that were cached today, or starts a download without waiting for it. */
  getContent = async (code = 'en'): Promise<void> => {
    this.requested = code;
    this.hasContentFailed = false;
    const cached = productContent(await getLocalCacheJson(cacheKey(code)));
    if (cached) await this.show(code, cached);
    else void this.download(code);
  };

  private async download(code: string): Promise<void> {
    const content = await getProductContent(code);
    if (!content) {
      if (code === this.requested) this.hasContentFailed = true;
      return;
    }
    void setLocalCacheItem(cacheKey(code), JSON.stringify(content));
    await this.show(code, content);
  }

  /** The fixed texts aren't observable. Loaded first, they appear with the change of `productContent`. */
  private async show(code: string, content: ProductContent): Promise<void> {
    await AppStrings.loadTexts();
    if (code === this.requested) this.productContent = content;
  }
}

export const languageAndContent = new LanguageAndContent();

/** Translates an English sentence. For code outside of components, which use `useProductText` instead. */
export const productText = (sentence: string): string => textFrom(languageAndContent.productContent, sentence);
