import { mkdir } from 'node:fs/promises';
import path from 'node:path';
import { after, test } from 'node:test';
import type { Browser, BrowserContext, ConsoleMessage, Page } from 'playwright-core';
import type { Marketplace } from '@marketplace/marketplace';
import { createMarketplace, startMarketplace } from '@marketplace/server';
import { TESTED_BUILD } from '../../scripts/exportApp';
import { startBrowser } from './browser';
import { serveBuild } from './serveBuild';

/** What was on the screen when a flow failed. */
const SCREENSHOTS = path.resolve('dist/e2e/failed');

const phone = {
  viewport: { width: 390, height: 844 },
  deviceScaleFactor: 2,
  isMobile: true,
  hasTouch: true,
  locale: 'en-IN',
  timezoneId: 'Asia/Kolkata',
  // Nobody answers the browser's questions: it says no at once.
  permissions: [],
};

interface Way {
  /** The app's page, at the size of a phone, with the app open. */
  page: Page;
  marketplace: Marketplace;
  /** Ends the marketplace; what it knows is there again when it comes back. */
  stopMarketplace(): Promise<void>;
  startMarketplace(): Promise<void>;
}

let browser: Promise<Browser> | undefined;
after(async () => (await browser)?.close());

/** The browser itself reports a refused or failed request; whether the app copes is the flow's own matter. */
const isRequestReport = (message: ConsoleMessage) => message.text().startsWith('Failed to load resource');

function collectErrors(context: BrowserContext): string[] {
  const errors: string[] = [];
  context.on('weberror', (event) => errors.push(String(event.error().stack ?? event.error())));
  context.on('console', (message) => {
    if (message.type() === 'error' && !isRequestReport(message)) errors.push(message.text());
  });
  return errors;
}

async function keepScreenshot(page: Page, name: string): Promise<string> {
  await mkdir(SCREENSHOTS, { recursive: true });
  const file = path.join(SCREENSHOTS, `${name.replace(/\W+/g, '-')}.png`);
  await page.screenshot({ path: file });
  return path.relative('.', file);
}

/**
 * One way through the app, as a person goes it. It has a marketplace with the first records and a
 * browser that knows nothing of the app yet, and fails on any error that the page reports.
 */
export function flow(name: string, walk: (way: Way) => Promise<void>): void {
  void test(name, { timeout: 120_000 }, async () => {
    const marketplace = createMarketplace();
    let running = await startMarketplace({ port: 0, marketplace });
    const port = Number(new URL(running.address).port);
    const app = await serveBuild(TESTED_BUILD, running.address);
    const context = await (await (browser ??= startBrowser())).newContext(phone);
    const errors = collectErrors(context);
    const page = await context.newPage();
    page.setDefaultTimeout(10_000);
    try {
      await page.goto(app.address);
      await walk({
        page,
        marketplace,
        stopMarketplace: () => running.close(),
        startMarketplace: async () => {
          running = await startMarketplace({ port, marketplace });
        },
      });
      if (errors.length) throw new Error('The page reported errors.');
    } catch (error) {
      const screenshot = await keepScreenshot(page, name).catch(() => 'none');
      const details = [String((error as Error).stack ?? error), ...errors, `Screenshot: ${screenshot}`];
      throw new Error(details.join('\n'));
    } finally {
      await context.close();
      app.close();
      await running.close();
    }
  });
}
