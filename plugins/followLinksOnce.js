const { AndroidConfig, CodeGenerator, withMainActivity } = require('expo/config-plugins');

const emptyOldIntent = `    val isFromHistory = (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (isFromHistory || savedInstanceState != null) setIntent(Intent())`;

const keepNewIntent = `  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`;

/** Fails when the template has no such line any more. */
const insert = (src, anchor, tag, newSrc) =>
  CodeGenerator.mergeContents({ src, newSrc, tag, anchor, offset: 0, comment: '//' }).contents;

/**
 * Android keeps the link that has opened the app, and hands it over again when the app comes back from the recent apps
 * or after the system has ended it: an old payment page or sign-in would open once more.
 */
module.exports = (config) =>
  withMainActivity(config, (result) => {
    const { modResults } = result;
    const source = AndroidConfig.CodeMod.addImports(modResults.contents, ['android.content.Intent'], false);
    modResults.contents = insert(
      insert(source, /super\.onCreate\(/, 'empty-old-intent', emptyOldIntent),
      /override fun onCreate\(savedInstanceState: Bundle\?\)/,
      'keep-new-intent',
      keepNewIntent,
    );
    return result;
  });
