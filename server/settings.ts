export interface Settings {
  port: number;
  host: string;
  /** The key that every request of the app must carry. */
  apiKey: string;
  /** A passcode for everybody; without it each person gets one of their own. */
  passcode?: string;
  /** The moment around which the demo days lie; without it the moment of the start. */
  now?: Date;
  /** How many attendees are made up besides the named accounts. */
  attendees: number;
  sessionHours: number;
  /** Whether advertisements open over the event by themselves. */
  surprises: boolean;
  /** The origin of an app that runs in a browser away from this server. */
  allowOrigin?: string;
  /** The folder with the exported browser app. */
  appDir?: string;
  /** Where drawn pictures are kept for the next server. */
  pictureDir?: string;
  /** Further build keys for the browser app, such as its name. */
  build: Record<string, string>;
}

export const defaultSettings = {
  port: 8090,
  host: '127.0.0.1',
  attendees: 40,
  sessionHours: 168,
  surprises: true,
  build: {},
};

/** Build keys that the demo server hands on from its own environment to the browser app. */
const passedOn = ['MR_APP_NAME', 'X_CLIENT_NAME', 'MR_EVENT_ID', 'MR_GROUP_ID', 'DEFAULT_LANGUAGE', 'SPLASH_BG_COLOR'];

function numberOf(env: NodeJS.ProcessEnv, name: string, otherwise: number): number {
  const text = env[name];
  if (!text) return otherwise;
  const value = Number(text);
  if (!Number.isInteger(value) || value < 0) throw new Error(`${name} must be a whole number, not "${text}".`);
  return value;
}

export function readSettings(env: NodeJS.ProcessEnv): Settings {
  if (!env.API_KEY) throw new Error('API_KEY is missing: set it to the API_KEY with which the app was built.');
  const now = env.DEMO_NOW ? new Date(env.DEMO_NOW) : undefined;
  if (now && Number.isNaN(now.getTime())) throw new Error(`DEMO_NOW must be a time, not "${env.DEMO_NOW}".`);
  return {
    port: numberOf(env, 'PORT', defaultSettings.port),
    host: env.HOST || defaultSettings.host,
    apiKey: env.API_KEY,
    passcode: env.DEMO_PASSCODE || undefined,
    now,
    attendees: numberOf(env, 'DEMO_ATTENDEES', defaultSettings.attendees),
    sessionHours: numberOf(env, 'SESSION_HOURS', defaultSettings.sessionHours),
    surprises: env.DEMO_SURPRISES !== 'no',
    allowOrigin: env.ALLOW_ORIGIN || undefined,
    appDir: env.APP_DIR || undefined,
    pictureDir: env.PICTURE_DIR || undefined,
    build: Object.fromEntries(passedOn.flatMap(key => (env[key] ? [[key, env[key]]] : []))),
  };
}
