/*
 * Draws the demo event's pictures as SVG, choosing each drawing from the path under which it is
 * asked for. `drawingOf` splits the path into event, folder and name, then tries the tables from
 * the most certain to the most general: exact names, brands, banners, the folder's own style and
 * at last a harbour photograph. The tables hold functions of one shape, so a picture is drawn only
 * when asked for. Names also feed the dice behind the varied pictures, so renaming a file can
 * change how it looks.
 */
import {dice, pick} from '../dice';
import {boothAt} from '../seed/places';
import {brands} from './companies';
import {fit} from './fit';
import {portrait} from './portrait';
import {type Light, scene, stillLife, type Subject} from './scene';
import {at, darker, type Drawing, gradient, lighter} from './svg';
import {type Thing, things} from './things';
import {advert, logo, writing} from './writing';

/**
 * The one shape that the tables share. Many drawings ignore the event id; the icon, the splash and
 * the cover take their colours or their hour from it.
 */
type Draw = (name: string, eventid: string) => Drawing;

/**
 * Fixes the size, light and subjects now and returns a function that draws later, so a table entry
 * costs nothing until its path is asked for. The name still reaches `scene`.
 */
const view =
  (width: number, height: number, light: Light, ...subjects: Subject[]): Draw =>
  name =>
    scene({name, width, height, light, subjects});

/** One of several views, always the same for the same name. */
const anyView =
  (width: number, height: number, lights: Light[], subjects: Subject[][]): Draw =>
  name => {
    // The first roll picks the light and the second the subjects. Swapping them, or adding a roll
    // before them, would give existing names other views.
    const roll = dice(name);
    return scene({name, width, height, light: pick(lights, roll()), subjects: pick(subjects, roll())});
  };

/**
 * Draws one thing alone, square at 800 by 800 unless the entry gives a size; the upright pictures
 * under `social` pass 1080 and 1920.
 */
const still =
  (thing: Thing, colour: string, width = 800, height = 800): Draw =>
  name =>
    stillLife({name, width, height, content: things[thing](colour, '#f7f4ec')});

/** Each event has its own hour of the day. */
const hours: Record<string, {light: Light; colour: string; subjects: Subject[]; title: string[]}> = {
  2417: {
    light: 'day',
    colour: '#0b6e8a',
    subjects: ['city', 'lighthouse', 'boats'],
    title: ['Harbour', 'Makers', 'Forum'],
  },
  2418: {light: 'dusk', colour: '#7a3e9d', subjects: ['bridge', 'boats'], title: ['Harbour', 'Partner', 'Day']},
  2419: {light: 'night', colour: '#2f5d8c', subjects: ['lighthouse', 'rowing'], title: ['Winter', 'Boat', 'Camp']},
  2421: {light: 'dawn', colour: '#0b6e8a', subjects: ['ferry', 'bridge'], title: ['Harbour', 'Makers', 'Forum']},
};

/**
 * An event that isn't in the table gets daylight and the harbour blue, with no subjects and no
 * title, so its splash shows the anchor without words.
 */
const hourOf = (eventid: string) =>
  hours[eventid] ?? {light: 'day' as const, colour: '#0b6e8a', subjects: [], title: []};

/**
 * The name plays no part: the event's colour alone tells one icon from another, lighter at one end
 * of the gradient and darker at the other.
 */
function icon(_name: string, eventid: string): Drawing {
  const {colour} = hourOf(eventid);
  // Each wave is four arcs of 64, just the width of 256, and is filled down to the lower edge. The
  // fills overlap and their opacity grows from 0.14 over 0.24 to 0.34, so the water gets whiter
  // towards the bottom.
  const waves = [176, 198, 222].map(
    (y, index) => `<path d="M0 ${y}q32-16 64 0t64 0 64 0 64 0V256H0Z" fill="#ffffff" opacity="${0.14 + index * 0.1}"/>`,
  );
  return {
    width: 256,
    height: 256,
    content: `<defs>${gradient('icon', [lighter(colour, 0.14), darker(colour, 0.2)])}</defs><rect width="256" height="256" fill="url(#icon)"/>${waves.join('')}${at(128, 148, 0.92, things.anchor('#ffffff'))}`,
  };
}

