import { keepCrashReports } from '@/platform/crashReports';

// Collects errors from the first script on. The app's own code is imported only when it is needed to send them, since
// loading that code may be what has failed.
keepCrashReports(async () => (await import('./crashReporting')).initialiseSentry());
