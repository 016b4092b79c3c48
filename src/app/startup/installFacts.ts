import { AppConstants } from '@/core/AppConstants';
import { setFaIdentifier } from '@/core/utility/installId';
import { codeUpdates } from '@/platform/codeUpdates';
import { device } from '@/platform/device';

// What events and requests tell about the phone and the installed app. It is there whatever starts the code first, a
// screen or a push message.

void codeUpdates.getLabel().then((label) => {
  if (label) AppConstants.CODEPUSH_LABEL = label.slice(1);
});

/** Done when the id of this installation is in place. */
export const installId = setFaIdentifier();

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