function splash(name: string, eventid: string): Drawing {
  const {light, subjects, title} = hourOf(eventid);
  // The event id joins the name because the file is called the same in every event; with the name
  // alone, the scene would get the same key for all of them.
  const back = scene({name: `${name}${eventid}`, width: 1080, height: 2340, light, subjects, horizon: 0.62});
  // Dark words on the bright skies of day and dawn, white ones on the others: event 2417 gets dark
  // words, 2418 at dusk white ones. The anchor takes the same colour.
  const colour = light === 'day' || light === 'dawn' ? '#103040' : '#ffffff';
  // An upright tablet shows the words whole, one on its side only the harbour below them.
  const words = title.map((word, index) => writing(word, {x: 90, y: 615 + index * 102, size: 108, colour}));
  return {...back, content: back.content + at(168, 396, 0.85, things.anchor(colour)) + words.join('')};
}

/** A quiet pattern of waves for the tiles of the dashboard. */
function tile(name: string): Drawing {
  // The ending `_d` asks for the dark pair of colours, so `tile` and `tile_d` share this function
  // and differ in nothing else.
  const [ground, line] = name.endsWith('_d') ? ['#14262e', '#24414d'] : ['#eef6f7', '#cfe4e8'];
  // Each line is eight arcs of 32, together 256, and ends at the height and in the phase in which
  // it began. Tiles laid side by side therefore join without a break; another number of arcs or
  // another width must keep that sum, and the number even.
  const rows = Array.from(
    {length: 9},
    (_value, index) => `M0 ${index * 32 + 12}q16-12 32 0t32 0 32 0 32 0 32 0 32 0 32 0 32 0`,
  );
  return {
    width: 256,
    height: 256,
    content: `<rect width="256" height="256" fill="${ground}"/><path d="${rows.join('')}" fill="none" stroke="${line}" stroke-width="5"/>`,
  };
}

/** Frames lie over a round picture and leave its middle open. */
function frame(name: string): Drawing {
  // The radius gives way by half the stroke, so the outer edge stays at 126 for any width: a ring
  // of 20 has radius 116 and reaches from 106 to 126. That keeps it inside the picture of 256.
  const ring = (colour: string, width: number, dash = '') =>
    `<circle cx="128" cy="128" r="${126 - width / 2}" fill="none" stroke="${colour}" stroke-width="${width}" ${dash}/>`;
  // All looks are put together at each call and one is taken by name. The rope is two rings, the
  // narrower one dashed and drawn second so that the darker one shows through its gaps.
  const looks: Record<string, string> = {
    rope: ring('#8a5a2b', 20) + ring('#d9b377', 17, 'stroke-dasharray="15 6"'),
    waves: `${ring('#0b6e8a', 15)}<path d="M18 186q18-14 37 0t37 0 37 0 37 0 37 0 37 0a126 126 0 0 1-220 0Z" fill="#0b6e8a"/><path d="M30 204q16-12 33 0t33 0 33 0 33 0 33 0 33 0a126 126 0 0 1-196 4Z" fill="#3fb6d3"/>`,
    crew: `${ring('#c9672e', 15)}<path d="M52 196h152l-22 44H74Z" fill="#c9672e"/>${writing('CREW', {x: 128, y: 228, size: 32, colour: '#ffffff', anchor: 'middle'})}`,
  };
  // An unknown name gives an empty picture of the right size, so nothing covers the portrait
  // below.
  return {width: 256, height: 256, content: looks[name] ?? ''};
}

/**
 * Four lights and five pairs of subjects make twenty possible views for brands without a banner of
 * their own.
 */
const brandBanner = anyView(
  1155,
  750,
  ['day', 'dawn', 'dusk', 'fog'],
  [
    ['city', 'boats'],
    ['quay', 'ferry'],
    ['cranes', 'rowing'],
    ['bridge', 'boats'],
    ['lighthouse', 'rowing'],
  ],
);

