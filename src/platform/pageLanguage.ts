/**
 * Tells the browser the language of the texts: it chooses the fonts for their script by it, and a screen reader its voice.
 */
export function setPageLanguage(code: string): void {
  if (typeof document !== 'undefined') document.documentElement.lang = code;
}
