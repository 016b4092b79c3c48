const { AndroidConfig, withAndroidStyles } = require('expo/config-plugins');

const launchTheme = { name: 'Theme.App.SplashScreen', parent: 'AppTheme' };

/** Makes the background white that Android 8 to 11 show before the app draws. Expo's template has a grid there. */
module.exports = (config) =>
  withAndroidStyles(config, (result) => {
    result.modResults = AndroidConfig.Styles.assignStylesValue(result.modResults, {
      add: true,
      parent: launchTheme,
      name: 'android:windowBackground',
      value: '@android:color/white',
    });
    return result;
  });
