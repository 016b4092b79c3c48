import { lazy, Suspense } from 'react';
// Loaded before any screen is drawn, since a push message can start the app's code without one.
import './notifications/NotificationService';

const App = lazy(() => import('./AppEntry'));

/** The root component on a phone. It starts the app itself only when the first screen is drawn. */
export const Root = () => (
  <Suspense>
    <App />
  </Suspense>
);
