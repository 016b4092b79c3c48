import { atRest } from './rest';

/** Done when the script is here, or can't be. */
const download = (address: string, rel: string) =>
  new Promise<unknown>((resolve) => {
    const link = document.createElement('link');
    const ends = { onload: resolve, onerror: resolve };
    document.head.append(Object.assign(link, { rel, as: 'script', href: address, ...ends }));
  });

/** The page names them last: see scripts/sharedCode.ts. */
function scriptsAfterHome(): string[] {
  const named = [...document.querySelectorAll<HTMLMetaElement>('meta[name="shared-code"]')].at(-1);
  return named ? [named.content, ...named.dataset.ahead!.split(' ')] : [];
}

/** What a browser tells of the line, where it does. */
interface Line {
  saveData?: boolean;
  effectiveType?: string;
}

/** Whoever pays for each megabyte, or waits for it, gets only what they ask for. */
function isLineSpared(): boolean {
  const { saveData, effectiveType = '' } = (navigator as { connection?: Line }).connection ?? {};
  return saveData === true || effectiveType.endsWith('2g');
}

const asked = new Set<string>();

/** Asks for the scripts of what is opened after the home: one by one, and only while nothing else is under way. */
export async function askForNextCode(): Promise<void> {
  const rel = document.createElement('link').relList.supports('prefetch') ? 'prefetch' : 'preload';
  for (const address of scriptsAfterHome()) {
    await atRest();
    if (isLineSpared() || asked.has(address)) continue;
    asked.add(address);
    await download(address, rel);
  }
}
