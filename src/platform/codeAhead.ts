import { secureStorage } from './secureStorage';

/** Done when the script is here; it runs when it is imported. */
const download = (address: string) =>
  new Promise<unknown>((resolve) => {
    const link = document.createElement('link');
    document.head.append(Object.assign(link, { rel: 'preload', as: 'script', href: address, onload: resolve }));
  });

/** The page names the scripts that a start needs, stage by stage: see scripts/sharedCode.ts. */
function downloadStage(stage: number): Promise<unknown> {
  const named = document.querySelectorAll<HTMLMetaElement>('meta[name="shared-code"]')[stage];
  return Promise.all([named?.content, named?.dataset.first].map((address) => address && download(address)));
}

/**
 * Asks for the scripts of the start before the first one has done its own work, and then for those of the home when a
 * sign-in is stored under the given name. One after the other: on a slow line the start would wait for the home.
 */
export async function askForCode(signIn: string): Promise<void> {
  if (typeof document === 'undefined') return;
  const start = downloadStage(0);
  if (!(await secureStorage.has(signIn))) return;
  await start;
  await downloadStage(1);
}
