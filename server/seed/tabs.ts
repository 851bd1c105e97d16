import {SERVER} from '../http/Call';
import {localTime, MINUTE, momentOf} from '../times';
import {HARBOUR, image, PARTNERS, type Seed, t, WINTER_CAMP} from './Seed';

type Tab = [id: number, type: string, order: number, name: string, icon?: string];

export const harbourTabs: Tab[] = [
  [201, 'schedule', 1, t('Programme', 'Programme', 'البرنامج'), 'calendar'],
  [202, 'schedule', 2, t('Workshops', 'Ateliers', 'ورش العمل'), 'hammer'],
  [203, 'speaker', 3, t('Speakers', 'Intervenants', 'المتحدثون'), 'microphone'],
  [204, 'exhibitor', 4, t('Exhibitors', 'Exposants', 'العارضون'), 'store'],
  [205, 'sponsor', 5, t('Partners', 'Partenaires', 'الشركاء'), 'handshake'],
  [206, 'attendee', 6, t('People', 'Participants', 'المشاركون'), 'users'],
  [207, 'social', 7, t('Harbour wall', 'Le mur du port', 'جدار الميناء'), 'comments'],
  [208, 'community', 8, t('Crews', 'Équipages', 'المجموعات'), 'people-group'],
  [209, 'gallery', 9, t('Photo contest', 'Concours photo', 'مسابقة الصور'), 'camera'],
  [210, 'message', 10, t('Messages', 'Messages', 'الرسائل'), 'message'],
  [211, 'meetings', 11, t('Meetings', 'Rendez-vous', 'الاجتماعات'), 'calendar-check'],
  [212, 'maps', 12, t('Maps', 'Plans', 'الخرائط'), 'map'],
  [213, 'news', 13, t('News', 'Actualités', 'الأخبار'), 'newspaper'],
  [214, 'survey', 14, t('Surveys', 'Enquêtes', 'الاستبيانات'), 'clipboard-list'],
  [215, 'gamification', 15, t('Challenges', 'Défis', 'التحديات'), 'trophy'],
  [216, 'about', 16, t('About', 'À propos', 'حول'), 'circle-info'],
  [217, 'webview', 17, t('The venue', 'Le lieu', 'المكان'), 'anchor'],
  [218, 'webview', 18, t('House rules', 'Règles de la maison', 'قواعد المكان'), 'scroll'],
  [219, 'itinerary', 19, t('My trip', 'Mon voyage', 'رحلتي'), 'route'],
  [220, 'gallery', 20, t('Best of the quay', 'Le meilleur du quai', 'أجمل لقطات الرصيف'), 'images'],
  [227, 'webview', 21, t('Tide table', 'Table des marées', 'جدول المد والجزر'), 'water'],
  [221, 'users', 99, 'Users'],
  [222, 'support', 99, 'Support'],
  [223, 'polls', 99, 'Polls'],
  [224, 'tickets', 99, 'Tickets'],
  [225, 'analytics', 99, 'Analytics'],
  [226, 'taviskai', 99, 'Companion'],
  [231, 'notes', 100, t('My notes', 'Mes notes', 'ملاحظاتي')],
  [232, 'bookmarks', 100, t('My bookmarks', 'Mes favoris', 'إشاراتي المرجعية')],
  [233, 'notifications', 100, t('Notifications', 'Notifications', 'الإشعارات')],
  [234, 'scan', 100, t('My code', 'Mon code', 'رمزي')],
  [241, 'bottom-home', 101, t('Home', 'Accueil', 'الرئيسية')],
  [242, 'bottom-schedule-201', 102, t('Programme', 'Programme', 'البرنامج')],
  [243, 'bottom-message', 103, t('Messages', 'Messages', 'الرسائل')],
  [244, 'bottom-scanner', 104, t('Scan', 'Scanner', 'مسح')],
  [245, 'bottom-communitycategory-401', 105, t('Rope talk', 'Corde', 'الحبال')],
];

const partnerTabs: Tab[] = [
  [251, 'schedule', 1, t('Programme', 'Programme'), 'calendar'],
  [252, 'attendee', 2, t('People', 'Participants'), 'users'],
  [253, 'exhibitor', 3, t('Exhibitors', 'Exposants'), 'store'],
  [254, 'gamification', 4, t('Quiz', 'Quiz'), 'trophy'],
  [255, 'notes', 5, t('My notes', 'Mes notes'), 'note-sticky'],
  [261, 'users', 99, 'Users'],
  [262, 'support', 99, 'Support'],
];

const campTabs: Tab[] = [
  [271, 'webview', 1, t('The plan', 'Le programme', 'البرنامج'), 'calendar'],
  [272, 'about', 2, t('Good to know', 'Bon à savoir', 'معلومات مفيدة'), 'circle-info'],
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
const HALF_TIDE = 372;

/** The tides of the event's three days: some six hours and twelve minutes lie between two of them. */
function tideTable(seed: Seed): string {
  const first = momentOf(`${seed.day(-1)} 03:40:00`, 'Europe/Lisbon');
  const tides = Array.from({length: 12}, (_tide, index) => {
    const [day = '', time = ''] = localTime(first + index * HALF_TIDE * MINUTE, 'Europe/Lisbon').split(' ');
    return {
      day,
      time: time.slice(0, 5),
      isHigh: index % 2 === 0,
      metres: index % 2 ? 0.7 + index * 0.03 : 3.4 + index * 0.02,
    };
  });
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
  return `<style>table {width: 100%; border-spacing: 0 6px} td:last-child {text-align: end}</style>
${Object.entries(HEADINGS).map(page).join('')}${inOwnLanguage}`;
}

export function seedTabs(seed: Seed): void {
  const {db} = seed;
  const add = (eventid: number, tabs: Tab[]) => {
    for (const [apptabid, tabslected, taborder, displaytabname, icon] of tabs) {
      const isListed = taborder < 99;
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
  db.webpages.insert({apptabid: 217, eventid: HARBOUR, websiteurl: `${SERVER}pages/venue`});
  db.webpages.insert({apptabid: 218, eventid: HARBOUR, htmlcontent: houseRules});
  db.webpages.insert({apptabid: 227, eventid: HARBOUR, htmlcontent: tideTable(seed)});
  db.webpages.insert({apptabid: 271, eventid: WINTER_CAMP, htmlcontent: campPlan});
}
