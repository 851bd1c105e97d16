import {type Field, field, options} from './forms';
import {document, HARBOUR, image, type Seed, slug, t} from './Seed';

interface Product {
  id: number;
  title: string;
  info: string;
  category: string;
  subcategory?: string;
  price: string;
  pictures?: number;
  featured?: boolean;
}

function productEntry({id, title, info, category, subcategory = '', price, pictures = 1, featured = false}: Product) {
  const files = Array.from(
    {length: pictures},
    (_value, index) => `morvella/${HARBOUR}/productimages/p${id}_${index + 1}.png`,
  );
  return {
    productid: id,
    producttitle: title,
    productinfo: info,
    productcategory: category,
    productsubcategory: subcategory,
    productimage: files.join('<#pi>'),
    price,
    featured,
  };
}

const productFields: Field[] = [
  field('textinput', 'producttitle', t('Title', 'Titre', 'العنوان'), {required: true, maxlen: 80}),
  field('textarea', 'productinfo', t('Description', 'Description', 'الوصف'), {maxlen: 600}),
  field('dropdown', 'productcategory', t('Category', 'Catégorie', 'الفئة'), {options: []}),
  field('dropdown', 'productsubcategory', t('Subcategory', 'Sous-catégorie', 'الفئة الفرعية'), {options: []}),
  field('file', 'productimage', t('Pictures', 'Photos', 'الصور'), {filetype: 'image', maxupload: 4}),
  field('textinput', 'price', t('Price', 'Prix', 'السعر')),
];

const dealFields = (kind: 'deal' | 'coupon'): Field[] => [
  field('textinput', `${kind}title`, 'Title', {required: true}),
  field('textarea', `${kind}about`, 'About it'),
  field('datepicker', `${kind}validtill`, 'Valid until'),
  ...(kind === 'coupon' ? [field('textinput', 'couponecode', 'Code')] : []),
];

function products(label: string, entries: Product[]): Field {
  return field('products', 'products', label, {
    value: entries.map(productEntry),
    groupfields: productFields,
    maxentries: 20,
  });
}

/** Everything that a company's page can show, in two sections, and a third one that stays empty. */
function fullForm(seed: Seed): Field[] {
  const text = (id: string, label: string, value: string) => field('textinput', id, label, {value});
  return [
    field('section', 'contact', t('Contact', 'Contact', 'التواصل')),
    text('industry', t('Industry', 'Secteur', 'القطاع'), 'Rigging'),
    text('country', t('Country', 'Pays', 'البلد'), 'Portugal'),
    text('contactperson', t('Ask for', 'Demandez', 'اسأل عن'), 'Erin Vale'),
    text('email', t('E-mail', 'E-mail', 'البريد الإلكتروني'), 'hello@tarline.test'),
    text('phonenumber', t('Phone', 'Téléphone', 'الهاتف'), '+1 202 555 0161'),
    text('whatsapp', t('Chat', 'Messagerie', 'المحادثة'), '+1 202 555 0161'),
    text('address', t('Address', 'Adresse', 'العنوان'), 'Rope walk 1, 1300-001 Lisbon'),
    text('weblink', t('Web site', 'Site web', 'الموقع'), 'https://tarline.test'),
    text('facebook', 'Facebook', 'https://people.test/tarline'),
    text('linkedin', 'LinkedIn', 'https://work.test/tarline'),
    text('twitter', 'Twitter', 'https://short.test/tarline'),
    text('instagram', 'Instagram', 'https://pictures.test/tarline'),
    field('section', 'offers', t('Offers', 'Offres', 'العروض')),
    products(t('Products', 'Produits', 'المنتجات'), tarline),
    field('deals', 'deals', t('Deals', 'Offres', 'العروض'), {
      groupfields: dealFields('deal'),
      maxentries: 5,
      value: [
        {
          dealtitle: 'Ends of rope by the kilo',
          dealabout: 'Good for mats, leads and very small boats.',
          dealvalidtill: '',
        },
        {
          dealtitle: 'Free splice',
          dealabout: 'Buy ten metres, and we put the eye in while you wait.',
          dealvalidtill: seed.day(1),
        },
      ],
    }),
    field('coupons', 'coupons', t('Coupons', 'Coupons', 'القسائم'), {
      groupfields: dealFields('coupon'),
      maxentries: 5,
      value: [
        {
          coupontitle: 'Ten percent on hemp',
          couponabout: 'For forum guests.',
          couponvalidtill: seed.day(30),
          couponecode: 'HEMP10',
        },
        {
          coupontitle: 'Early bird',
          couponabout: 'Was good until last week.',
          couponvalidtill: seed.day(-7),
          couponecode: 'EARLY',
        },
      ],
    }),
    field('file', 'galleryimages', t('Pictures', 'Photos', 'الصور'), {
      filetype: 'image',
      maxupload: 6,
      value: [
        image('files/exhibitors/tarline1'),
        image('files/exhibitors/tarline2'),
        image('files/exhibitors/tarline3'),
      ],
    }),
    field('file', 'galleryvideos', t('Videos', 'Vidéos', 'مقاطع الفيديو'), {
      filetype: 'video',
      maxupload: 2,
      value: [`morvella/${HARBOUR}/files/exhibitors/galleryvideos/rope_walk.mp4`],
    }),
    field('file', 'documents', t('Documents', 'Documents', 'المستندات'), {
      filetype: 'document',
      maxupload: 4,
      value: [document('rope_guide.pdf')],
    }),
    field('file', 'certificates', 'Certificates', {
      filetype: 'document',
      maxupload: 2,
      value: [document('breaking_load.pdf')],
    }),
    field('checkboxes', 'services', 'Services', {
      options: options(['Splicing', 'splicing'], ['Advice', 'advice']),
      value: ['splicing', 'advice'],
    }),
    field('section', 'more', t('More', 'Plus', 'المزيد')),
    field('textinput', 'awards', 'Awards', {value: ''}),
  ];
}

