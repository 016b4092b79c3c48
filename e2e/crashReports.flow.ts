import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { CRASH_REPORT_HOST } from '../scripts/exportApp';
import { flow } from './harness/flow';
import { until } from './harness/until';

interface Report {
  text: string;
  /** When it happened. */
  at: number;
}

/** Takes what the app reports from here on. */
async function takeReports(page: Page): Promise<Report[]> {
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
  'What fails at the start is reported once the first screen is there, with its time',
  async ({ page, marketplace }) => {
    const reports = await takeReports(page);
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

flow('A crash that ends the start is reported all the same', async ({ page }) => {
  const reports = await takeReports(page);
  await page.route('**/AppEntry-*.js', async (route) => {
    const answer = await route.fetch();
    const code = (await answer.text()).replaceAll('"use strict";', 'throw new Error("A broken start");');
    await route.fulfill({ response: answer, body: code });
  });
  await page.reload();
  await until(() => reports.some(({ text }) => text === 'A broken start'));
  await page.getByRole('button', { name: 'Retry' }).waitFor();
});
