/** The phone has fonts and voices for the languages that it is set to. */
export function setPageLanguage(_code: string): void {}
