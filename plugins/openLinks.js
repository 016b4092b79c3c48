/**
 * The web site's links open the app on a phone. Their host is known when the native app is built: only an
 * address of its own will do, since the app opens pages of the site in the browser, too.
 */
module.exports = function openLinks(config) {
  const host = process.env.EXPO_PUBLIC_LINK_HOST;
  if (host) {
    config.android.intentFilters = [
      {
        action: 'VIEW',
        autoVerify: true,
        data: [{ scheme: 'https', host }],
        category: ['BROWSABLE', 'DEFAULT'],
      },
    ];
  }
  return config;
};
