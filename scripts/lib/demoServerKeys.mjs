import {localSettings, look} from './project.mjs';

/** The build keys with which an app outside the demo server's own page finds that server. */
export function demoServerKeys(port) {
  const base = `http://localhost:${port}/`;
  const page = (name, rest) => `${base}pages/${name}/###SEOCODE###/${rest}`;
  return {
    ...look,
    ...localSettings(),
    API_URL: `${base}api/`,
    FILE_URL: `${base}store/`,
    DOMAIN: base,
    TERMS_URL: `${base}pages/terms`,
    PRIVACY_URL: `${base}pages/privacy`,
    TICKET_URL: page('ticket', ''),
    STATS_URL: page('stats', '###TYPE###/###EXHIBITORID###?t=###TOKEN###'),
    LIVEQA_REMOTE: page('liveqa', '###SESSIONID###'),
    POLL_REMOTE: page('poll', '###SESSIONID###'),
    ZOOM_MEETING: page('join', '###MEETID###?u=###USERID###&n=###NAME###&e=###EMAIL###&s=###SESSIONID###&l=###LINK###'),
  };
}
