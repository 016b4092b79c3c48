/**
 * Lets links to the host in `EXPO_PUBLIC_LINK_HOST` open the app on a phone. This has to be a host for links alone: the
 * app itself opens other pages of the web site in the browser.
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
