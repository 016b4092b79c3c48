import { productText } from '@/ui/language/languageAndContent';

/** What the HTTP client says of an error status or of a late answer. It means nothing to an employer. */
const TECHNICAL = /^(Request failed with status code|timeout of) \d/;

/** How to tell an employer that a request was refused or not answered: never without words. */
export function failureWords(error: unknown): string {
  const text = typeof error === 'string' ? error : '';
  if (text.includes('Network Error')) return productText('Network Error');
  return productText(text && !TECHNICAL.test(text) ? text : 'Something went wrong');
}
