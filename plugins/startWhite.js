const { AndroidConfig, withAndroidStyles } = require('expo/config-plugins');

const launchTheme = { name: 'Theme.App.SplashScreen', parent: 'AppTheme' };

/** Gives the app a white background while it starts on Android 8 to 11, where Expo's template shows a grid. */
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
