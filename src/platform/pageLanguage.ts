/** Tells the browser the language of the texts, by which it chooses fonts, and a screen reader its voice. */
export function setPageLanguage(code: string): void {
  if (typeof document !== 'undefined') document.documentElement.lang = code;
}
