import { AppState } from 'react-native';

/** Whether the person sees the app, in the words of the notification events. */
export type AppStateText = 'foreground' | 'background';

export const appState = (): AppStateText => (AppState.currentState === 'active' ? 'foreground' : 'background');

/** Runs a step each time the app comes back to the foreground. Returns the function that ends this. */
export function onForeground(step: () => void): () => void {
  const listener = AppState.addEventListener('change', (state) => {
    if (state === 'active') step();
  });
  return () => listener.remove();
}
