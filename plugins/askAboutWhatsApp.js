const { withAndroidManifest } = require('expo/config-plugins');

const whatsApp = {
  action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
  data: [{ $: { 'android:scheme': 'whatsapp' } }],
};

/** Android hides other apps from an app whose manifest doesn't ask about them: WhatsApp would count as not installed. */
module.exports = (config) =>
  withAndroidManifest(config, (result) => {
    const { manifest } = result.modResults;
    manifest.queries = [...(manifest.queries ?? []), { intent: [whatsApp] }];
    return result;
  });
