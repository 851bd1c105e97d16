/**
 * Holds the methods and address parts from which requests are put together. `as const` keeps the
 * exact strings, so the types below follow the two objects and a new entry is accepted without
 * further change.
 */
export const kHttpMethod = {
  GET: 'GET',
  POST: 'POST',
  PUT: 'PUT',
  PATCH: 'PATCH',
  DELETE: 'DELETE',
} as const;

/**
 * Taken from the names, which works only while each name equals its value.
 */
export type HttpMethod = keyof typeof kHttpMethod;

/** What follows the base address: tables are read through INSIGHTS and written through TABLE. */
export const kRequestType = {
  INSIGHTS: 'insights/_table/',
  TABLE: 'morvella/_table/',
  USER: 'user/',
  FILES: 'files/',
  COMMONGET: 'get_common/',
  COMMONPOST: 'post_common/',
  COMMONPATCH: 'patch_common/',
  OPENLOGIN: 'openlogin/',
  MAGICEMAIL: 'magicemail/',
  VERIFYTOKEN: 'verifytoken/',
  MORVELLASCRIPT: 'morvellascript/',
  GAMIFICATION: 'gamification_script/',
  NETWORKUSERS: 'networkusers/',
  MORVELLASCRIPT_SUPPORT: 'morvellascript_support/',
  SUPPORTCHAT: 'supportchat/',
  USERQR: 'userqr/',
  QRUSERDETAILS: 'userqr?service=getUserDetails',
  EVENTQR: 'eventqr/',
  EXHIBITORANALYTICS: 'analytics?type=exhibitorsallhits',
  MEETINGSLOTS: 'meetingslots/',
  SCANBUSINESSCARD: 'scan_business_card/',
  SENDADMINPUSH: 'send_admin_push/',
  SPONSORANALYTICS: 'analytics?type=sponsorallhits',
  PULSE: 'eventpulse/',
  PRODUCTS: 'products/',
  TAVISKAI: 'taviskai/',
  CUSTOMSCRIPT: 'custom_script/',
  DOWNLOADENC: 'download_enc/',
  SSO: 'sso/',
  CREATEWALLETPASS: 'createpass/',
} as const;

/**
 * Taken from the values, since these go straight into the address, right after the base.
 */
export type RequestType = (typeof kRequestType)[keyof typeof kRequestType];
