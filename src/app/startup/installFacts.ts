import { AppConstants } from '@/core/AppConstants';
import { setFaIdentifier } from '@/core/utility/installId';
import { codeUpdates } from '@/platform/codeUpdates';
import { device } from '@/platform/device';

// Collects the facts about the phone and the installed app that events and requests contain. The app's first screen and
// the handler of push messages both load this module, since either may start the app.

void codeUpdates.getLabel().then((label) => {
  if (label) AppConstants.CODEPUSH_LABEL = label.slice(1);
});

/** Resolves when `AppConstants.FA_IDENTIFIER` contains the id of this installation. */
export const installIdReady = setFaIdentifier();

AppConstants.APP_VERSION = device.appVersion;
AppConstants.APP_BUILD = device.buildNumber;
AppConstants.BRAND = device.brand;
AppConstants.ANDROID_VERSION = device.osVersion;
device.getDeviceName().then(
  (name) => {
    AppConstants.DEVICE_NAME = name;
  },
  () => {},
);
