import * as Updates from 'expo-updates';
import { Alert } from 'react-native';
import type { CodeUpdates } from './interfaces';

/** Whether an open screen forbids a restart, which would interrupt the employer there. */
let isForbidden = false;
/** Whether an update waits for the restart to be allowed. */
let isDue = false;

function restart(): void {
  isDue = false;
  // If this fails, the update takes effect at the next start.
  Updates.reloadAsync().catch(() => {});
}

/** The metadata published with an update: `label` ("v12") and, for one that can't wait, `mandatory` ("true"). */
function metadataOf(manifest: Partial<Updates.Manifest> | undefined): { label?: string; mandatory?: string } {
  return manifest && 'metadata' in manifest ? (manifest.metadata ?? {}) : {};
}

const isWanted = (isMandatory: boolean): Promise<boolean> =>
  new Promise((resolve) => {
    const later = { text: 'Later', onPress: () => resolve(false) };
    const download = { text: 'Download', onPress: () => resolve(true) };
    Alert.alert(
      'Update available',
      'There is a newer version of the app.',
      isMandatory ? [download] : [later, download],
      {
        cancelable: false,
      },
    );
  });

export const codeUpdates: CodeUpdates = {
  getLabel: async () => metadataOf(Updates.manifest).label ?? null,

  async sync({ asksFirst, waitsForScreens }, onStatus) {
    if (!Updates.isEnabled) return;
    try {
      const { isAvailable, manifest } = await Updates.checkForUpdateAsync();
      if (!isAvailable) return;
      const isMandatory = metadataOf(manifest).mandatory === 'true';
      if (asksFirst && !(await isWanted(isMandatory))) return;
      onStatus('downloading');
      await Updates.fetchUpdateAsync();
      onStatus('installed');
      if (!isMandatory) return;
      isDue = isForbidden && waitsForScreens;
      if (!isDue) restart();
    } catch (error) {
      onStatus('failed');
      throw error;
    }
  },

  allowRestart() {
    isForbidden = false;
    if (isDue) restart();
  },

  disallowRestart() {
    isForbidden = true;
  },
};
