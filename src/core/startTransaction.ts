import { startSpan, type Transaction } from '@/platform/crashReports';

/** Measures how long a data load takes; the caller ends it with `finish`, whatever came of the load. */
export const startTransaction = (name: string): Transaction | undefined =>
  name ? startSpan(`${name}-api-load-time`) : undefined;
