import { AppState } from 'react-native';

/** Whether the person sees the app, in the words of the notification events. */
export type AppStateText = 'foreground' | 'background';

export const appState = (): AppStateText => (AppState.currentState === 'active' ? 'foreground' : 'background');
