import type { CodeUpdates } from './interfaces';

/** A browser loads the newest code with the page. */
export const codeUpdates: CodeUpdates = {
  getLabel: async () => null,
  sync: async () => {},
  allowRestart: () => {},
  disallowRestart: () => {},
};
