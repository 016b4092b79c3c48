import { startSpan, type Transaction } from '@/platform/crashReports';

/** Starts to measure how long a request takes. The caller ends this with `finish`, also after a failure. */
export const startTransaction = (name: string): Transaction | undefined =>
  name ? startSpan(`${name}-api-load-time`) : undefined;