const tarline: Product[] = [
  {
    id: 3101,
    title: 'Hemp line 12 mm',
    info: 'Ten metres of three-strand hemp, tarred in our own kettle. Smells of summer.',
    category: 'Rope',
    subcategory: 'Mooring line',
    price: 'EUR 24',
    pictures: 2,
    featured: true,
  },
  {
    id: 3102,
    title: 'Climbing rope for masts',
    info: 'Static, 11 mm, orange. You want to see it.',
    category: 'Rope',
    subcategory: 'Climbing rope',
    price: 'EUR 89',
    featured: true,
  },
  {
    id: 3103,
    title: 'Splicing set',
    info: 'Two fids, a palm, waxed thread and a small book without words.',
    category: 'Tools',
    price: 'EUR 38',
  },
  {
    id: 3104,
    title: 'Doormat from old rope',
    info: 'Crossed the Atlantic twice before it lay at your door.',
    category: 'Home',
    price: 'EUR 45',
  },
  {
    id: 3105,
    title: 'Key float',
    info: 'Cork and cord. Keeps your keys where you can reach them.',
    category: 'Safety',
    price: 'EUR 6',
  },
];

interface Exhibitor {
  id: number;
  name: string;
  booth: string;
  industry: string;
  country: string;
  about: string;
  categories: string[];
  interests: number[];
  products?: Product[];
  more?: object;
}

