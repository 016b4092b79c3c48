/**
 * Calls `take` with each uncaught error and unhandled rejection. Returns the function that ends this. A phone closes a
 * crashed app only when `take` is done.
 */
export function onUncaught(take: (error: unknown) => Promise<void>): () => void {
  const onError = ({ error, message }: ErrorEvent) => void take(error ?? message);
  const onRejection = ({ reason }: PromiseRejectionEvent) => void take(reason);
  globalThis.addEventListener?.('error', onError);
  globalThis.addEventListener?.('unhandledrejection', onRejection);
  return () => {
    globalThis.removeEventListener?.('error', onError);
    globalThis.removeEventListener?.('unhandledrejection', onRejection);
  };
}