/**
 * A product that is missing here is drawn as an anchor in the harbour blue.
 */
const products: Record<string, [Thing, string]> = {
  p3101: ['coil', '#c89a63'],
  p3102: ['coil', '#e0762e'],
  p3103: ['nails', '#8a6842'],
  p3104: ['knot', '#b98d5a'],
  p3105: ['float', '#0b6e8a'],
  p3106: ['ladder', '#8f9ba3'],
  p3107: ['bag', '#c9503c'],
  p3108: ['tin', '#5d6fa3'],
  p3109: ['tin', '#6b4a2e'],
  p3110: ['dinghy', '#0b6e8a'],
  p3111: ['nails', '#b8693a'],
  p3113: ['lamp', '#b58a2a'],
  p3114: ['lamp', '#1f63a8'],
};

/** The second picture of a product shows it at its place. */
function product(name: string): Drawing {
  // `p3101_1` splits into `p3101` and `1` and shows the coil alone. `p3101_2` shows the quay, and
  // so does a name without a number, since only `1` leads to the thing itself.
  const [id = '', number] = name.split('_');
  const [thing, colour] = products[id] ?? ['anchor', '#0b6e8a'];
  if (number !== '1') return scene({name, width: 800, height: 800, light: 'dawn', subjects: ['quay', 'boats']});
  return still(thing, colour)(name, '');
}

/**
 * The last entry is finished markup, made once when the module loads, whereas `products` holds the
 * name of a thing that is drawn on demand.
 */
const adverts: Record<string, [size: [number, number], title: string, line: string, colour: string, thing: string]> = {
  ad7601: [[900, 1500], 'Rope for every knot', 'Tarline Ropes, booth A12', '#8a5a2b', things.coil('#e6c08a')],
  ad7602: [[1080, 2160], 'Powered by the tide', 'Bluecrane Energy', '#1f63a8', things.turbine('#ffffff')],
  ad7603: [[1144, 400], 'Meet Lena Vik', 'She draws silent ferries', '#34508a', things.ferry('#f2c14e')],
  ad7604: [[1200, 684], 'The splicing table', 'Tomorrow at ten. Save your seat.', '#0b6e8a', things.knot('#f2d3a2')],
  ad7605: [[900, 1500], 'A block of your own', 'Two seats left in the masterclass', '#4b8b5a', things.plane('#e8c99b')],
  ad7606: [[1200, 684], 'Coffee, roasted here', 'Saltwind, at gate 2', '#6b3f26', things.mug('#f1ede4')],
};

function banner(name: string): Drawing {
  // An unknown advert becomes a plain blue area of 1200 by 684 without words.
  const [[width, height], title, line, colour, picture] = adverts[name] ?? [[1200, 684], '', '', '#0b6e8a', ''];
  return advert({width, height, title, line, colour, picture});
}

