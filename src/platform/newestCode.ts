import { inTime } from './inTime';

const MINUTE = 60_000;

/** A host that has two versions side by side would lead from one to the other for ever. */
const hasJustBegunAnew = () =>
  performance.now() < MINUTE &&
  performance.getEntriesByType('navigation').some((entry) => (entry as PerformanceNavigationTiming).type === 'reload');

/**
 * For code that can't be loaded: once a newer version is published, the files of this one may be gone. The page then
 * begins anew, with the newest, and nothing else goes on in this one. Unless a person asks for it, that happens once in
 * a minute.
 */
export async function takeNewestCode({ isAsked }: { isAsked: boolean }): Promise<void> {
  if (!isAsked && hasJustBegunAnew()) return;
  // The names of the first scripts change with whatever else does.
  const scripts = [...document.querySelectorAll('script[defer]')].map((script) => script.getAttribute('src') ?? '');
  const page = await inTime(fetch(location.href, { cache: 'no-store' }).then((answer) => answer.text())).catch(
    () => '',
  );
  // A network may answer with a page of its own.
  if (!page.includes('id="root"') || scripts.every((name) => page.includes(name))) return;
  location.reload();
  await new Promise(() => {});
}
