import {type ExpoConfig} from 'expo/config';

/** Read from the environment when the app is built. `docs/build.md` says what each sets. */
const buildKeys = [
  'API_URL',
  'API_URL_D',
  'API_KEY',
  'FILE_URL',
  'DOMAIN',
  'TERMS_URL',
  'PRIVACY_URL',
  'TICKET_URL',
  'STATS_URL',
  'ZOOM_MEETING',
  'LIVEQA_REMOTE',
  'POLL_REMOTE',
  'MR_APP_NAME',
  'X_CLIENT_NAME',
  'MR_EVENT_ID',
  'MR_GROUP_ID',
  'DEFAULT_LANGUAGE',
  'SPLASH_BG_COLOR',
  'CUSTOM_FONT_NAME',
  'WALLET_IDENTIFIER',
  'WALLET_URL',
  'ONESIGNAL_KEY',
  'HIDE_ATTENDEE_HORIZONTAL_FILTER',
  'APPEND_EMAIL_IN_WEBVIEW',
  'WEB_REPLACER_FROM_PROFILE',
  'SENTRY_DSN',
  'REACHABILITY_URL',
  'MEETING_HOSTS',
  'VIMEO_URL',
  'VIMEO_PLAYER_URL',
  'YOUTUBE_URL',
  'YOUTUBE_IMAGE_URL',
  'MAP_TILES_URL',
  'MAP_TILES_CREDIT',
  'MAPS_HOST',
];

const build = Object.fromEntries(
  buildKeys.filter(key => process.env[key] !== undefined).map(key => [key, process.env[key]]),
);

const bundleId = 'com.morvella.events';
const splashColor = process.env.SPLASH_BG_COLOR || '#1c5a74';

const plugins: ExpoConfig['plugins'] = [
  [
    'expo-build-properties',
    {
      android: {
        // Only a build for a server without encryption may talk to one.
        usesCleartextTraffic: process.env.API_URL?.startsWith('http:') ?? false,
        // More than one library may bring a file of this name, which would end the build, and nothing reads it.
        packagingOptions: {pickFirst: ['META-INF/versions/9/OSGI-INF/MANIFEST.MF']},
        // Android tells an app only about the kinds of addresses named here whether something opens them.
        manifestQueries: {
          package: [bundleId],
          intent: ['https', 'http', 'mailto', 'tel', 'sms', 'geo', 'market'].map(scheme => ({
            action: 'VIEW',
            data: {scheme},
          })),
        },
      },
    },
  ],
  ['expo-camera', {recordAudioAndroid: true}],
  ['expo-audio', {enableBackgroundPlayback: false}],
  'expo-calendar',
  [
    'expo-font',
    {
      fonts: ['DMSans-Regular', 'DMSans-Medium', 'DMSans-Bold', 'BebasNeue-Regular', 'icomoon'].map(
        name => `./src/assets/fonts/${name}.ttf`,
      ),
    },
  ],
  'expo-image-picker',
  'expo-location',
  'expo-localization',
  ['expo-notifications', {icon: './src/assets/app/notification-icon.png'}],
  'expo-screen-orientation',
  ['expo-splash-screen', {backgroundColor: splashColor, image: './src/assets/app/splash.png', imageWidth: 200}],
  ['expo-secure-store', {configureAndroidBackup: false}],
  'expo-sqlite',
  'expo-video',
  './scripts/withoutBackup.js',
  './scripts/withFreshLinks.js',
  './scripts/withoutRestarts.js',
  './scripts/withOnePushOwner.js',
  ['onesignal-expo-plugin', {mode: 'production', smallIcons: ['./src/assets/app/notification-icon.png']}],
];

const config: ExpoConfig = {
  name: process.env.MR_APP_NAME ?? 'Morvella',
  slug: 'morvella',
  version: '1.0.0',
  icon: './src/assets/app/icon.png',
  orientation: 'portrait',
  scheme: ['morvella', 'harbour'],
  userInterfaceStyle: 'automatic',
  platforms: ['android', 'web'],
  experiments: {reactCompiler: false},
  android: {
    package: bundleId,
    adaptiveIcon: {
      foregroundImage: './src/assets/app/adaptive-foreground.png',
      monochromeImage: './src/assets/app/adaptive-monochrome.png',
      backgroundColor: '#1c5a74',
    },
    // Shows between the system's splash and the app's own.
    backgroundColor: splashColor,
    allowBackup: false,
    // Reminders ring at their minute only with the last one.
    permissions: ['CAMERA', 'RECORD_AUDIO', 'READ_CALENDAR', 'WRITE_CALENDAR', 'SCHEDULE_EXACT_ALARM'],
    // Only development builds draw over other apps, and they name it themselves.
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
  },
  plugins,
  web: {bundler: 'metro', output: 'single', favicon: './src/assets/app/icon.png'},
  extra: {build, bundleId},
};

export default config;