/** The ground of a plan; the booths lie over it. */
function plan(name: string): Drawing {
  // Both plans keep this size, and `planWithBooths` works out its scale from the width. The name
  // `quay` gives the outdoor plan, any other name the hall.
  const [width, height] = [1600, 1000];
  if (name === 'quay') {
    // Lines between the planks, 60 apart from 0 to 1560, over just the height of the quay's
    // ground, 180 to 470.
    const planks = Array.from(
      {length: 27},
      (_value, index) => `<path d="M${index * 60} 180V470" stroke="#cdbb9f" stroke-width="3"/>`,
    );
    // Nine rows, 48 apart, each shifted by 0, 40 or 80 so that the crests don't stand in columns.
    // The drawing below repeats the whole set three times, 520 apart, to fill the width.
    const waves = Array.from(
      {length: 9},
      (_value, index) => `M${(index % 3) * 40} ${560 + index * 48}q30-16 60 0t60 0`,
    );
    return {
      width,
      height,
      content: `<rect width="1600" height="1000" fill="#bfe0e8"/><rect width="1600" height="180" fill="#e6ebe4"/><rect y="180" width="1600" height="290" fill="#e3d6c0"/>${planks.join('')}<rect y="462" width="1600" height="10" fill="#e0a73a"/><g fill="none" stroke="#ffffff" stroke-width="6" opacity="0.8">${[0, 520, 1040].map(x => `<path transform="translate(${x + 60} 0)" d="${waves.join('')}"/>`).join('')}</g>${at(1380, 720, 1.5, things.sailboat('#c9672e', '#ffffff'))}${at(360, 820, 1.3, things.dinghy('#0b6e8a'))}`,
    };
  }
  return {
    width,
    height,
    content: `<rect width="1600" height="1000" fill="#dfe9ea"/><rect x="50" y="50" width="1500" height="900" rx="18" fill="#fbfaf6" stroke="#5b7480" stroke-width="12"/><path d="M50 640H1550" stroke="#e6e1d4" stroke-width="60"/><path d="M700 950h200" stroke="#dfe9ea" stroke-width="14"/><path d="M50 590v110" stroke="#dfe9ea" stroke-width="14"/>${writing('Gate 2', {x: 800, y: 985, size: 26, colour: '#5b7480', anchor: 'middle'})}`,
  };
}

/** The plan as a list shows it, where no booths lie over it. */
function planWithBooths(name: string): Drawing {
  const ground = plan(name);
  // The scale is 1600 / 1920, about 0.83, so a booth at 960 lands at 800, the middle of the hall.
  // Places and colours come from `boothAt`, so the picture follows any change made there.
  const booths = Array.from({length: 30}, (_value, index) => {
    const {frame, colour} = boothAt(index);
    const [x, y, width, height] = frame;
    return `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${colour}"/>`;
  });
  // The booths are measured on a plan of 1920 by 1200.
  return {...ground, content: `${ground.content}<g transform="scale(${ground.width / 1920})">${booths.join('')}</g>`};
}

/** A street map with a river and a pin. */
function streets(name: string): Drawing {
  // One run of rolls serves the roads, then the streets across them, then the pin. A roll added
  // early would move everything after it on both maps.
  const roll = dice(name);
  // The roads begin above the picture and end below it, at -20 and 470 for a height of 450, so
  // their ends don't show.
  const roads = Array.from(
    {length: 9},
    (_value, index) => `M${-50 + index * 110 + roll() * 40} -20L${60 + index * 110 + roll() * 60} 470`,
  );
  const cross = [70, 160, 250].map(y => `M-20 ${y + roll() * 30}L820 ${y - 40 + roll() * 40}`);
  return {
    width: 800,
    height: 450,
    content: `<rect width="800" height="450" fill="#eeebe2"/><rect x="430" y="40" width="170" height="96" rx="10" fill="#cfe3c8" transform="rotate(-4 500 90)"/><g stroke="#ffffff" stroke-width="15" fill="none"><path d="${roads.join('')}${cross.join('')}"/></g><path d="M-20 330Q200 300 420 336T820 320V470H-20Z" fill="#a9d3df"/><g transform="translate(${330 + roll() * 140} 292)"><ellipse cy="4" rx="20" ry="6" fill="#103040" opacity="0.3"/><path d="M0 0C-16-30-34-42-34-66a34 34 0 0 1 68 0C34-42 16-30 0 0Z" fill="#c9503c"/><circle cy="-66" r="13" fill="#ffffff"/></g>`,
  };
}

/** The poster behind a name and a portrait that people share. */
function poster(name: string): Drawing {
  const back = scene({name, width: 900, height: 900, light: 'day', subjects: ['boats'], horizon: 0.62});
  const words = writing('Harbour Makers Forum', {x: 450, y: 110, size: 54, colour: '#103040', anchor: 'middle'});
  // Names other than these three get the scene and the forum's name, without a second line.
  const title: Record<string, string> = {boost6451: 'I am coming', boost6452: 'I am speaking', boost6461: 'My badge'};
  const line = title[name] ? writing(title[name], {x: 450, y: 200, size: 76, colour: '#c9672e', anchor: 'middle'}) : '';
  return {...back, content: back.content + words + line};
}

