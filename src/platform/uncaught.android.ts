/** A function of the Hermes script engine for which there are no types. */
interface Hermes {
  enablePromiseRejectionTracker?: (options: {
    allRejections: boolean;
    onUnhandled: (id: number, error: unknown) => void;
  }) => void;
}

export function onUncaught(take: (error: unknown) => Promise<void>): () => void {
  const closeApp = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error: unknown, isFatal?: boolean) => {
    void take(error).finally(() => closeApp(error, isFatal));
  });
  // During development, React Native shows unhandled rejections itself.
  if (!__DEV__) {
    const { HermesInternal } = globalThis as { HermesInternal?: Hermes };
    HermesInternal?.enablePromiseRejectionTracker?.({
      allRejections: true,
      onUnhandled: (_, error) => void take(error),
    });
  }
  return () => ErrorUtils.setGlobalHandler(closeApp);
}
