/**
 * Hands on what fails without anybody catching it. The result ends it. A phone waits for `take` before it closes the
 * app.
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
