import { atRest } from './rest';
import { secureStorage } from './secureStorage';

/** Done when the script is here, or can't be. */
const download = (address: string, rel = 'preload') =>
  new Promise<unknown>((resolve) => {
    const link = document.createElement('link');
    const ends = { onload: resolve, onerror: resolve };
    document.head.append(Object.assign(link, { rel, as: 'script', href: address, ...ends }));
  });

/** The page names the scripts of a start and of what follows it, stage by stage: see scripts/sharedCode.ts. */
function scriptsOf(stage: number): string[] {
  const named = document.querySelectorAll<HTMLMetaElement>('meta[name="shared-code"]')[stage];
  return named ? [named.content, ...named.dataset.ahead!.split(' ')].filter(Boolean) : [];
}

const downloadStage = (stage: number) => scriptsOf(stage).forEach((address) => void download(address));

/**
 * Asks for the scripts of the start before the first one has done its own work, and for those of the home when a sign-in
 * is stored under the given name. They run when they are imported.
 */
export async function askForCode(signIn: string): Promise<void> {
  if (typeof document === 'undefined') return;
  downloadStage(0);
  if (await secureStorage.has(signIn)) downloadStage(1);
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
  for (const address of scriptsOf(2)) {
    await atRest();
    if (isLineSpared() || asked.has(address)) continue;
    asked.add(address);
    await download(address, rel);
  }
}
