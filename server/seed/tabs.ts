/*
 * Writes the tabs of three events, and the pages behind some of their webview tabs, into the demo
 * database. seedTabs turns each list of tuples into apptabs rows and then adds webpages rows that
 * point back to them by tab id, so the ids in the lists and in the webpages calls must agree. Most
 * of the content is fixed text, but the tide table is worked out from the seed's day. Pages in
 * several languages hold all of them at once and end with a script that picks one.
 */
import {SERVER} from '../http/Call';
import {localTime, MINUTE, momentOf} from '../times';
import {HARBOUR, image, PARTNERS, type Seed, WINTER_CAMP} from './Seed';

/**
 * The order number does more than sort: seedTabs treats a tab below 99 as listed.
 */
type Tab = [id: number, type: string, order: number, name: string, icon?: string];

/**
 * Position comes from the third value and not from the id: 227 has order 21, while 221 has 99.
 * Some types carry an id inside: "bottom-schedule-201" ends in the id of the Programme tab, so
 * both have to change together.
 */
export const harbourTabs: Tab[] = [
  [201, 'schedule', 1, 'Programme', 'calendar'],
  [202, 'schedule', 2, 'Workshops', 'hammer'],
  [203, 'speaker', 3, 'Speakers', 'microphone'],
  [204, 'exhibitor', 4, 'Exhibitors', 'store'],
  [205, 'sponsor', 5, 'Partners', 'handshake'],
  [206, 'attendee', 6, 'People', 'users'],
  [207, 'social', 7, 'Harbour wall', 'comments'],
  [208, 'community', 8, 'Crews', 'people-group'],
  [209, 'gallery', 9, 'Photo contest', 'camera'],
  [210, 'message', 10, 'Messages', 'message'],
  [211, 'meetings', 11, 'Meetings', 'calendar-check'],
  [212, 'maps', 12, 'Maps', 'map'],
  [213, 'news', 13, 'News', 'newspaper'],
  [214, 'survey', 14, 'Surveys', 'clipboard-list'],
  [215, 'gamification', 15, 'Challenges', 'trophy'],
  [216, 'about', 16, 'About', 'circle-info'],
  [217, 'webview', 17, 'The venue', 'anchor'],
  [218, 'webview', 18, 'House rules', 'scroll'],
  [219, 'itinerary', 19, 'My trip', 'route'],
  [220, 'gallery', 20, 'Best of the quay', 'images'],
  [227, 'webview', 21, 'Tide table', 'water'],
  [221, 'users', 99, 'Users'],
  [222, 'support', 99, 'Support'],
  [223, 'polls', 99, 'Polls'],
  [224, 'tickets', 99, 'Tickets'],
  [225, 'analytics', 99, 'Analytics'],
  [226, 'taviskai', 99, 'Companion'],
  [231, 'notes', 100, 'My notes'],
  [232, 'bookmarks', 100, 'My bookmarks'],
  [233, 'notifications', 100, 'Notifications'],
  [234, 'scan', 100, 'My code'],
  [241, 'bottom-home', 101, 'Home'],
  [242, 'bottom-schedule-201', 102, 'Programme'],
  [243, 'bottom-message', 103, 'Messages'],
  [244, 'bottom-scanner', 104, 'Scan'],
  [245, 'bottom-communitycategory-401', 105, 'Rope talk'],
];

/**
 * The same type may stand elsewhere in another event: "notes" is listed here with order 5 and an
 * icon, but has order 100 and no icon at the Harbour event.
 */
const partnerTabs: Tab[] = [
  [251, 'schedule', 1, 'Programme', 'calendar'],
  [252, 'attendee', 2, 'People', 'users'],
  [253, 'exhibitor', 3, 'Exhibitors', 'store'],
  [254, 'gamification', 4, 'Quiz', 'trophy'],
  [255, 'notes', 5, 'My notes', 'note-sticky'],
  [261, 'users', 99, 'Users'],
  [262, 'support', 99, 'Support'],
];

const campTabs: Tab[] = [
  [271, 'webview', 1, 'The plan', 'calendar'],
  [272, 'about', 2, 'Good to know', 'circle-info'],
];

const campPlan = `<h1>Ten days, one dinghy</h1>
<p>Days one to three: choose the larch, loft the lines, warm the steam box.</p>
<p>Days four to eight: planks, rivets, soup.</p>
<p>Days nine and ten: paint, launch, and a fire on the beach.</p>`;

const tiles = JSON.stringify({
  4: {backgroundimagespath: image('tile'), darkbackgroundimagespath: image('tile_d')},
});

/** Shows the phone's language of a text in several. */
const inOwnLanguage = `<script>
const own = document.querySelector('[lang=' + navigator.language.slice(0, 2) + ']');
if (own) document.querySelectorAll('[lang]').forEach(text => (text.hidden = text !== own));
</script>`;

/**
 * Only the English block starts visible. The script looks for a block in the phone's language, so
 * "fr-CA" shows the French one, while "de" finds none and leaves English on show. A new language
 * needs its own lang attribute and, like the others, hidden.
 */
