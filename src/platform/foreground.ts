import { AppState } from 'react-native';

/** Whether the person sees the app, in the words of the notification events. */
export type AppStateText = 'foreground' | 'background';

export const appState = (): AppStateText => (AppState.currentState === 'active' ? 'foreground' : 'background');

/** Takes a step whenever the person comes back from another app, until the result is called. */
export function onForeground(step: () => void): () => void {
  const listener = AppState.addEventListener('change', (state) => {
    if (state === 'active') step();
  });
  return () => listener.remove();
}
