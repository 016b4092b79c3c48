/**
 * For code that can't be loaded: once a newer version is published, the files of this one may be gone. The page then
 * begins anew, with the newest.
 */
export async function takeNewestCode(): Promise<void> {
  // The names of the first scripts change with whatever else does.
  const scripts = [...document.querySelectorAll('script[defer]')].map((script) => script.getAttribute('src') ?? '');
  const page = await fetch(location.href, { cache: 'no-store' }).then(
    (answer) => (answer.ok ? answer.text() : ''),
    () => '',
  );
  if (page.includes('<script') && !scripts.every((name) => page.includes(name))) location.reload();
}