/**
 * It takes neither name nor event, so the diploma looks the same wherever it is asked for.
 */
function diploma(): Drawing {
  return {
    width: 1000,
    height: 700,
    content: `<rect width="1000" height="700" fill="#fbf6ea"/><rect x="30" y="30" width="940" height="640" fill="none" stroke="#0b6e8a" stroke-width="8"/><rect x="46" y="46" width="908" height="608" fill="none" stroke="#c9a227" stroke-width="3"/>${at(500, 190, 0.8, things.anchor('#0b6e8a'))}${writing('Harbour diploma', {x: 500, y: 360, size: 74, colour: '#103040', anchor: 'middle'})}${writing('for listening well and saying so', {x: 500, y: 430, size: 34, colour: '#5b7480', weight: 400, anchor: 'middle'})}${writing('Harbour Makers Forum', {x: 500, y: 580, size: 28, colour: '#0b6e8a', anchor: 'middle'})}`,
  };
}

/** A photograph of the harbour at some hour. */
const snapshot = anyView(
  1200,
  900,
  ['dawn', 'day', 'dusk', 'fog', 'night'],
  [
    ['boats'],
    ['ferry', 'bridge'],
    ['rowing', 'lighthouse'],
    ['quay', 'boats'],
    ['cranes', 'ferry'],
    ['city', 'rowing'],
    ['bridge', 'rowing'],
  ],
);

/** Pictures that show something certain. */
const named: Record<string, Draw> = {
  icon,
  splash,
  // The spread brings the light and the subjects of the event, and the joined key, such as
  // `cover2417`, tells the covers of two events apart.
  cover: (name, eventid) => scene({name: `${name}${eventid}`, width: 1280, height: 720, ...hourOf(eventid)}),
  tile,
  tile_d: tile,
  plan,
  plan_booths: planWithBooths,
  quay: plan,
  map1: streets,
  map2: streets,
  award: diploma,
  lighthouse: () => ({
    width: 256,
    height: 256,
    content: `<rect width="256" height="256" fill="#cfe6ea"/>${at(128, 236, 1.25, things.lighthouse('#c9503c'))}`,
  }),
  promo2: view(1200, 630, 'dawn', 'lighthouse', 'boats'),
  kiosk_l: view(1920, 1200, 'day', 'city', 'boats', 'quay'),
  kiosk_p: view(1200, 1920, 'day', 'lighthouse', 'boats', 'quay'),
  'appusers/cover1': snapshot,
  'badges/rope': () => ({width: 256, height: 256, content: at(128, 128, 1, fit(things.coil('#c89a63'), 236))}),
  'badges/anchor': () => ({width: 256, height: 256, content: at(128, 128, 1, fit(things.anchor('#0b6e8a'), 236))}),
  'news/ferry': view(1280, 720, 'dusk', 'ferry', 'bridge'),
  'news/boat': view(1280, 720, 'day', 'rowing', 'cranes', 'quay'),
  'news/boot': still('boot', '#4b8b5a'),
  'news/contest': still('camera', '#0b6e8a'),
  'news/bag': still('bag', '#0b6e8a'),
  'sessions/keynote': view(1280, 720, 'dawn', 'boats', 'city'),
  'sessions/mast': still('plane', '#b98d5a'),
  'sessions/morning': view(1280, 720, 'fog', 'ferry', 'cranes'),
  'sessions/splice': still('knot', '#c89a63'),
  'sessions/tide': still('turbine', '#4a8fd0'),
  'communities/c401': still('coil', '#c89a63'),
  'communities/c402': still('mug', '#c9672e'),
  'communities/c403': still('buoy', '#c9503c'),
  'communities/c404': still('plane', '#b98d5a'),
  'communities/c405': view(800, 800, 'night', 'ferry'),
  'communities/c406': still('compass', '#0b6e8a'),
  'communities/c407': still('turbine', '#0d7f86'),
  'communities/c408': still('lamp', '#8c3b46'),
  'polls/hull1': still('dinghy', '#0b6e8a'),
  'polls/hull2': still('sailboat', '#8c3b46'),
  'polls/hull3': still('ferry', '#4b8b5a'),
  'surveys/forum': still('lighthouse', '#c9503c'),
  'surveys/lunch': still('mug', '#c9672e'),
  'surveys/benches': still('plane', '#b98d5a'),
  'exhibitors/tarline1': still('coil', '#c89a63'),
  'exhibitors/tarline2': still('knot', '#0b6e8a'),
  'sponsors/turbine1': still('turbine', '#1f63a8'),
  'galleryimages/g4901': view(1200, 900, 'dawn', 'rowing'),
  'galleryimages/g4902': still('crab', '#c9503c'),
  'galleryimages/g4903': still('bollard', ''),
  'galleryimages/g4904': still('nails', '#b8693a'),
  'galleryimages/g4906': still('bollard', ''),
  'galleryimages/g4907': still('anchor', '#a0765a'),
  'galleryimages/g4908': still('gull', '#5c6b73'),
  'galleryimages/g4909': still('knot', '#c9503c'),
  'galleryimages/g4924': still('mug', '#26415c'),
  'galleryimages/g4925': view(1200, 900, 'fog', 'cranes', 'rowing'),
  'social/knot': still('knot', '#c89a63'),
  'social/soup': still('mug', '#b5473c'),
  'social/splice': still('coil', '#e0762e'),
  'social/turbine': still('turbine', '#1f63a8'),
  'social/braid': still('knot', '#5d6fa3'),
  'social/doors': view(1080, 1920, 'day', 'city', 'ferry'),
  'social/mast': view(1080, 1920, 'fog', 'cranes', 'boats'),
  'social/coffee': still('mug', '#0b6e8a', 1080, 1920),
  'social/colours': still('coil', '#8c3b46', 1080, 1920),
  'social/lowwater': view(1080, 1920, 'dusk', 'lighthouse', 'rowing'),
  'chatmedia/larch': still('plane', '#a0622e'),
  'notes/n1': still('tin', '#6b4a2e'),
  'notes/n2': still('lamp', '#b58a2a'),
};

