/*
 * Seeds two interactive maps with their shapes, plus two places that have an address and
 * coordinates instead of a plan. Shapes start as short tuples, written by hand or, for booths,
 * computed from the exhibitors already in the database. One shared step then turns each tuple into
 * a full row and fills in the defaults. The exhibitors must be inserted before this runs, or hall
 * A gets no booths.
 */
import {dice} from '../dice';
import {HARBOUR, image, type Seed} from './Seed';

interface Extra {
  /** Who or what stands there. */
  link?: {exhibitorid?: number; sessionid?: number; speakerid?: number; sponsorid?: number};
  booth?: string;
  /**
   * Spread over the default properties in addPlaces, so a key given here wins.
   */
  properties?: object;
}

type Frame = [x: number, y: number, width: number, height: number];
type Place = [shape: string, frame: Frame, name: string, color?: string, extra?: Extra];

const soft = ['#9CC5D6', '#E8C99B', '#B8D8BA', '#D9B8C4', '#C5BFE0'];

/** The tops of the rows of booths; the last two stand back to back with the first and the third. */
const rows = [85, 560, 915, 185, 1015];

/**
 * The points span 0 to 260 and 0 to 170, the width and height of the pond's frame in hall, so
 * resize both together.
 */
const pond = [
  [0, 60],
  [70, 0],
  [190, 12],
  [260, 90],
  [180, 170],
  [40, 150],
];

/** Where the booths of hall A stand, one after the other. */
export const boothAt = (index: number) => ({
  frame: [120 + (index % 6) * 290, rows[Math.floor(index / 6) % rows.length], 220, 95] as Frame,
  colour: soft[index % soft.length],
});

/** The plan of hall A measures 1920 by 1200: rows of booths around a square, and every kind of shape. */
function hall(exhibitors: {exhibitorid: number; name: string; booth: string}[]): Place[] {
  // boothAt puts six booths in a row: index 7 lands at x 410, y 560. After thirty booths the rows
  // start over, so index 30 would get the same frame as index 0.
  const booths = exhibitors.map(({exhibitorid, name, booth}, index): Place => {
    const {frame, colour} = boothAt(index);
    // An empty booth becomes Q1, so each exhibitor's place has a booth number and with it a size
    // text.
    const extra = {booth: booth || 'Q1', link: {exhibitorid}, properties: {sizedisplay: true}};
    return ['rectangle', frame, name, colour, extra];
  });
  // The order matters, because addPlaces numbers zindex from it: booths get the lowest values, the
  // shapes after them higher ones.
  return [
    ...booths,
    [
      'circle',
      [860, 330, 170, 170],
      'Main hall stage',
      '#0B6E8A',
      {link: {sessionid: 2001}, properties: {fontcolor: '#FFFFFF'}},
    ],
    ['triangle', [640, 440, 90, 90], 'Meet Sam Okoye', '#E39B5A', {link: {speakerid: 1201}}],
    ['pentagon', [1270, 415, 90, 90], 'Bluecrane lounge', '#C9A227', {link: {sponsorid: 1401}}],
    [
      'free',
      [1480, 320, 260, 170],
      'Indoor pond',
      '#7DB7CF',
      {properties: {points: JSON.stringify(pond), startX: 1600, startY: 400}},
    ],
    ['line', [100, 805, 1820, 805], '', '#5B7480'],
    ['arrow', [110, 845, 180, 60], 'To the quay', '#9FB4BE'],
    ['text', [820, 860, 280, 50], 'Hall A', '#103040', {properties: {fontsize: 34}}],
    ['image', [150, 330, 150, 150], image('lighthouse')],
    ['svg', [350, 340, 130, 130], 'Coffee', '#8C5A3C', {properties: {fonttitle: 'mug-hot'}}],
  ];
}

const quay: Place[] = [
  ['rectangle', [180, 240, 300, 160], 'Ferry steps', '#9CC5D6'],
  ['rectangle', [620, 260, 360, 150], 'Long table', '#E8C99B', {link: {sessionid: 2007}}],
  ['rectangle', [1120, 220, 280, 200], 'Slipway', '#B8D8BA', {link: {sessionid: 2014}}],
];

function addPlaces({db}: Seed, interactivemapid: number, places: Place[]): void {
  const roll = dice(interactivemapid);
  places.forEach(([shape, [x, y, width, height], name, color = '#9CC5D6', extra = {}], index) => {
    const {link, booth = '', properties} = extra;
    // Each link column takes a list. The whole link object goes into the column of the kind it
    // names, and the others get an empty list.
    const linked = (kind: keyof NonNullable<typeof link>) => (link?.[kind] ? [link] : []);
    // A size is made up only for places with a booth: a roll of 0.5 gives 2 + 1, so "3 x 2 m". The
    // pond's points are already JSON text inside properties, so they end up encoded twice.
    db.interactivemap_locations.insert({
      eventid: HARBOUR,
      interactivemapid,
      shape,
      location_x: x,
      location_y: y,
      location_width: width,
      location_height: height,
      color,
      // What a text says; the name of any other shape.
      ...(shape === 'text' ? {description: name} : {locationname: name}),
      boothno: booth,
      size: booth ? `${2 + Math.floor(roll() * 3)} x 2 m` : '',
      properties: JSON.stringify({
        zindex: index + 1,
        rotation: 0,
        opacity: 0.9,
        fontsize: 18,
        fontcolor: '#103040',
        ...properties,
      }),
      interactivemaplocation_exhibitor_link_by_locationid: linked('exhibitorid'),
      interactivemaplocation_session_link_by_locationid: linked('sessionid'),
      interactivemaplocation_speaker_link_by_locationid: linked('speakerid'),
      interactivemaplocation_sponsor_link_by_locationid: linked('sponsorid'),
    });
  });
}

export function seedPlaces(seed: Seed): void {
  const {db} = seed;
  const map = (
    interactivemapid: number,
    mapname: string,
    file: string,
    preview: string,
    mapsize: string,
    displayorder: number,
  ) =>
    db.maps.insert({
      interactivemapid,
      eventid: HARBOUR,
      mapname,
      mapfilepath: image(file),
      mappreview: image(preview),
      thumbfilepath: image(preview),
      mapsize,
      measurement: mapsize ? 'inch' : '',
      displayorder,
    });
  map(3301, 'Hall A', 'plan', 'plan_booths', '20#12.5', 1);
  map(3302, 'The quay', 'quay', 'quay', '', 3);
  // Maps take display orders 1 and 3, these places 2 and 4, so the two tables interleave as one
  // list.
  db.places.insert({
    eventid: HARBOUR,
    name: 'The old dock',
    latitude: 38.6965,
    longitude: -9.1989,
    location: 'Dock road 4',
    state: 'Lisbon',
    zipcode: '1300-001',
    thumbimagepath: image('map1'),
    displayorder: 2,
  });
  db.places.insert({
    eventid: HARBOUR,
    name: 'Hotel by the bridge',
    latitude: 38.7031,
    longitude: -9.1756,
    location: 'Bridge road 12',
    state: 'Lisbon',
    zipcode: '1350-352',
    thumbimagepath: image('map2'),
    displayorder: 4,
  });
  // The order in which the exhibitors come back decides which booth frame and colour each one
  // gets.
  addPlaces(seed, 3301, hall(db.exhibitors.all().filter(({eventid}) => eventid === HARBOUR)));
  addPlaces(seed, 3302, quay);
}
