import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { CRASH_REPORT_HOST } from '../scripts/exportApp';
import { flow } from './harness/flow';
import { until } from './harness/until';

interface Report {
  text: string;
  /** Time of the error, in milliseconds since 1970. */
  at: number;
}

/** Collects all crash reports that the app sends from now on. */
async function collectReports(page: Page): Promise<Report[]> {
  const reports: Report[] = [];
  await page.route(`https://${CRASH_REPORT_HOST}/**`, async (route) => {
    for (const line of (route.request().postData() ?? '').split('\n')) {
      const { timestamp, message, exception } = (JSON.parse(line || '{}') ?? {}) as {
        timestamp?: number;
        message?: string;
        exception?: { values: { value: string }[] };
      };
      const text = message ?? exception?.values[0]?.value;
      if (text && timestamp) reports.push({ text, at: timestamp * 1000 });
    }
    await route.fulfill({ json: {} });
  });
  return reports;
}

flow(
  'Errors during the start are reported after the first screen has appeared, with their original time',
  async ({ page, marketplace }) => {
    const reports = await collectReports(page);
    marketplace.failures.fail('/employer/config/*');
    await page.reload();
    await page.getByRole('button', { name: 'I want to hire' }).waitFor();
    const shownAt = Date.now();
    assert.deepEqual(reports, []);
    await until(() => reports.length > 1);
    for (const { at } of reports) assert(at < shownAt);
    assert.deepEqual(
      reports.map(({ at }) => at),
      reports.map(({ at }) => at).sort(),
    );
  },
);

flow('A crash that prevents the start is reported', async ({ page }) => {
  const reports = await collectReports(page);
  await page.route('**/AppEntry-*.js', async (route) => {
    const answer = await route.fetch();
    const code = (await answer.text()).replaceAll('"use strict";', 'throw new Error("A broken start");');
    await route.fulfill({ response: answer, body: code });
  });
  await page.reload();
  await until(() => reports.some(({ text }) => text === 'A broken start'));
  await page.getByRole('button', { name: 'Retry' }).waitFor();
});
