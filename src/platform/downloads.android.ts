/*
 * Asks for the storage permission and starts file downloads. The two are separate steps: `start`
 * doesn't check the permission itself.
 */
import { PermissionsAndroid } from 'react-native';
import type { Downloads } from './interfaces';

export const downloads: Downloads = {
  async askForStorage(question) {
    const { PERMISSIONS, RESULTS, request } = PermissionsAndroid;
    const answer = await request(PERMISSIONS.WRITE_EXTERNAL_STORAGE!, { ...question, buttonPositive: 'OK' });
    // A refusal for good ("never ask again") is an answer of its own, and gives false like a plain
    // refusal.
    return answer === RESULTS.GRANTED;
  },

  /** Leaves the work to Android's download manager, which shows the progress in a notification. */
  async start(address, name) {
    // Imported here, so the library is loaded only once a download starts.
    const { default: blobUtil } = await import('react-native-blob-util');
    await blobUtil
      .config({
        fileCache: true,
        addAndroidDownloads: {
          useDownloadManager: true,
          notification: true,
          title: name,
          description: 'downloading file...',
          path: `${blobUtil.fs.dirs.LegacyDownloadDir}/${name}`,
        },
      })
      .fetch('GET', address);
  },
};