const exhibitors: Exhibitor[] = [
  {
    id: 1301,
    name: 'Tarline Ropes',
    booth: 'A12',
    industry: 'Rigging',
    country: 'Portugal',
    about: t(
      'Rope for every knot. We twist hemp, linen and new fibres on a rope walk of 312 metres, the longest on this coast that is still in use.',
      'Des cordes pour chaque noeud, tournées sur une corderie de 312 mètres.',
      'حبال لكل عقدة، نفتلها في ممرّ طوله 312 مترًا.',
    ),
    categories: ['Rope', 'Safety'],
    interests: [351],
    more: {
      subcategories: ['Climbing rope', 'Mooring line'],
      email: 'hello@tarline.test',
      promovideo: `morvella/${HARBOUR}/files/exhibitors/rope.mp4`,
    },
  },
  {
    id: 1302,
    name: 'Northwind Rigging',
    booth: 'A14',
    industry: 'Rigging',
    country: 'Norway',
    about: 'Masts, stays and people who are not afraid of heights.',
    categories: ['Rope'],
    interests: [351],
    products: [
      {
        id: 3106,
        title: 'Folding ladder',
        info: 'Nine steps, two kilos.',
        category: 'Safety',
        price: 'EUR 140',
        featured: true,
      },
    ],
  },
  {
    id: 1303,
    name: 'Loft & Line',
    booth: 'B03',
    industry: 'Rigging',
    country: 'France',
    about: 'Sails cut by eye and checked by wind.',
    categories: ['Sails'],
    interests: [353],
    products: [
      {
        id: 3107,
        title: 'Bag from a spinnaker',
        info: 'Each one has seen a race.',
        category: 'Home',
        price: 'EUR 52',
        featured: true,
      },
      {id: 3108, title: 'Repair tape', info: 'Holds until the harbour.', category: 'Tools', price: 'EUR 9'},
    ],
  },
  {
    id: 1304,
    name: 'Pine & Kiln',
    booth: 'B05',
    industry: 'Materials',
    country: 'France',
    about: 'Tar, resin, pitch and the smell that comes with them.',
    categories: ['Tar', 'Paint'],
    interests: [352],
    products: [
      {
        id: 3109,
        title: 'Pine tar, one litre',
        info: 'Eleven days in the kiln.',
        category: 'Materials',
        price: 'EUR 19',
      },
    ],
  },
  {
    id: 1305,
    name: 'Slipway Nine',
    booth: 'B07',
    industry: 'Boat building',
    country: 'Portugal',
    about: 'Small boats from old wood, built while you watch.',
    categories: ['Boats'],
    interests: [352, 354],
    products: [
      {
        id: 3110,
        title: 'Dinghy “Second Life”',
        info: 'Three metres ten, larch on oak.',
        category: 'Boats',
        price: 'EUR 4,800',
        featured: true,
      },
    ],
  },
  {
    id: 1306,
    name: 'Keel & Co',
    booth: 'C01',
    industry: 'Boat building',
    country: 'Ireland',
    about: 'Keels, ballast and steady advice.',
    categories: ['Boats'],
    interests: [354],
  },
  {
    id: 1307,
    name: 'Cork & Copper',
    booth: 'C02',
    industry: 'Materials',
    country: 'Portugal',
    about: 'Floats, nails and roves, by the piece or by the barrel.',
    categories: ['Fittings'],
    interests: [352],
    products: [
      {id: 3111, title: 'Copper nails, 500 g', info: 'For planks up to 18 mm.', category: 'Materials', price: 'EUR 21'},
    ],
  },
  {
    id: 1308,
    name: 'Estuary Lab',
    booth: 'C04',
    industry: 'Research',
    country: 'Portugal',
    about: 'We measure rivers, and lend you the instruments.',
    categories: ['Instruments'],
    interests: [356],
    products: [
      {
        id: 3112,
        title: 'Pocket tide gauge',
        info: 'Clips to any pier.',
        category: 'Instruments',
        price: 'EUR 75',
        pictures: 0,
      },
    ],
  },
  {
    id: 1309,
    name: 'Fjordworks',
    booth: 'C05',
    industry: 'Boat building',
    country: 'Norway',
    about: 'Ferries that cross without a sound.',
    categories: ['Boats'],
    interests: [354, 356],
  },
  {
    id: 1310,
    name: 'Lantern House',
    booth: 'D01',
    industry: 'Light and signals',
    country: 'Portugal',
    about: 'Lamps for ships, piers and kitchen tables.',
    categories: ['Light'],
    interests: [355],
    products: [
      {id: 3113, title: 'Anchor lamp', info: 'Brass, with a flame that is none.', category: 'Light', price: 'EUR 64'},
    ],
  },
  {
    id: 1311,
    name: 'True North Compasses',
    booth: 'D02',
    industry: 'Light and signals',
    country: 'Ireland',
    about: 'Needles that have never been wrong, only misread.',
    categories: ['Instruments'],
    interests: [355],
  },
  {
    id: 1312,
    name: 'River School',
    booth: 'D04',
    industry: 'Research',
    country: 'Portugal',
    about: 'Rowing, reading water, and swimming for those who need it.',
    categories: ['Courses'],
    interests: [355, 357],
  },
  {
    id: 1313,
    name: 'Saltcellar Kitchen',
    booth: 'D05',
    industry: 'Materials',
    country: 'Portugal',
    about: 'Soup. We also sell the pots.',
    categories: ['Food'],
    interests: [358],
  },
  {
    id: 1314,
    name: 'Maritime Archive',
    booth: 'E01',
    industry: 'Research',
    country: 'Norway',
    about: 'Forty thousand plans of boats. Ask for yours.',
    categories: ['Plans'],
    interests: [354],
  },
  {
    id: 1315,
    name: 'Gull & Sons',
    booth: 'E02',
    industry: 'Rigging',
    country: 'Ireland',
    about: 'Flags, pennants and one very long scarf.',
    categories: ['Flags'],
    interests: [353],
  },
  {
    id: 1316,
    name: 'The Floating Bookshop',
    booth: '',
    industry: 'Research',
    country: 'France',
    about: 'Moored wherever there is room. Look for the green hull.',
    categories: ['Books'],
    interests: [357, 358],
  },
  {
    id: 1317,
    name: 'Deepwater Diving',
    booth: 'E04',
    industry: 'Research',
    country: 'Norway',
    about: 'Had to cancel at short notice.',
    categories: [],
    interests: [],
    more: {isactive: false},
  },
  {
    id: 1318,
    name: 'Quay Radio',
    booth: 'E05',
    industry: 'Light and signals',
    country: 'Portugal',
    about: '',
    categories: [],
    interests: [],
    more: {responses: '[]', profileimage: null, profilethumbimage: null, bannerimage: null, email: null},
  },
  {
    id: 1361,
    name: 'Étoile Marine',
    booth: 'F01',
    industry: 'Light and signals',
    country: 'France',
    about: 'Lighthouses, restored stone by stone.',
    categories: ['Light'],
    interests: [355],
  },
  {
    id: 1362,
    name: 'Old Harbour Association of Rope Makers, Riggers and Sail Menders',
    booth: 'F02',
    industry: 'Rigging',
    country: 'Portugal',
    about: 'Three trades, one table, and the longest name on the quay.',
    categories: ['Rope', 'Sails'],
    interests: [351, 353],
  },
  {
    id: 1363,
    name: 'Crab & Claw',
    booth: 'F03',
    industry: 'Materials',
    country: 'Norway',
    about: 'Nets, traps and the stories that go with them.',
    categories: ['Fishing'],
    interests: [358],
  },
  {
    id: 1364,
    name: 'Blue Hour Pictures',
    booth: 'F04',
    industry: 'Research',
    country: 'Ireland',
    about: 'We photograph boats before they are launched, and after they are loved.',
    categories: ['Pictures'],
    interests: [357],
  },
  {
    id: 1365,
    name: 'Satchel & Sail',
    booth: 'F05',
    industry: 'Materials',
    country: 'France',
    about: 'Bags from sails that have seen the world.',
    categories: ['Sails', 'Home'],
    interests: [353],
  },
  {
    id: 1366,
    name: 'Crow’s Nest Ladders',
    booth: 'F06',
    industry: 'Rigging',
    country: 'Norway',
    about: 'The way up, and the way down again.',
    categories: ['Safety'],
    interests: [351],
  },
  {
    id: 1367,
    name: 'Mooring Mates',
    booth: 'G01',
    industry: 'Boat building',
    country: 'Portugal',
    about: 'Bollards, cleats and people who know where to put them.',
    categories: ['Fittings'],
    interests: [354],
  },
  {
    id: 1368,
    name: 'Paper Wings',
    booth: 'G02',
    industry: 'Research',
    country: 'Ireland',
    about: 'Seaplanes, so far on paper.',
    categories: ['Plans'],
    interests: [354],
  },
  {
    id: 1369,
    name: 'Dockside Cranes',
    booth: 'G03',
    industry: 'Boat building',
    country: 'Norway',
    about: 'Lifts a yacht without waking the cat in it.',
    categories: ['Boats', 'Safety'],
    interests: [354],
  },
  {
    id: 1370,
    name: 'Salt & Pepper Buoys',
    booth: 'G04',
    industry: 'Light and signals',
    country: 'France',
    about: 'Every colour that a harbour needs, and two more.',
    categories: ['Safety', 'Light'],
    interests: [355, 356],
  },
  {
    id: 1371,
    name: 'Little Boat Library',
    booth: 'G05',
    industry: 'Research',
    country: 'Portugal',
    about: 'Borrow a dinghy for an afternoon.',
    categories: ['Boats', 'Books'],
    interests: [357],
  },
  {
    id: 1372,
    name: 'Windlass Works',
    booth: 'G06',
    industry: 'Rigging',
    country: 'Ireland',
    about: 'Turns slowly, holds for ever.',
    categories: ['Rope', 'Fittings'],
    interests: [351],
  },
];

