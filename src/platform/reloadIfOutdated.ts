import { withTimeLimit } from './withTimeLimit';

const MINUTE = 60_000;

/** Guards against endless reloading, which a host that serves two versions at once would cause. */
const hasJustReloaded = () =>
  performance.now() < MINUTE &&
  performance.getEntriesByType('navigation').some((entry) => (entry as PerformanceNavigationTiming).type === 'reload');

/**
 * Call this when code can't be loaded: its file may have been replaced by a newer version. If there is a newer version,
 * the page reloads and the promise never settles. Unless the person has asked for it (`isAsked`), the page reloads at
 * most once a minute.
 */
export async function reloadIfOutdated({ isAsked }: { isAsked: boolean }): Promise<void> {
  if (!isAsked && hasJustReloaded()) return;
  // The first scripts have other names in each version.
  const scripts = [...document.querySelectorAll('script[defer]')].map((script) => script.getAttribute('src') ?? '');
  const page = await withTimeLimit(fetch(location.href, { cache: 'no-store' }).then((answer) => answer.text())).catch(
    () => '',
  );
  // A public Wi-Fi network may answer with its own sign-in page.
  if (!page.includes('id="root"') || scripts.every((name) => page.includes(name))) return;
  location.reload();
  await new Promise(() => {});
}
