import { whenIdle } from './idle';

/** Downloads a script into the browser's cache without running it. Resolves after a failure, too. */
const download = (address: string, rel: string) =>
  new Promise<unknown>((resolve) => {
    const link = document.createElement('link');
    const ends = { onload: resolve, onerror: resolve };
    document.head.append(Object.assign(link, { rel, as: 'script', href: address, ...ends }));
  });

/** The scripts of screens opened after the home, listed in the last "shared-code" tag (scripts/sharedCode.ts). */
function scriptsAfterHome(): string[] {
  const named = [...document.querySelectorAll<HTMLMetaElement>('meta[name="shared-code"]')].at(-1);
  return named ? [named.content, ...named.dataset.ahead!.split(' ')] : [];
}

/** The part of the Network Information API that is used here. Not every browser has it. */
interface Connection {
  saveData?: boolean;
  effectiveType?: string;
}

/** Whether each megabyte costs much money or time, so that nothing is downloaded in advance. */
function isDataPrecious(): boolean {
  const { saveData, effectiveType = '' } = (navigator as { connection?: Connection }).connection ?? {};
  return saveData === true || effectiveType.endsWith('2g');
}

const asked = new Set<string>();

/** Downloads the scripts of the next likely screens in advance, one by one and only while the app is idle. */
export async function prefetchScreens(): Promise<void> {
  const rel = document.createElement('link').relList.supports('prefetch') ? 'prefetch' : 'preload';
  for (const address of scriptsAfterHome()) {
    await whenIdle();
    if (isDataPrecious() || asked.has(address)) continue;
    asked.add(address);
    await download(address, rel);
  }
}
