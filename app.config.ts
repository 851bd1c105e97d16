import {type ExpoConfig} from 'expo/config';

/** The build configuration: every key is read from the environment when the app is built. */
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
  'ONESIGNAL_KEY',
  'HIDE_ATTENDEE_HORIZONTAL_FILTER',
  'APPEND_EMAIL_IN_WEBVIEW',
  'WEB_REPLACER_FROM_PROFILE',
  'SENTRY_DSN',
  'MEETING_HOSTS',
  'VIMEO_URL',
  'VIMEO_PLAYER_URL',
  'YOUTUBE_IMAGE_URL',
];

const build = Object.fromEntries(
  buildKeys.filter(key => process.env[key] !== undefined).map(key => [key, process.env[key]]),
);

const config: ExpoConfig = {
  name: process.env.MR_APP_NAME ?? 'Morvella',
  slug: 'morvella',
  version: '1.0.0',
  orientation: 'portrait',
  scheme: ['morvella', 'harbour'],
  userInterfaceStyle: 'automatic',
  platforms: ['android', 'web'],
  experiments: {reactCompiler: false},
  android: {package: 'com.morvella.events', allowBackup: false},
  web: {bundler: 'metro', output: 'single'},
  extra: {build},
};

export default config;
