const { AndroidConfig, CodeGenerator, withMainActivity } = require('expo/config-plugins');

const emptyOldIntent = `    val isFromHistory = (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (isFromHistory || savedInstanceState != null) setIntent(Intent())`;

const keepNewIntent = `  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`;

/** Inserts code before a line of the source. Fails if Expo's template no longer has that line. */
const insert = (src, anchor, tag, newSrc) =>
  CodeGenerator.mergeContents({ src, newSrc, tag, anchor, offset: 0, comment: '//' }).contents;

/**
 * Lets each link open the app only once. Android keeps the link and passes it on again when the app is opened from the
 * recent apps, or after the system has ended it. An old payment page or sign-in would then open once more.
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
