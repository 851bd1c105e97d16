const {withMainActivity} = require('expo/config-plugins');

const START = 'super.onCreate(null)';
const forgetLink = `if ((intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0) intent.data = null
    `;

/** From the list of recent apps Android starts an ended app with the link that it followed the last time. */
module.exports = config =>
  withMainActivity(config, modded => {
    const {contents} = modded.modResults;
    if (!contents.includes(START)) throw new Error(`The main activity has no line "${START}"`);
    if (!contents.includes(forgetLink)) modded.modResults.contents = contents.replace(START, forgetLink + START);
    return modded;
  });
