import { keepCrashReports } from '@/platform/crashReports';

// The app's own code may be what fails: it is asked for only then.
keepCrashReports(async () => (await import('./crashReporting')).initialiseSentry());