const featuredExhibitors = [1301, 1305, 1303, 1309];

interface Sponsor {
  id: number;
  name: string;
  category: number;
  about: string;
  interests: number[];
}

const sponsors: Sponsor[] = [
  {
    id: 1401,
    name: 'Bluecrane Energy',
    category: 1451,
    about: t(
      'Power from the tide. Our turbines turn four times a day, and the harbour lights never notice.',
      'L’énergie de la marée. Nos turbines tournent quatre fois par jour.',
      'طاقة من المد والجزر.',
    ),
    interests: [356],
  },
  {
    id: 1402,
    name: 'Port of Lisbon',
    category: 1451,
    about: 'The oldest partner of the forum: it lends us the dock.',
    interests: [355, 358],
  },
  {
    id: 1403,
    name: 'Tidewell',
    category: 1452,
    about: 'Clean water for towns that live beside a lot of it.',
    interests: [356],
  },
  {
    id: 1404,
    name: 'Oak & Anchor Insurance',
    category: 1452,
    about: 'For boats, sheds and the things between them.',
    interests: [354],
  },
  {
    id: 1405,
    name: 'Saltwind Coffee',
    category: 1453,
    about: 'Roasted on the quay. Follow your nose.',
    interests: [357],
  },
  {
    id: 1406,
    name: 'Friends of the Old Dock',
    category: 0,
    about: 'Two hundred neighbours who paint the railings every spring.',
    interests: [358],
  },
];

