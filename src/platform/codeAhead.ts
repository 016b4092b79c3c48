import { secureStorage } from './secureStorage';

/** The page names the scripts that a start needs, stage by stage: see scripts/sharedCode.ts. */
function downloadStage(stage: number): void {
  const named = document.querySelectorAll<HTMLMetaElement>('meta[name="shared-code"]')[stage];
  for (const href of [named?.content, named?.dataset.first]) {
    if (href)
      document.head.append(Object.assign(document.createElement('link'), { rel: 'preload', as: 'script', href }));
  }
}

/**
 * Asks for the scripts of the start before the first one has done its own work, and for those of the home when a sign-in
 * is stored under the given name. They run when they are imported.
 */
export async function askForCode(signIn: string): Promise<void> {
  if (typeof document === 'undefined') return;
  downloadStage(0);
  if (await secureStorage.has(signIn)) downloadStage(1);
}
