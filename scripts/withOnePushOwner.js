const {AndroidConfig, withAndroidManifest} = require('expo/config-plugins');

const SECOND_RECEIVER = 'expo.modules.notifications.service.ExpoFirebaseMessagingService';

/** Pushes belong to the push service: the package that rings the reminders would show each of them once more. */
module.exports = config =>
  withAndroidManifest(config, modded => {
    const manifest = AndroidConfig.Manifest.ensureToolsAvailable(modded.modResults);
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest);
    const isOther = service => service.$['android:name'] !== SECOND_RECEIVER;
    const removal = {$: {'android:name': SECOND_RECEIVER, 'tools:node': 'remove'}};
    application.service = [...(application.service ?? []).filter(isOther), removal];
    return {...modded, modResults: manifest};
  });