const sponsorCategories: Record<number, object> = {
  0: {},
  1451: {
    membershiptype: 'gold',
    membershiptitle: t('Gold partner', 'Partenaire or', 'شريك ذهبي'),
    bgcolor: '#C9A227',
    textcolor: '#000000',
    priorityindex: 1,
  },
  1452: {
    membershiptype: 'silver',
    membershiptitle: t('Silver partner', 'Partenaire argent', 'شريك فضي'),
    bgcolor: '#B7C3C9',
    textcolor: '#000000',
    priorityindex: 2,
  },
  1453: {
    membershiptype: 'friend',
    membershiptitle: t('Friend of the forum', 'Ami du forum', 'صديق الملتقى'),
    bgcolor: '#0B6E8A',
    textcolor: '#FFFFFF',
    priorityindex: 3,
  },
};

const productCategories: Record<string, string[]> = {
  Rope: ['Climbing rope', 'Mooring line'],
  Safety: [],
  Tools: ['Hand tools', 'Repair'],
  Boats: ['Dinghies'],
  Materials: ['Tar', 'Fittings'],
  Instruments: [],
  Light: [],
  Home: [],
};

const siteOf = ({name}: Exhibitor) => `${slug(name).split('-').slice(0, 2).join('')}.test`;

function plainForm(exhibitor: Exhibitor): Field[] {
  const {industry, country, products: list = []} = exhibitor;
  const site = siteOf(exhibitor);
  return [
    field('section', 'contact', t('Contact', 'Contact', 'التواصل')),
    field('textinput', 'industry', 'Industry', {value: industry}),
    field('textinput', 'country', 'Country', {value: country}),
    field('textinput', 'weblink', 'Web site', {value: `https://${site}`}),
    field('textinput', 'email', 'E-mail', {value: `hello@${site}`}),
    field('section', 'offers', t('Offers', 'Offres', 'العروض')),
    products('Products', list),
  ];
}

