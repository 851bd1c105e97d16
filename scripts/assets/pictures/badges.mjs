/*
 * Draws a badge for each kind of challenge and one for the quest, all as two nested hexagons with
 * a white icon on top. Each row of kinds is spread into the arguments of badge: an icon, a key of
 * tones and sometimes a second icon. The row's key becomes the name of the picture's file. Icons
 * are read from disk while this module loads, so a misspelt one makes the import fail.
 */
import {circle, detailed, glyph, ink, mark, picture, polar, shape} from '../kit.mjs';

/** What each kind of challenge rewards: the drawing, the colour and a small second drawing. */
const kinds = {
  openapp: ['device-mobile', 'slate'],
  globalsearch: ['magnifying-glass', 'slate'],
  bookmarkitem: ['bookmark-simple', 'slate'],
  completeprofile: ['identification-card', 'slate'],
  survey: ['clipboard-text', 'slate'],
  trivia: ['lightbulb', 'slate'],
  news: ['newspaper', 'slate'],
  attendsession: ['presentation', 'cool'],
  ratesession: ['star', 'cool'],
  speakers: ['microphone-stage', 'cool'],
  liveqaask: ['question', 'cool'],
  liveqalike: ['question', 'cool', 'heart'],
  qr: ['qr-code', 'slate', 'user'],
  scansessionqr: ['qr-code', 'cool', 'calendar-blank'],
  scanexhibitorqr: ['qr-code', 'coolDeep', 'storefront'],
  scansponsorqr: ['qr-code', 'coolDeep', 'medal'],
  exhibitor: ['storefront', 'coolDeep'],
  exhibitors: ['storefront', 'coolDeep', 'list-bullets'],
  exhibitorconnect: ['storefront', 'coolDeep', 'envelope-simple'],
  exhibitorsdeal: ['seal-percent', 'coolDeep'],
  sponsor: ['medal', 'coolDeep'],
  sponsors: ['medal', 'coolDeep', 'list-bullets'],
  social: ['share-network', 'warm'],
  socialaddpoll: ['chart-bar-horizontal', 'warm', 'plus'],
  socialvote: ['chart-bar-horizontal', 'warm', 'check'],
  socialphotopost: ['camera', 'warm'],
  socialcomment: ['chat-circle-dots', 'warm'],
  sociallike: ['heart', 'warm'],
  gallerypost: ['image', 'warm', 'plus'],
  makeconnection: ['handshake', 'warm'],
  sendmessage: ['paper-plane-tilt', 'warm'],
  community: ['users-three', 'warmDeep', 'pencil-simple'],
  communitycomment: ['users-three', 'warmDeep', 'chat-circle'],
  communitylike: ['users-three', 'warmDeep', 'heart'],
  communitygetcomment: ['chat-circle-dots', 'warmDeep', 'arrow-down'],
  communitygetlike: ['heart', 'warmDeep', 'arrow-down'],
  conversationer: ['chats-circle', 'warmDeep'],
};

/** The rim and the ground of a badge, on which white stands out. */
const tones = {
  slate: [ink.slateMid, ink.slate],
  cool: ['#62abc4', ink.cool],
  coolDeep: [ink.cool, ink.coolDeep],
  warm: [ink.warm, '#d9742b'],
  warmDeep: [ink.warmDeep, '#a5521c'],
};

/**
 * The stroke has the colour of the fill and round joins, so it rounds the corners and adds half
 * its width all round. The rim, with a radius of 18 and a stroke of 11, reaches 23.5 from the
 * centre and just fits the 24 that the box allows.
 */
const hexagon = (r, paint, width) =>
  shape(`M${Array.from({length: 6}, (_, corner) => polar(24, 24, r, corner * 60)).join('L')}Z`, {
    fill: paint,
    stroke: paint,
    'stroke-width': width,
    'stroke-linejoin': 'round',
  });

/**
 * A second icon makes the main one shrink from 26 to 24 and move 1.5 up and left. Its white disc
 * lies on a disc 1.5 larger in the ground's colour, which sets it off from the main icon.
 */
function badge(icon, tone, small) {
  const [rim, ground] = tones[tone];
  const drawing = [
    hexagon(18, rim, 11),
    hexagon(15.5, ground, 9.5),
    glyph(icon, small ? 22.5 : 24, small ? 22.5 : 24, small ? 24 : 26, ink.paper, {
      fill: ink.paper,
      'fill-opacity': 0.35,
    }),
    small && [circle(37, 36, 9.5, ground), circle(37, 36, 8, ink.paper), mark(`bold:${small}`, 37, 36, 11.5, ground)],
  ];
  // At twice the usual detail, 48 points become 288 pixels.
  return detailed(picture(48, 48, drawing.filter(Boolean)));
}

export const badges = {
  ...Object.fromEntries(Object.entries(kinds).map(([key, row]) => [`gamification/badges/${key}`, badge(...row)])),
  'gamification/quest': badge('compass', 'warm', 'flag'),
};
