import { observableRef } from 'mobx';
import { getProductContent, productContent } from '@/api/staticContent';
import { observeFields } from '@/core/stores/observeFields';
import { AppStrings } from '@/core/strings/AppStrings';
import { getLocalCacheJson, setLocalCacheItem } from '@/core/utility/localCache';

/** Texts of one language by their English sentence. */
export type ProductContent = Readonly<Record<string, string>>;

const cacheKey = (code: string) => `product-content-${code}`;

/** The text for an English sentence, or the sentence itself while there is none. */
export function textFrom(content: ProductContent | null, sentence: string): string {
  return (content && Object.hasOwn(content, sentence) && content[sentence]) || sentence;
}

/** The language that the user chose, and the texts downloaded for it. */
class LanguageAndContent {
  selectedLanguage: string | null = null;
  productContent: ProductContent | null = null;
  /** The texts asked for last can't be had now. */
  hasContentFailed = false;
  /** The language asked for last: an answer for another one comes too late. */
  private requested = '';

  constructor() {
    observeFields(this, { productContent: observableRef });
  }

  setSelectedLanguage = (code: string): void => {
    this.selectedLanguage = code;
  };

  /** Takes the texts from today's cached copy, or starts their download without waiting for it. */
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

  /** With them come the fixed texts, which redraw nothing by themselves. */
  private async show(code: string, content: ProductContent): Promise<void> {
    await AppStrings.loadTexts();
    if (code === this.requested) this.productContent = content;
  }
}

export const languageAndContent = new LanguageAndContent();

/** For code outside of the screens; these read through `useProductText` and are redrawn with a new language. */
export const productText = (sentence: string): string => textFrom(languageAndContent.productContent, sentence);
