/*
 * Fills the event with exhibitors, sponsors and product categories. The tables hold one line for
 * each company or product, and form builders turn them into the list of fields that is stored as
 * JSON in the responses column. Exhibitor 1301 and sponsor 1401 get a long form, the others a
 * short one; the sponsor's long form is made from the exhibitor's by dropping and replacing
 * entries. Products are joined to their company by the id in their first column, whether it is an
 * exhibitor or a sponsor. Overrides by id are spread late over the common values, so the order
 * inside the inserts matters.
 */
import {ids} from '../domain/people';
import {type Row} from '../tables/schema';
import {type Field, field, options} from './forms';
import {document, HARBOUR, image, rows, type Seed, slug} from './Seed';
import {inAllLanguages} from './translateContent';

/** Whose it is, id, name, category, price, and what there is to know about it. */
const products = rows(`
1301 | 3101 | Hemp line 12 mm | Rope | EUR 24 | Ten metres of three-strand hemp, tarred in our own kettle. Smells of summer.
1301 | 3102 | Climbing rope for masts | Rope | EUR 89 | Static, 11 mm, orange. You want to see it.
1301 | 3103 | Splicing set | Tools | EUR 38 | Two fids, a palm, waxed thread and a small book without words.
1301 | 3104 | Doormat from old rope | Home | EUR 45 | Crossed the Atlantic twice before it lay at your door.
1301 | 3105 | Key float | Safety | EUR 6 | Cork and cord. Keeps your keys where you can reach them.
1302 | 3106 | Folding ladder | Safety | EUR 140 | Nine steps, two kilos.
1303 | 3107 | Bag from a spinnaker | Home | EUR 52 | Each one has seen a race.
1303 | 3108 | Repair tape | Tools | EUR 9 | Holds until the harbour.
1304 | 3109 | Pine tar, one litre | Materials | EUR 19 | Eleven days in the kiln.
1305 | 3110 | Dinghy “Second Life” | Boats | EUR 4,800 | Three metres ten, larch on oak.
1307 | 3111 | Copper nails, 500 g | Materials | EUR 21 | For planks up to 18 mm.
1308 | 3112 | Pocket tide gauge | Instruments | EUR 75 | Clips to any pier.
1310 | 3113 | Anchor lamp | Light | EUR 64 | Brass, with a flame that is none.
1401 | 3114 | Tide lamp | Light | EUR 60 | Lit by the ebb, and by the flood.
`);
/**
 * Only membership counts here, since a product gets a plain flag. The order has no effect, unlike
 * in featuredExhibitors.
 */
const featuredProducts = [3101, 3102, 3106, 3107, 3110, 3114];
const subcategories: Record<number, string> = {3101: 'Mooring line', 3102: 'Climbing rope'};
/** All others have one. */
const pictureCounts: Record<number, number> = {3101: 2, 3112: 0};

/**
 * Takes one line of the products table apart. The leading comma skips the owner, which productsOf
 * has already used to choose the line. The keys of the result have to match the field names in
 * productFields, with productid and featured on top.
 */
function productEntry([, number, producttitle, productcategory, price, productinfo]: string[]) {
  const productid = Number(number);
  // The fallback has to be ?? because 0 is a real count: product 3112 shall have no picture, and
  // || would give it one. Numbers in the file names start at 1.
  const files = Array.from(
    {length: pictureCounts[productid] ?? 1},
    (_value, index) => `morvella/${HARBOUR}/productimages/p${productid}_${index + 1}.png`,
  );
  // Several pictures share one text, joined by a separator: 3101 has p3101_1.png and p3101_2.png
  // with <#pi> between them. A single picture has no separator, and no picture gives an empty
  // text.
  return {
    productid,
    producttitle,
    productinfo,
    productcategory,
    productsubcategory: subcategories[productid] ?? '',
    productimage: files.join('<#pi>'),
    price,
    featured: featuredProducts.includes(productid),
  };
}

