const { AndroidConfig, withAndroidStyles } = require('expo/config-plugins');

const launchTheme = { name: 'Theme.App.SplashScreen', parent: 'AppTheme' };

/** Android 8 to 11 show this until the app draws. The template has a grid there, on which a picture is to be laid out. */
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
