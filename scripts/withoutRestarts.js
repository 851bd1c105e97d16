const {AndroidConfig, withAndroidManifest} = require('expo/config-plugins');

/** A new size of texts or of everything, bold texts; a keyboard or a code reader that is plugged in; another display. */
const CHANGES = ['fontScale', 'density', 'fontWeightAdjustment', 'navigation', 'touchscreen', 'colorMode'];

/** Android begins an app anew, with typed texts gone, at every change that its manifest doesn't say it can live with. */
module.exports = config =>
  withAndroidManifest(config, modded => {
    const {$: activity} = AndroidConfig.Manifest.getMainActivityOrThrow(modded.modResults);
    const named = activity['android:configChanges']?.split('|') ?? [];
    activity['android:configChanges'] = [...new Set([...named, ...CHANGES])].join('|');
    return modded;
  });
