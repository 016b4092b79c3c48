const { withAndroidManifest } = require('expo/config-plugins');

const whatsApp = {
  action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
  data: [{ $: { 'android:scheme': 'whatsapp' } }],
};

/** Names WhatsApp in the Android manifest. Otherwise Android hides it from the app, as if it weren't installed. */
module.exports = (config) =>
  withAndroidManifest(config, (result) => {
    const { manifest } = result.modResults;
    manifest.queries = [...(manifest.queries ?? []), { intent: [whatsApp] }];
    return result;
  });
