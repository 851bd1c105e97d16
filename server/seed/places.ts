import {dice} from '../dice';
import {HARBOUR, image, type Seed} from './Seed';

type Links = {exhibitorid?: number; sessionid?: number; speakerid?: number; sponsorid?: number}[];

interface Place {
  shape: string;
  x: number;
  y: number;
  width: number;
  height: number;
  name: string;
  booth?: string;
  color?: string;
  links?: Links;
  properties?: object;
}

const soft = ['#9CC5D6', '#E8C99B', '#B8D8BA', '#D9B8C4', '#C5BFE0'];

/** The tops of the rows of booths; the last two stand back to back with the first and the third. */
const rows = [85, 560, 915, 185, 1015];

/** The plan of hall A measures 1920 by 1200: rows of booths around a square, and every kind of shape. */
function hall(exhibitors: {exhibitorid: number; name: string; booth: string}[]): Place[] {
  const booths = exhibitors.map(({exhibitorid, name, booth}, index): Place => {
    const column = index % 6;
    const row = Math.floor(index / 6);
    return {
      shape: 'rectangle',
      x: 120 + column * 290,
      y: rows[row % rows.length] ?? 0,
      width: 220,
      height: 95,
      name,
      booth: booth || 'Q1',
      color: soft[index % soft.length],
      links: [{exhibitorid}],
      properties: {sizedisplay: true},
    };
  });
  return [
    ...booths,
    {
      shape: 'circle',
      x: 860,
      y: 330,
      width: 170,
      height: 170,
      name: 'Main hall stage',
      color: '#0B6E8A',
      links: [{sessionid: 2001}],
      properties: {fontcolor: '#FFFFFF'},
    },
    {
      shape: 'triangle',
      x: 640,
      y: 440,
      width: 90,
      height: 90,
      name: 'Meet Sam Okoye',
      color: '#E39B5A',
      links: [{speakerid: 1201}],
    },
    {
      shape: 'pentagon',
      x: 1270,
      y: 415,
      width: 90,
      height: 90,
      name: 'Bluecrane lounge',
      color: '#C9A227',
      links: [{sponsorid: 1401}],
    },
    {
      shape: 'free',
      x: 1480,
      y: 320,
      width: 260,
      height: 170,
      name: 'Indoor pond',
      color: '#7DB7CF',
      properties: {
        points: JSON.stringify([
          [0, 60],
          [70, 0],
          [190, 12],
          [260, 90],
          [180, 170],
          [40, 150],
        ]),
        startX: 1600,
        startY: 400,
      },
    },
    {shape: 'line', x: 100, y: 805, width: 1820, height: 805, name: '', color: '#5B7480'},
    {shape: 'arrow', x: 110, y: 845, width: 180, height: 60, name: 'To the quay', color: '#9FB4BE'},
    {
      shape: 'text',
      x: 820,
      y: 860,
      width: 280,
      height: 50,
      name: 'Hall A',
      color: '#103040',
      properties: {fontsize: 34},
    },
    {shape: 'image', x: 150, y: 330, width: 150, height: 150, name: image('lighthouse')},
    {
      shape: 'svg',
      x: 350,
      y: 340,
      width: 130,
      height: 130,
      name: 'Coffee',
      color: '#8C5A3C',
      properties: {fonttitle: 'mug-hot'},
    },
  ];
}

const quay: Place[] = [
  {shape: 'rectangle', x: 180, y: 240, width: 300, height: 160, name: 'Ferry steps', color: '#9CC5D6'},
  {
    shape: 'rectangle',
    x: 620,
    y: 260,
    width: 360,
    height: 150,
    name: 'Long table',
    color: '#E8C99B',
    links: [{sessionid: 2007}],
  },
  {
    shape: 'rectangle',
    x: 1120,
    y: 220,
    width: 280,
    height: 200,
    name: 'Slipway',
    color: '#B8D8BA',
    links: [{sessionid: 2014}],
  },
];

function addPlaces({db}: Seed, interactivemapid: number, places: Place[]): void {
  const roll = dice(interactivemapid);
  const linked = (links: Links | undefined, kind: keyof Links[number]) =>
    (links ?? []).filter(link => link[kind] !== undefined);
  places.forEach(({shape, x, y, width, height, name, booth = '', color = '#9CC5D6', links, properties}, index) => {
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
      interactivemaplocation_exhibitor_link_by_locationid: linked(links, 'exhibitorid'),
      interactivemaplocation_session_link_by_locationid: linked(links, 'sessionid'),
      interactivemaplocation_speaker_link_by_locationid: linked(links, 'speakerid'),
      interactivemaplocation_sponsor_link_by_locationid: linked(links, 'sponsorid'),
    });
  });
}

export function seedPlaces(seed: Seed): void {
  const {db} = seed;
  const map = (interactivemapid: number, mapname: string, file: string, mapsize: string, displayorder: number) =>
    db.maps.insert({
      interactivemapid,
      eventid: HARBOUR,
      mapname,
      mapfilepath: image(file),
      mappreview: image(file),
      thumbfilepath: image(file),
      mapsize,
      measurement: mapsize ? 'inch' : '',
      displayorder,
    });
  map(3301, 'Hall A', 'plan', '20#12.5', 1);
  map(3302, 'The quay', 'quay', '', 3);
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
  addPlaces(seed, 3301, hall(db.exhibitors.all().filter(({eventid}) => eventid === HARBOUR)));
  addPlaces(seed, 3302, quay);
}
