import { lazy, Suspense } from 'react';
// Listens from here on: a push message starts the app's code without any screen.
import './notifications/NotificationService';

const App = lazy(() => import('./AppEntry'));

/** The app itself starts with its first screen, also where the code has been running before that. */
export const Root = () => (
  <Suspense>
    <App />
  </Suspense>
);