/**
 * Describes the inputs of one product, while the values come from productEntry. Renaming a field
 * here means renaming the key there too.
 */
const productFields: Field[] = [
  field('textinput', 'producttitle', 'Title', {required: true, maxlen: 80}),
  field('textarea', 'productinfo', 'Description', {maxlen: 600}),
  field('dropdown', 'productcategory', 'Category', {options: []}),
  field('dropdown', 'productsubcategory', 'Subcategory', {options: []}),
  field('file', 'productimage', 'Pictures', {filetype: 'image', maxupload: 4}),
  field('textinput', 'price', 'Price'),
];

/**
 * The kind is the prefix of the names, so 'deal' gives dealtitle, dealabout and dealvalidtill. The
 * entries in fullForm use these names as keys. Only a coupon has a code, and its name couponecode
 * is written out in both places, so the two spellings must stay equal.
 */
const dealFields = (kind: 'deal' | 'coupon'): Field[] => [
  field('textinput', `${kind}title`, 'Title', {required: true}),
  field('textarea', `${kind}about`, 'About it'),
  field('datepicker', `${kind}validtill`, 'Valid until'),
  ...(kind === 'coupon' ? [field('textinput', 'couponecode', 'Code')] : []),
];

/**
 * Picks the lines whose first column is the company's id. A company without products, such as
 * 1306, still gets the field, with an empty list as its value.
 */
function productsOf(company: number, label = 'Products'): Field {
  return field('products', 'products', label, {
    value: products.filter(([owner]) => Number(owner) === company).map(productEntry),
    groupfields: productFields,
    maxentries: 20,
  });
}

