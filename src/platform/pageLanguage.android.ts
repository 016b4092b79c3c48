/** Not needed on a phone, which chooses fonts and voices by its own settings. */
export function setPageLanguage(_code: string): void {}