const houseRules = `<div lang="en"><h1>House rules</h1>
<p>The old dock is a working harbour. These few rules keep it a good one.</p>
<ul><li>The yellow line is the edge. Stay behind it when a boat comes in.</li>
<li>Sawdust masks hang left of the boat shed's door.</li>
<li>Gulls are not fed, however they look at you.</li>
<li>Cups go back to the bar, tools to the wall.</li></ul></div>
<div lang="fr" hidden><h1>Règles de la maison</h1>
<p>L’ancien bassin est un port en activité. Ces quelques règles le gardent accueillant.</p>
<ul><li>La ligne jaune est le bord. Restez derrière quand un bateau accoste.</li>
<li>Les masques contre la sciure sont à gauche de la porte du hangar.</li>
<li>On ne nourrit pas les mouettes, quel que soit leur regard.</li>
<li>Les tasses retournent au bar, les outils au mur.</li></ul></div>
<div lang="ar" dir="rtl" hidden><h1>قواعد المكان</h1>
<p>الحوض القديم ميناء عامل، وهذه القواعد القليلة تبقيه مكانًا طيبًا.</p>
<ul><li>الخط الأصفر هو الحافة. قف خلفه عندما يرسو قارب.</li>
<li>أقنعة الغبار معلقة على يسار باب حظيرة القوارب.</li>
<li>لا تُطعَم النوارس مهما نظرت إليك.</li>
<li>تعود الأكواب إلى البار والأدوات إلى الجدار.</li></ul></div>${inOwnLanguage}`;

/**
 * Each list is title, high water, low water and hint, in the order in which tideTable takes them
 * apart.
 */
const HEADINGS = {
  en: [
    'Tide table',
    'High water',
    'Low water',
    'At the steps of gate 2. Long walks on the river bed end one hour after low water.',
  ],
  fr: [
    'Table des marées',
    'Pleine mer',
    'Basse mer',
    'Aux marches de la porte 2. Sur l’estran, on rentre une heure après la basse mer.',
  ],
  ar: ['جدول المد والجزر', 'المد', 'الجزر', 'عند درج البوابة 2. تنتهي الجولات في قاع النهر بعد الجزر بساعة.'],
};
/**
 * In minutes: 6 × 60 + 12.
 */
const HALF_TIDE = 372;

/** The tides of the event's three days: some six hours and twelve minutes lie between two of them. */
function tideTable(seed: Seed): string {
  const first = momentOf(`${seed.day(-1)} 03:40:00`, 'Europe/Lisbon');
  // Twelve tides fill three days with four each. The last comes 11 × 372 = 4092 minutes, or 68
  // hours and 12 minutes, after the first at 03:40, which is 23:52 on the third day. Even indexes
  // are high water and odd ones low, each a little higher than the one before: index 0 gives 3.4
  // m, index 11 gives 1.03, shown as 1.0 m.
  const tides = Array.from({length: 12}, (_tide, index) => {
    // The step is added to the instant and only then turned into Lisbon's time, so a clock change
    // moves the hour shown and not the gap between tides.
    const [day = '', time = ''] = localTime(first + index * HALF_TIDE * MINUTE, 'Europe/Lisbon').split(' ');
    return {
      day,
      time: time.slice(0, 5),
      isHigh: index % 2 === 0,
      metres: index % 2 ? 0.7 + index * 0.03 : 3.4 + index * 0.02,
    };
  });
  // A Set keeps the order of insertion, so the days stay in sequence. When the clocks go forward
  // within these days, the last tide slips past midnight to 00:52, and the cut drops that fourth
  // day.
  const days = [...new Set(tides.map(({day}) => day))].slice(0, 3);
  const page = ([language, [title, high, low, hint]]: [string, string[]]) => {
    const rows = (day: string) =>
      tides
        .filter(tide => tide.day === day)
        .map(
          ({time, isHigh, metres}) =>
            `<tr><td>${time}</td><td>${isHigh ? high : low}</td><td>${metres.toFixed(1)} m</td></tr>`,
        )
        .join('');
    const name = (day: string) =>
      new Intl.DateTimeFormat(language, {weekday: 'long', day: 'numeric', month: 'long'}).format(new Date(day));
    return `<div lang="${language}"${language === 'ar' ? ' dir="rtl"' : ''}${language === 'en' ? '' : ' hidden'}><h1>${title}</h1><p>${hint}</p>
${days.map(day => `<h2>${name(day)}</h2><table>${rows(day)}</table>`).join('')}</div>`;
  };
  // The script has to come last: it runs as soon as it is read and finds only the blocks that
  // stand before it.
  return `<style>table {width: 100%; border-spacing: 0 6px} td:last-child {text-align: end}</style>
${Object.entries(HEADINGS).map(page).join('')}${inOwnLanguage}`;
}

export function seedTabs(seed: Seed): void {
  const {db} = seed;
  const add = (eventid: number, tabs: Tab[]) => {
    for (const [apptabid, tabslected, taborder, displaytabname, icon] of tabs) {
      // Only listed tabs of the Harbour event get background tiles: Tide table with order 21 does,
      // Users with 99 doesn't, and neither does any tab of the other two events.
      const isListed = taborder < 99;
      // The icon's name is stored as JSON text, such as {"title":"calendar"}, and the dark variant
      // gets the same. Without an icon both are empty.
      const iconimagepath = icon ? JSON.stringify({title: icon}) : '';
      db.apptabs.insert({
        apptabid,
        eventid,
        tabslected,
        taborder,
        quicklinkorder: taborder,
        displaytabname,
        iconimagepath,
        dark_iconimagepath: iconimagepath,
        backgroundimages: isListed && eventid === HARBOUR ? tiles : '',
      });
    }
  };
  add(HARBOUR, harbourTabs);
  add(PARTNERS, partnerTabs);
  add(WINTER_CAMP, campTabs);
  // This page is loaded from an address on the demo server; the three below carry their HTML in
  // the row itself.
  db.webpages.insert({apptabid: 217, eventid: HARBOUR, websiteurl: `${SERVER}pages/venue`});
  db.webpages.insert({apptabid: 218, eventid: HARBOUR, htmlcontent: houseRules});
  db.webpages.insert({apptabid: 227, eventid: HARBOUR, htmlcontent: tideTable(seed)});
  db.webpages.insert({apptabid: 271, eventid: WINTER_CAMP, htmlcontent: campPlan});
}
