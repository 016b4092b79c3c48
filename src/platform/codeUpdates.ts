import type { CodeUpdates } from './interfaces';

/** Not needed in a browser, which loads the newest code with the page. */
export const codeUpdates: CodeUpdates = {
  getLabel: async () => null,
  sync: async () => {},
  allowRestart: () => {},
  disallowRestart: () => {},
};