/** Everything that a company's page can show, in two sections, and a third one that stays empty. */
function fullForm(seed: Seed): Field[] {
  // Short form for a text input that is already filled in. Sponsor 1401 later replaces some of
  // these entries by their id, so an id changed here also has to change in sponsorForm.
  const text = (id: string, label: string, value: string) => field('textinput', id, label, {value});
  return [
    field('section', 'contact', 'Contact'),
    text('industry', 'Industry', 'Rigging'),
    text('country', 'Country', 'Portugal'),
    text('contactperson', 'Ask for', 'Erin Vale'),
    text('email', 'E-mail', 'hello@tarline.test'),
    text('phonenumber', 'Phone', '+1 202 555 0161'),
    text('whatsapp', 'Chat', '+1 202 555 0161'),
    text('address', 'Address', 'Rope walk 1, 1300-001 Lisbon'),
    text('weblink', 'Web site', 'https://tarline.test'),
    text('facebook', 'Facebook', 'https://people.test/tarline'),
    text('linkedin', 'LinkedIn', 'https://work.test/tarline'),
    text('twitter', 'Twitter', 'https://short.test/tarline'),
    text('instagram', 'Instagram', 'https://pictures.test/tarline'),
    field('section', 'offers', 'Offers'),
    productsOf(1301, 'Products'),
    field('deals', 'deals', 'Deals', {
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
    field('coupons', 'coupons', 'Coupons', {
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
    field('file', 'galleryimages', 'Pictures', {
      filetype: 'image',
      maxupload: 6,
      value: [
        image('files/exhibitors/tarline1'),
        image('files/exhibitors/tarline2'),
        image('files/exhibitors/tarline3'),
      ],
    }),
    field('file', 'galleryvideos', 'Videos', {
      filetype: 'video',
      maxupload: 2,
      value: [`morvella/${HARBOUR}/files/exhibitors/galleryvideos/rope_walk.mp4`],
    }),
    field('file', 'documents', 'Documents', {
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
    field('section', 'more', 'More'),
    field('textinput', 'awards', 'Awards', {value: ''}),
  ];
}

/** Id, booth, name, industry, country, product categories, interests, and what they say about themselves. */
const exhibitors = rows(`
1301 | A12 | Tarline Ropes | Rigging | Portugal | Rope, Safety | 351 | Rope for every knot. We twist hemp, linen and new fibres on a rope walk of 312 metres, the longest on this coast that is still in use.
1302 | A14 | Northwind Rigging | Rigging | Norway | Rope | 351 | Masts, stays and people who are not afraid of heights.
1303 | B03 | Loft & Line | Rigging | France | Sails | 353 | Sails cut by eye and checked by wind.
1304 | B05 | Pine & Kiln | Materials | France | Tar, Paint | 352 | Tar, resin, pitch and the smell that comes with them.
1305 | B07 | Slipway Nine | Boat building | Portugal | Boats | 352, 354 | Small boats from old wood, built while you watch.
1306 | C01 | Keel & Co | Boat building | Ireland | Boats | 354 | Keels, ballast and steady advice.
1307 | C02 | Cork & Copper | Materials | Portugal | Fittings | 352 | Floats, nails and roves, by the piece or by the barrel.
1308 | C04 | Estuary Lab | Research | Portugal | Instruments | 356 | We measure rivers, and lend you the instruments.
1309 | C05 | Fjordworks | Boat building | Norway | Boats | 354, 356 | Ferries that cross without a sound.
1310 | D01 | Lantern House | Light and signals | Portugal | Light | 355 | Lamps for ships, piers and kitchen tables.
1311 | D02 | True North Compasses | Light and signals | Ireland | Instruments | 355 | Needles that have never been wrong, only misread.
1312 | D04 | River School | Research | Portugal | Courses | 355, 357 | Rowing, reading water, and swimming for those who need it.
1313 | D05 | Saltcellar Kitchen | Materials | Portugal | Food | 358 | Soup. We also sell the pots.
1314 | E01 | Maritime Archive | Research | Norway | Plans | 354 | Forty thousand plans of boats. Ask for yours.
1315 | E02 | Gull & Sons | Rigging | Ireland | Flags | 353 | Flags, pennants and one very long scarf.
1316 |  | The Floating Bookshop | Research | France | Books | 357, 358 | Moored wherever there is room. Look for the green hull.
1317 | E04 | Deepwater Diving | Research | Norway |  |  | Had to cancel at short notice.
1318 | E05 | Quay Radio | Light and signals | Portugal |  |  |
1361 | F01 | Étoile Marine | Light and signals | France | Light | 355 | Lighthouses, restored stone by stone.
1362 | F02 | Old Harbour Association of Rope Makers, Riggers and Sail Menders | Rigging | Portugal | Rope, Sails | 351, 353 | Three trades, one table, and the longest name on the quay.
1363 | F03 | Crab & Claw | Materials | Norway | Fishing | 358 | Nets, traps and the stories that go with them.
1364 | F04 | Blue Hour Pictures | Research | Ireland | Pictures | 357 | We photograph boats before they are launched, and after they are loved.
1365 | F05 | Satchel & Sail | Materials | France | Sails, Home | 353 | Bags from sails that have seen the world.
1366 | F06 | Crow’s Nest Ladders | Rigging | Norway | Safety | 351 | The way up, and the way down again.
1367 | G01 | Mooring Mates | Boat building | Portugal | Fittings | 354 | Bollards, cleats and people who know where to put them.
1368 | G02 | Paper Wings | Research | Ireland | Plans | 354 | Seaplanes, so far on paper.
1369 | G03 | Dockside Cranes | Boat building | Norway | Boats, Safety | 354 | Lifts a yacht without waking the cat in it.
1370 | G04 | Salt & Pepper Buoys | Light and signals | France | Safety, Light | 355, 356 | Every colour that a harbour needs, and two more.
1371 | G05 | Little Boat Library | Research | Portugal | Boats, Books | 357 | Borrow a dinghy for an afternoon.
1372 | G06 | Windlass Works | Rigging | Ireland | Rope, Fittings | 351 | Turns slowly, holds for ever.
`).map(([id, booth, name, industry, country, categories, interests, about]) => ({
  exhibitorid: Number(id),
  booth,
  name,
  industry,
  country,
  categories: categories.split(', ').filter(Boolean),
  interests: ids(interests),
  about,
}));
/**
 * Follows the mapping above, so a column added there is known here too. Categories are a list:
 * 'Rope, Safety' becomes two entries. An empty cell would split into one empty text, which
 * filter(Boolean) removes, so it ends as an empty list.
 */
type Exhibitor = (typeof exhibitors)[number];

/** What some have beyond that, or lack. */
const special: Record<number, Partial<Row<'exhibitors'>>> = {
  1301: {
    subcategories: ['Climbing rope', 'Mooring line'],
    email: 'hello@tarline.test',
    promovideo: `morvella/${HARBOUR}/files/exhibitors/rope.mp4`,
  },
  1317: {isactive: false},
  1318: {responses: '[]', profileimage: null, profilethumbimage: null, bannerimage: null, email: null},
};
/**
 * The order is the rank: 1301 gets featured_order 1, 1305 gets 2, 1303 gets 3 and 1309 gets 4,
 * whatever their place in the table.
 */
const featuredExhibitors = [1301, 1305, 1303, 1309];

/** Id, name, category, interests, and what they say about themselves. */
const sponsors = rows(`
1401 | Bluecrane Energy | 1451 | 356 | Power from the tide. Our turbines turn four times a day, and the harbour lights never notice.
1402 | Port of Lisbon | 1451 | 355, 358 | The oldest partner of the forum: it lends us the dock.
1403 | Tidewell | 1452 | 356 | Clean water for towns that live beside a lot of it.
1404 | Oak & Anchor Insurance | 1452 | 354 | For boats, sheds and the things between them.
1405 | Saltwind Coffee | 1453 | 357 | Roasted on the quay. Follow your nose.
1406 | Friends of the Old Dock | 0 | 358 | Two hundred neighbours who paint the railings every spring.
`);

/**
 * Keyed by the category column of the sponsors. The key 0 stands for no category and gives an
 * empty object, which is what sponsor 1406 gets. A new category id in the table needs an entry
 * here, or category_details would be undefined.
 */
const sponsorCategories: Record<number, object> = {
  0: {},
  1451: {
    membershiptype: 'gold',
    membershiptitle: inAllLanguages('Gold partner'),
    bgcolor: '#C9A227',
    textcolor: '#000000',
    priorityindex: 1,
  },
  1452: {
    membershiptype: 'silver',
    membershiptitle: inAllLanguages('Silver partner'),
    bgcolor: '#B7C3C9',
    textcolor: '#000000',
    priorityindex: 2,
  },
  1453: {
    membershiptype: 'friend',
    membershiptitle: inAllLanguages('Friend of the forum'),
    bgcolor: '#0B6E8A',
    textcolor: '#FFFFFF',
    priorityindex: 3,
  },
};

/**
 * Contains every category that the products table uses. The subcategories given to products 3101
 * and 3102 have to appear in the list of their category, which is Rope for both.
 */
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

/**
 * Builds a host name from at most the first two parts of the slug, so that long names stay short:
 * 'old-harbour-association' would give 'oldharbour' before the ending. The form and the email
 * column both call this, which keeps them in agreement.
 */
const siteOf = ({name}: Exhibitor) => `${slug(name).split('-').slice(0, 2).join('')}.test`;

/**
 * The short page, made only from the exhibitor's own line and its products. It has the same two
 * opening sections as the full form, but no third one.
 */
function plainForm(exhibitor: Exhibitor): Field[] {
  const {exhibitorid, industry, country} = exhibitor;
  const site = siteOf(exhibitor);
  return [
    field('section', 'contact', 'Contact'),
    field('textinput', 'industry', 'Industry', {value: industry}),
    field('textinput', 'country', 'Country', {value: country}),
    field('textinput', 'weblink', 'Web site', {value: `https://${site}`}),
    field('textinput', 'email', 'E-mail', {value: `hello@${site}`}),
    field('section', 'offers', 'Offers'),
    productsOf(exhibitorid),
  ];
}

/** The page of the first sponsor shows each kind of entry, its own e-mail address among them. */
function sponsorForm(seed: Seed, id: number): Field[] {
  // Every other sponsor has a single field, so this early return keeps the rest of the function
  // for 1401 alone.
  if (id !== 1401) return [field('textinput', 'weblink', 'Web site', {value: `https://partner${id}.test`})];
  // Starts from the exhibitor's form and takes out what does not fit: its products and
  // certificates, the awards, and the three section headings. What remains is a flat list without
  // sections.
  const own = fullForm(seed)
    .filter(({name}) => !['products', 'certificates', 'awards', 'more', 'contact', 'offers'].includes(name))
    .map(entry => {
      // Replacements by field name. Fields that are not listed, such as the phone number, the
      // deals, the coupons and the services, keep the values of exhibitor 1301.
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
      // Asks whether the name is listed rather than whether the value is truthy, so an empty
      // replacement would count as well. The spread makes a new entry and leaves the one from
      // fullForm unchanged.
      return entry.name in values ? {...entry, value: values[entry.name]} : entry;
    });
  // The sponsor's own products are added at the end, after the exhibitor's were filtered out
  // above. For 1401 that is product 3114 alone.
  return [field('textinput', 'sponsoremail', 'Partnerships', {value: 'sara@demo.test'}), ...own, productsOf(id)];
}

/**
 * The three loops do not read each other's rows. Exhibitors and sponsors take their display order
 * from their place in the table, so moving a line there moves the company.
 */
export function seedCompanies(seed: Seed): void {
  const {db} = seed;
  // Spread last into both inserts, so no override by id can change the creation time.
  const created = {createdon: seed.at(-30, '09:00')};
  exhibitors.forEach((exhibitor, index) => {
    const {exhibitorid: id} = exhibitor;
    // Gives -1 for a company that is not featured. Otherwise the position counts from 0, hence the
    // + 1 below. The others share 100_000, a number far behind any real rank.
    const place = featuredExhibitors.indexOf(id);
    const logo = image(`exhibitors/x${id}`);
    const form = id === 1301 ? fullForm(seed) : plainForm(exhibitor);
    // Later keys win. The line of the table comes first, then the common values, then special,
    // then the time. So 1301 replaces the empty subcategories, 1317 becomes inactive, and 1318
    // loses its images, its email and its form. Moving special up would undo these.
    db.exhibitors.insert({
      eventid: HARBOUR,
      ...exhibitor,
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
      ...special[id],
      ...created,
    });
  });
  sponsors.forEach(([number, name, category, interests, description], index) => {
    const id = Number(number);
    const categoryid = Number(category);
    const logo = image(`sponsors/y${id}`);
    // The featured sponsors are the first two lines of the table, which is why index + 1 can serve
    // as their rank: 1401 gets 1 and 1402 gets 2. A featured sponsor further down would leave a
    // gap.
    const isFeatured = id <= 1402;
    // Only 1401 has a contact person and a lead form. A missing category_details is not caught
    // here; the id has to exist in sponsorCategories.
    db.sponsor.insert({
      sponsorid: id,
      eventid: HARBOUR,
      categoryid,
      category_details: sponsorCategories[categoryid],
      name,
      description,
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
      interests: ids(interests),
      ...created,
    });
  });
  // Rows go in as the object lists its keys, from Rope to Home. A category without subcategories
  // is stored with an empty list.
  for (const [name, subcategories] of Object.entries(productCategories)) {
    db.productcategories.insert({eventid: HARBOUR, name, subcategories});
  }
}
