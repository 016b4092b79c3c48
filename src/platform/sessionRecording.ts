/** Stand-in for the client of the session-recording service, which needs native code. Nothing is recorded. */
export const sessionRecording = {
  start: (_appKey: string): void => {},
};
