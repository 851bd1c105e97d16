const {mkdirSync, writeFileSync} = require('node:fs');
const path = require('node:path');
const {AndroidConfig, withAndroidManifest, withDangerousMod} = require('expo/config-plugins');

const domains = ['root', 'file', 'database', 'sharedpref', 'external'];
const excludes = domains.map(domain => `    <exclude domain="${domain}" path="."/>`).join('\n');
const rules = `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules>
  <cloud-backup>
${excludes}
  </cloud-backup>
  <device-transfer>
${excludes}
  </device-transfer>
</data-extraction-rules>
`;

/**
 * Keeps everything that the app stores on the phone. Since Android 12 "allowBackup" alone no longer stops the copy to a
 * new phone, which would take downloaded files and the database along without their key.
 */
module.exports = config => {
  const withRules = withDangerousMod(config, [
    'android',
    modded => {
      const folder = path.join(modded.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      mkdirSync(folder, {recursive: true});
      writeFileSync(path.join(folder, 'no_backup.xml'), rules);
      return modded;
    },
  ]);
  return withAndroidManifest(withRules, modded => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(modded.modResults);
    application.$['android:dataExtractionRules'] = '@xml/no_backup';
    return modded;
  });
};
