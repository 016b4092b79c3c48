import { mkdir } from 'node:fs/promises';
import path from 'node:path';
import { after, test } from 'node:test';
import type { Browser, BrowserContext, ConsoleMessage, Page } from 'playwright-core';
import type { Marketplace } from '@marketplace/marketplace';
import { createMarketplace, startMarketplace } from '@marketplace/server';
import { TESTED_BUILD } from '../../scripts/exportApp';
import { startBrowser } from './browser';
import { serveBuild } from './serveBuild';

/** Folder for screenshots of failed flows. */
const SCREENSHOTS = path.resolve('dist/e2e/failed');

const phone = {
  viewport: { width: 390, height: 844 },
  deviceScaleFactor: 2,
  isMobile: true,
  hasTouch: true,
  locale: 'en-IN',
  timezoneId: 'Asia/Kolkata',
  // Requests for permissions are denied at once, because nobody could answer them.
  permissions: [],
};

interface FlowFixture {
  /** Page of the size of a phone, with the app open. */
  page: Page;
  marketplace: Marketplace;
  /** Stops the marketplace. `startMarketplace` starts it again with the same records. */
  stopMarketplace(): Promise<void>;
  startMarketplace(): Promise<void>;
}

let browser: Promise<Browser> | undefined;
after(async () => (await browser)?.close());

/** Whether the browser reports a failed request. Flows make requests fail on purpose, so these errors are ignored. */
const isFailedRequest = (message: ConsoleMessage) => message.text().startsWith('Failed to load resource');

function collectErrors(context: BrowserContext): string[] {
  const errors: string[] = [];
  context.on('weberror', (event) => errors.push(String(event.error().stack ?? event.error())));
  context.on('console', (message) => {
    if (message.type() === 'error' && !isFailedRequest(message)) errors.push(message.text());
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
 * Defines a test that uses the app like a person. It starts with the initial records of the marketplace and a browser
 * without stored data, and fails if the page reports an error.
 */
export function flow(name: string, steps: (fixture: FlowFixture) => Promise<void>): void {
  void test(name, { timeout: 120_000 }, async () => {
    // If the browser can't start, the test ends here. Servers started earlier would keep the process from ending.
    const context = await (await (browser ??= startBrowser())).newContext(phone);
    const marketplace = createMarketplace();
    let running = await startMarketplace({ port: 0, marketplace });
    const port = Number(new URL(running.address).port);
    const app = await serveBuild(TESTED_BUILD, running.address);
    const errors = collectErrors(context);
    const page = await context.newPage();
    page.setDefaultTimeout(10_000);
    try {
      await page.goto(app.address);
      await steps({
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
