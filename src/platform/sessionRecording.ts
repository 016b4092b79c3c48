/** Records how a session went. The service's client needs native code: without it nothing is recorded. */
export const sessionRecording = {
  start: (_appKey: string): void => {},
};