/** How the other pictures of a folder look; those of any folder not named here are photographs. */
const folders: Record<string, Draw> = {
  frames: frame,
  productimages: product,
  ads: banner,
  boosts: poster,
  // Wrapped because callers pass the event id second: handed over bare, `portrait` would take that
  // id for its own second parameter, which speakers set to true.
  appusers: name => portrait(name),
  speakers: name => portrait(name, true),
};

/** The drawing for a path such as "morvella/2417/images/news/ferry.png". */
export function drawingOf(path: string): Drawing {
  // The example above gives `2417` and `images/news/ferry`; the ending is dropped, so a drawing
  // doesn't depend on the file type asked for. A path of another form gives empty parts instead of
  // an error.
  const [, eventid = '', rest = ''] = /^morvella\/(\d+)\/(.+)\.\w+$/.exec(path) ?? [];
  const parts = rest.replace(/^images\//, '').split('/');
  const name = parts.at(-1) ?? '';
  // Only the last folder counts, so the example looks up `news/ferry`. A file directly under
  // `images`, such as `icon.png`, has no folder and is looked up by its bare name.
  const folder = parts.at(-2) ?? '';
  const draw = named[folder ? `${folder}/${name}` : name];
  if (draw) return draw(name, eventid);
  // Brands are found by name in any folder. They come after the exact names, so an entry above
  // wins over a logo with the same name.
  const brand = brands[name];
  if (brand) return logo(brand.name, brand.colour, brand.sign);
  if (name.startsWith('banner')) return brandBanner(name, eventid);
  // `frames/rope` goes to `frame`, while a picture in a folder without a style, such as an
  // unlisted one under `news`, becomes a photograph picked by its name.
  return (folders[folder] ?? snapshot)(name, eventid);
}
