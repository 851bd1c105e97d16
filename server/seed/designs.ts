/*
 * Builds the layouts of two posters and one badge as lists of plain layer objects, then stores
 * them as rows of social_boosts. Small helpers turn a frame and a few looks into a layer, poster
 * puts the caller's lines after a common base, and seedDesigns serialises the finished lists. The
 * lists are built once, when the module loads, and do not depend on the seed passed in.
 */
import {HARBOUR, image, type Seed} from './Seed';

type Frame = [x: number, y: number, width: number, height: number];

/**
 * The weight serves twice, as style value and in the file name, so 'bold' needs a file
 * dm_sans-bold.ttf.
 */
const font = (weight: 'normal' | 'bold') => ({
  fontFamily: 'DM Sans',
  fontWeight: weight,
  ttf_url: `morvella/${HARBOUR}/files/dm_sans-${weight}.ttf`,
});

/** In designer units: 75.6 to a centimetre. */
const layer = (
  htmlType: string,
  [x, y, width, height]: Frame,
  {style = {}, ...more}: {style?: object; [member: string]: unknown},
) => ({
  id: `${htmlType}-${x}-${y}`,
  htmlType,
  x,
  y,
  hidden: false,
  style: {width, height, ...style},
  ...more,
});

const picture = (name: string, frame: Frame, more: object = {}) => layer('image', frame, {name, ...more});
const shape = (shapeType: string, frame: Frame, fillColor: string, more: object = {}) =>
  layer('shape', frame, {shapeType, fillColor, ...more});
/**
 * Takes weight out of the look, because font turns it into three style members. What remains, such
 * as textAlign, goes into the style unchanged.
 */
const text = (
  name: string,
  frame: Frame,
  fontSize: number,
  color: string,
  {weight = 'normal', ...style}: TextLook = {},
) => layer('div', frame, {name, fitcontent: true, style: {fontSize, color, ...font(weight), ...style}});

type TextLook = {weight?: 'normal' | 'bold'; textAlign?: string};

const LIGHT = '#FFFFFF';
const DARK = '#103040';

/** The harbour, the user's picture and a call, with room for a few lines. */
const poster = (colour: string, call: string, lines: object[]) => [
  picture('background', [0, 0, 907, 907], {imageValue: image('boosts/back')}),
  shape('rectangle', [0, 600, 907, 307], colour),
  shape('circle', [50, 470, 270, 270], LIGHT),
  picture('#profil_logo', [62, 482, 246, 246], {radius: 123}),
  shape('rectangle', [350, 560, 320, 64], '#FFC400'),
  text(call, [350, 568, 320, 48], 36, DARK, {weight: 'bold', textAlign: 'center'}),
  text('#full_name', [350, 642, 520, 84], 62, LIGHT, {weight: 'bold'}),
  ...lines,
];

/**
 * The name in poster ends at 642 + 84 = 726, so the caller's lines start at 728.
 */
const posterOfGuest = poster('#0B6E8A', 'I am coming!', [
  text('#designation', [350, 728, 520, 44], 34, LIGHT),
  text('#company_name', [350, 774, 520, 44], 34, LIGHT),
  layer('input', [350, 828, 520, 40], {
    name: 'interests',
    iscustom: true,
    textValue: 'Ask me about {{interest}}',
    fitcontent: true,
    style: {fontSize: 26, color: '#FFE08A', ...font('normal')},
  }),
]);

const posterOfSpeaker = poster('#A8481F', 'Come and listen', [
  text('#sessiontitle', [350, 728, 520, 84], 34, LIGHT),
  text('#sessiontime', [350, 828, 200, 40], 28, '#FFE08A'),
  text('#sessiondate', [560, 828, 300, 40], 28, '#FFE08A'),
]);

/**
 * The frames fit a canvas of 680 by 983: the bottom band ends at 890 + 93 = 983, and the code, 340
 * wide, starts at 170 to leave 170 on both sides.
 */
const badge = [
  shape('rectangle', [0, 0, 680, 983], LIGHT),
  shape('rectangle', [0, 0, 680, 230], '#0B6E8A'),
  picture('#event_logo', [40, 40, 150, 150], {radius: 24}),
  text('#event_name', [220, 66, 420, 110], 44, LIGHT, {weight: 'bold'}),
  text('#full_name', [40, 280, 600, 100], 72, DARK, {weight: 'bold', textAlign: 'center'}),
  text('#designation', [40, 386, 600, 46], 34, DARK, {textAlign: 'center'}),
  text('#company_name', [40, 434, 600, 46], 34, DARK, {textAlign: 'center'}),
  layer('zoominout', [170, 510, 340, 340], {name: '#qr_code', style: {color: DARK}}),
  shape('rectangle', [0, 890, 680, 93], '#FFC400'),
  text('#primary_group', [40, 908, 600, 56], 42, DARK, {weight: 'bold', textAlign: 'center'}),
];

/** The cards with which people tell others of the forum, and the badges that they carry on their phones. */
export function seedDesigns({db}: Seed): void {
  // canvas_size has to agree with the frames: '12#12' gives 12 × 75.6, about 907 units a side, and
  // '9#13' gives 680 by 983. The id also names the thumbnail.
  const add = (id: number, groupid: number, description: string, canvas_size: string, layers: object[], isbadge = 0) =>
    db.social_boosts.insert({
      id,
      eventid: HARBOUR,
      groupid,
      isactive: 1,
      isbadge,
      canvas_size,
      measurement: 'cm',
      description,
      thumbnail: image(`boosts/boost${id}`),
      layoutjson: JSON.stringify(layers),
    });
  add(6451, 301, 'I am coming', '12#12', posterOfGuest);
  add(6452, 304, 'I am speaking', '12#12', posterOfSpeaker);
  // A row carries one groupid, so the same badge is stored once for each group.
  add(6461, 301, 'My badge', '9#13', badge, 1);
  add(6462, 304, 'My badge', '9#13', badge, 1);
}
