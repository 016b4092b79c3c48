export type UpdateStatus = 'downloading' | 'installed' | 'failed';

export interface CodeUpdates {
  /** The name of the running update; null while the app runs the code that it was installed with. */
  getLabel(): Promise<string | null>;
  /**
   * Looks for new script code once. It runs from the next start on; an update that is marked as
   * mandatory restarts the app for it. `asksFirst` lets the person decide about the download.
   */
  sync(options: { asksFirst: boolean }, onStatus: (status: UpdateStatus) => void): Promise<void>;
  allowRestart(): void;
  disallowRestart(): void;
}

/** A browser loads the newest code with the page. */
export const codeUpdates: CodeUpdates = {
  getLabel: async () => null,
  sync: async () => {},
  allowRestart: () => {},
  disallowRestart: () => {},
};
