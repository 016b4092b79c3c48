/** What an answer can ask of the app's shell. The shell stands on the calls, so it registers here. */
export const shellHooks = {
  logOut: (): void => {},
  /** Takes the hired-plan flags from the employer configuration, given as JSON text. */
  refreshHirePlan: (_configText: string): void => {},
};
