/** The build keys that lead an app to the demo server under this base address, which ends with "/". */
exports.appAddresses = base => {
  const page = (name, rest) => `${base}pages/${name}/###SEOCODE###/${rest}`;
  return {
    API_URL: `${base}api/`,
    FILE_URL: `${base}store/`,
    DOMAIN: base,
    TERMS_URL: `${base}pages/terms`,
    PRIVACY_URL: `${base}pages/privacy`,
    TICKET_URL: page('ticket', ''),
    WALLET_URL: `${base}pages/wallet/`,
    MAP_TILES_URL: `${base}tiles/{z}/{x}/{y}.svg`,
    STATS_URL: page('stats', '###TYPE###/###EXHIBITORID###?t=###TOKEN###'),
    LIVEQA_REMOTE: page('liveqa', '###SESSIONID###'),
    POLL_REMOTE: page('poll', '###SESSIONID###'),
    ZOOM_MEETING: page('join', '###MEETID###?u=###USERID###&n=###NAME###&e=###EMAIL###&s=###SESSIONID###&l=###LINK###'),
  };
};
