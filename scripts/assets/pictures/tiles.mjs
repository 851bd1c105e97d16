/*
 * Builds a table of small vector pictures, keyed by a path-like name such as `social/email`. The
 * tables below pair a key with an icon or label and, where it varies, a colour; `each` turns their
 * rows into named entries, and `tiles` spreads these into one object. The kit's helpers do the
 * drawing, with positions counted in the units of the canvas given to `picture`: 40 by 40 for
 * most, 60 for files, 36 for speakers and 24 for platforms.
 */
import {box, circle, detailed, fade, glyph, ink, line, mark, picture, shape, text} from '../kit.mjs';

/**
 * `draw` gets the key and then the row's cells as separate arguments, and must return a pair of
 * name and picture. Wrapping the row before flattening lets a row be a list or a bare string:
 * `email: 'bold:envelope-simple'` calls `draw('email', 'bold:envelope-simple')`.
 */
const each = (table, draw) => Object.fromEntries(Object.entries(table).map(([key, row]) => draw(key, ...[row].flat())));

/** The quick links by menu type: places and content are cool, people and play are warm. */
const quickLinks = {
  about: ['info', 'cool'],
  gamification: ['ranking', 'warm'],
  webview: ['globe-simple', 'cool'],
  survey: ['clipboard-text', 'cool'],
  sponsor: ['medal', 'warm'],
  social: ['share-network', 'warm'],
  speaker: ['microphone-stage', 'warm'],
  schedule: ['calendar-dots', 'cool'],
  news: ['newspaper', 'cool'],
  message: ['chats-circle', 'warm'],
  maps: ['map-trifold', 'cool'],
  gallery: ['image', 'warm'],
  exhibitor: ['storefront', 'cool'],
  community: ['users-three', 'warm'],
  attendee: ['identification-badge', 'warm'],
  notifications: ['bell', 'cool'],
  notes: ['note-pencil', 'cool'],
  bookmarks: ['bookmark-simple', 'warm'],
  meetings: ['handshake', 'warm'],
  scan: ['qr-code', 'cool'],
  itinerary: ['path', 'cool'],
};

/**
 * Each triple is read by position in `tile`: the ground, the glyph's colour, then its surface.
 * Both themes need the same accents, as every quick link is drawn once from each.
 */
const grounds = {
  light: {warm: [ink.warmMist, ink.slate, '#f7b98a'], cool: ['#e3eff4', ink.slate, '#8cc4d4']},
  dark: {warm: ['#4a3a35', '#f3e3d6', '#c9743a'], cool: ['#274358', '#dcebf1', '#3788a7']},
};

function tile(icon, [ground, color, surface]) {
  return detailed(picture(40, 40, box(0, 0, 40, 40, 12, ground), glyph(icon, 20, 20, 25, color, surface)));
}

/** A solid mark that reads the same on light, dark and coloured grounds. */
const chip = (icon, color) => [box(0, 0, 40, 40, 12, color), mark(icon, 20, 20, 25, ink.paper)];

const contacts = {
  weblink: 'bold:globe-simple',
  facebook: 'fill:facebook-logo',
  whatsapp: 'bold:whatsapp-logo',
  phonenumber: 'bold:phone',
  video: 'bold:video-camera',
  linkedin: 'fill:linkedin-logo',
  twitter: 'fill:twitter-logo',
  company: 'bold:buildings',
  address: 'bold:map-pin',
  instagram: 'bold:instagram-logo',
  contactperson: 'bold:user',
  email: 'bold:envelope-simple',
};

/**
 * The icons carry no weight here because `tiles` puts `bold:` before them.
 */
const notifications = {
  community: ['users-three', ink.warmDeep],
  social: ['share-network', ink.warmDeep],
  chat: ['chats-circle', ink.cool],
  gallery: ['image', ink.warmDeep],
  session: ['calendar-dots', ink.cool],
};

/**
 * A label that starts with a capital is written as text, anything else is looked up as an icon:
 * `PDF` is lettered, `fill:image` is drawn.
 */
const fileTypes = {
  pdf: ['PDF', '#d0614f'],
  ppt: ['PPT', ink.warmDeep],
  doc: ['DOC', ink.cool],
  xls: ['XLS', '#3f8f78'],
  csv: ['CSV', '#3f8f78'],
  txt: ['TXT', ink.slateMid],
  img: ['fill:image', ink.coolDeep],
  video: ['fill:play', ink.coolDeep],
  audio: ['fill:music-notes', ink.coolDeep],
};

/**
 * The page spans x from 9 to 52, so its middle is 30.5, where labels and marks are centred. The
 * second shape lightens the folded corner and must come after the page to lie on top of it.
 */
const sheet = color => [
  shape('M15,4H38L52,18V50a6,6,0,0,1-6,6H15a6,6,0,0,1-6-6V10a6,6,0,0,1,6-6Z', color),
  shape('M38,4L52,18H43a5,5,0,0,1-5-5Z', {fill: ink.paper, 'fill-opacity': 0.45}),
];

const platforms = {apple: 'fill:apple-logo', android: 'fill:android-logo'};
/**
 * Each name must also be a key of `contacts`, which supplies its icon.
 */
const networks = ['facebook', 'instagram', 'linkedin', 'twitter'];

export const tiles = {
  ...each(quickLinks, (key, icon, accent) => [`quick-links/${key}`, tile(icon, grounds.light[accent])]),
  ...each(quickLinks, (key, icon, accent) => [`quick-links/${key}_D`, tile(icon, grounds.dark[accent])]),
  ...each(contacts, (key, icon) => [`social/${key}`, picture(40, 40, chip(icon, ink.slateMid))]),
  ...each(notifications, (key, icon, color) => [
    `notification-icon/${key}`,
    picture(40, 40, circle(20, 20, 20, color), mark(`bold:${icon}`, 20, 20, 23, ink.paper)),
  ]),
  ...each(fileTypes, (key, label, color) => [
    `file-icon/${key}`,
    picture(
      60,
      60,
      sheet(color),
      /^[A-Z]/.test(label) ? text(30.5, 41, 17, label, ink.paper) : mark(label, 30.5, 35, 28, ink.paper),
    ),
  ]),
  // On the speaker's photo, so in white.
  ...each(Object.fromEntries(networks.map(name => [name, name])), key => [
    `speaker-social/${key}`,
    picture(36, 36, fade(0.2, circle(18, 18, 18, ink.paper)), mark(contacts[key], 18, 18, 22, ink.paper)),
  ]),
  // Tinted by the screen that shows them.
  ...each(platforms, (key, icon) => [key, picture(24, 24, mark(icon, 12, 12, 24, ink.slate))]),
  'browseby/browsebyaz': picture(
    40,
    40,
    text(12, 17.5, 18, 'A', ink.slate),
    text(12, 36, 18, 'Z', ink.slate),
    line('M29,6V34M22,27L29,34L36,27', ink.slate, 3.4),
  ),
  'browseby/browsebybooth': picture(40, 40, mark('bold:storefront', 20, 20, 40, ink.slate)),
};