/** The page of the first sponsor shows each kind of entry, its own e-mail address among them. */
function sponsorForm(seed: Seed, id: number): Field[] {
  if (id !== 1401) return [field('textinput', 'weblink', 'Web site', {value: `https://partner${id}.test`})];
  const own = fullForm(seed)
    .filter(({name}) => !['products', 'certificates', 'awards', 'more', 'contact', 'offers'].includes(name))
    .map(entry => {
      const values: Record<string, unknown> = {
        industry: 'Energy',
        country: 'Norway',
        contactperson: 'Sara Lind',
        email: 'power@bluecrane.test',
        weblink: 'https://bluecrane.test',
        address: 'Bridge road 9, Lisbon',
        documents: [document('tide_report.pdf')],
        galleryimages: [image('files/sponsors/turbine1'), image('files/sponsors/turbine2')],
        galleryvideos: [`morvella/${HARBOUR}/files/sponsors/galleryvideos/turbine.mp4`],
      };
      return entry.name in values ? {...entry, value: values[entry.name]} : entry;
    });
  const lamp = {
    id: 3114,
    title: 'Tide lamp',
    info: 'Lit by the ebb, and by the flood.',
    category: 'Light',
    price: 'EUR 60',
    featured: true,
  };
  return [
    field('textinput', 'sponsoremail', 'Partnerships', {value: 'sara@demo.test'}),
    ...own,
    products('Products', [lamp]),
  ];
}

export function seedCompanies(seed: Seed): void {
  const {db} = seed;
  const created = {createdon: seed.at(-30, '09:00')};
  exhibitors.forEach((exhibitor, index) => {
    const {id, more, products: _products, ...columns} = exhibitor;
    const place = featuredExhibitors.indexOf(id);
    const logo = image(`exhibitors/x${id}`);
    const form = id === 1301 ? fullForm(seed) : plainForm(exhibitor);
    db.exhibitors.insert({
      exhibitorid: id,
      eventid: HARBOUR,
      ...columns,
      subcategories: [],
      profileimage: logo,
      profilethumbimage: logo,
      bannerimage: image(`exhibitors/banner${id}`),
      displayorder: index + 1,
      featured: place >= 0,
      featured_order: place >= 0 ? place + 1 : 100_000,
      isactive: true,
      email: `hello@${siteOf(exhibitor)}`,
      leadretrievalformid: 3007,
      responses: JSON.stringify(form),
      ...more,
      ...created,
    });
  });
  sponsors.forEach(({id, name, category, about, interests}, index) => {
    const logo = image(`sponsors/y${id}`);
    const isFeatured = id <= 1402;
    db.sponsor.insert({
      sponsorid: id,
      eventid: HARBOUR,
      categoryid: category,
      category_details: sponsorCategories[category],
      name,
      description: about,
      logoimgpath: logo,
      logothumbimgpath: logo,
      bannerimage: image(`sponsors/banner${id}`),
      displayorder: index + 1,
      featured: isFeatured,
      featured_order: isFeatured ? index + 1 : 100_000,
      isactive: true,
      sponsor_spoc: id === 1401 ? 'Sara Lind' : null,
      sponsoremail: id === 1401 ? 'sara@demo.test' : `partner${id}@demo.test`,
      leadretrievalformid: id === 1401 ? 3007 : null,
      responses: JSON.stringify(sponsorForm(seed, id)),
      interests,
      ...created,
    });
  });
  for (const [name, subcategories] of Object.entries(productCategories)) {
    db.productcategories.insert({eventid: HARBOUR, name, subcategories});
  }
}
