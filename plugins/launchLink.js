const { withMainActivity } = require('expo/config-plugins');

// `Linking.getInitialURL` reads the link from the activity's intent. Android gives a restored activity the intent of
// its first start again, and hands a link that wakes a restored activity to `onNewIntent`, before any script listens.
const onCreate = `
    val isRestored = savedInstanceState != null ||
      (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (isRestored) intent = Intent(Intent.ACTION_MAIN)
    super.onCreate(null)
  }

  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`;
const template = /\n {4}super\.onCreate\(null\)\n {2}\}\n/;

/** Each opening of a link is followed once, also after Android has created the activity anew. */
module.exports = (config) =>
  withMainActivity(config, (activity) => {
    const { contents } = activity.modResults;
    if (contents.includes('isRestored')) return activity;
    if (!template.test(contents))
      throw new Error('The main activity has changed: adapt plugins/launchLink.js.');
    activity.modResults.contents = contents
      .replace('\nimport android.os.Build\n', '\nimport android.content.Intent$&')
      .replace(template, onCreate);
    return activity;
  });
