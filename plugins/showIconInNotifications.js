const { copyFileSync, mkdirSync } = require('node:fs');
const path = require('node:path');
const { AndroidConfig, withAndroidManifest, withDangerousMod } = require('expo/config-plugins');

const NAME = 'notification_large_icon';
const SOURCE = 'src/Assets/Images/ic_launcher_round.png';

/**
 * Shows the app's icon beside the text of its notifications. The notification library reads it from the Android
 * manifest, where its own plugin doesn't put it.
 */
module.exports = (config) =>
  withAndroidManifest(
    withDangerousMod(config, [
      'android',
      (result) => {
        const { projectRoot, platformProjectRoot } = result.modRequest;
        const folder = path.join(platformProjectRoot, 'app/src/main/res/drawable-nodpi');
        mkdirSync(folder, { recursive: true });
        copyFileSync(path.join(projectRoot, SOURCE), path.join(folder, `${NAME}.png`));
        return result;
      },
    ]),
    (result) => {
      AndroidConfig.Manifest.addMetaDataItemToMainApplication(
        AndroidConfig.Manifest.getMainApplicationOrThrow(result.modResults),
        'expo.modules.notifications.large_notification_icon',
        `@drawable/${NAME}`,
        'resource',
      );
      return result;
    },
  );
