/*
 * Answers requests about the companies of an event, its exhibitors and sponsors: a company's page,
 * the products they show, the product categories, and cards left at a booth. A company's form is
 * stored as JSON text in the responses of its row. Both the company page and the product list
 * parse that text when asked, so products have no table of their own here. The product list is
 * also exported, and the companion searches it.
 */
import {staffOf} from '../domain/booths';
import {isPresent, parsed} from '../domain/people';
import {type Call} from '../http/Call';
import {notFound} from '../http/Refusal';
import {guest, type Services} from '../http/services';
import {type Row} from '../tables/schema';
import {type AnyRow, type Database} from '../tables/Table';

type Kind = 'exhibitor' | 'sponsor';

interface Answer {
  id?: string;
  name: string;
  key: string;
  label: string;
  value?: unknown;
  hidden?: boolean;
}

/** Fields whose value is a list of records, each with members of its own. */
const groups = ['products', 'deals', 'coupons'];
const mediaFields = ['galleryimages', 'galleryvideos', 'documents'];

/** The answered fields of a company's form, in its order, as its page shows them. */
function entriesOf(responses: string, owner: AnyRow): AnyRow {
  const answers = parsed<Answer[]>(responses, []);
  // Gives one pair for an answer that is shown and none for the rest. The index counts all
  // answers, skipped ones too, so if the second of three is hidden the others have positions 0 and
  // 2.
  const entries = answers.flatMap(({name, key, label, value, hidden}, index): [string, AnyRow][] => {
    // A value of 0 or false still counts as an answer, because the test looks for particular
    // values and not for anything falsy.
    const isEmpty =
      value === undefined || value === null || value === '' || (Array.isArray(value) && value.length === 0);
    if (key === 'section' || hidden || isEmpty) return [];
    const entry = {typename: name, label, key, position: index};
    if (Array.isArray(value) && groups.includes(name)) {
      // The owner is spread last, so the company's id replaces a member of the same name in the
      // stored record.
      return [[name, {...entry, data: value.map((item: AnyRow) => ({...item, ...owner}))}]];
    }
    // A list under any name is treated as media when its key is 'file'. A single value that is not
    // a list goes on to the last return.
    if (Array.isArray(value) && (mediaFields.includes(name) || key === 'file')) {
      return [[name, {...entry, data: value.map((mediafile: unknown) => ({mediafile}))}]];
    }
    // A list of plain choices becomes one text: ['rope', 'tar'] is shown as "rope, tar".
    return [[name, {...entry, data: Array.isArray(value) ? value.join(', ') : value}]];
  });
  // The names become keys, so of two shown answers with the same name the later one remains.
  return Object.fromEntries(entries);
}

/** The plan on which a link of this kind leads to the company. */
function mapWith(db: Database, kind: Kind, id: number): AnyRow | undefined {
  const relation = `interactivemaplocation_${kind}_link_by_locationid` as const;
  const place = db.interactivemap_locations.find(row => {
    const links = (row as AnyRow)[relation] as AnyRow[] | null;
    // The links can be null; then there is no match instead of an error.
    return Boolean(links?.some(link => link[`${kind}id`] === id));
  });
  // Stays undefined when no location links to the company, and `details` then leaves out the map
  // altogether.
  return place && {interactivemapid: place.interactivemapid};
}

const formsettings = {formlayout: 'singlepage', profileimage_visibility: 'optional'};

function details(call: Call, kind: Kind): AnyRow {
  const id = call.number(`${kind}id`);
  const row = kind === 'exhibitor' ? call.db.exhibitors.get(id) : call.db.sponsor.get(id);
  // A company of another event gets the same refusal as an id that does not exist.
  if (!row || row.eventid !== call.eventid) throw notFound();
  // Testing the kind does not narrow the type of the row, hence the casts. They hold because the
  // row was fetched by the same kind above.
  const open =
    kind === 'exhibitor'
      ? call.db.exhibitors.open(row as Row<'exhibitors'>)
      : call.db.sponsor.open(row as Row<'sponsor'>);
  const staff = staffOf(call, {type: kind, id}).filter(isPresent);
  const map = mapWith(call.db, kind, id);
  return {
    data: {
      info: {...open, formsettings},
      extra: {
        associatedusers: staff.map(({appuserid, username, isnetworking, jobtitle, institution, profileurl}) => ({
          appuserid,
          username,
          isnetworking,
          jobtitle,
          institution,
          profileurl,
        })),
      },
      checkout: entriesOf(row.responses, {[`${kind}id`]: id}),
      ...(map && {map}),
    },
  };
}

/**
 * One record in the 'products' answer. It comes from parsed JSON that nothing checks, so each
 * member may be missing and `allProducts` fills the gaps.
 */
interface ProductEntry {
  productid?: number;
  producttitle?: string;
  productinfo?: string;
  productcategory?: string;
  productsubcategory?: string;
  productimage?: string;
  productimages?: string;
  price?: string;
  featured?: boolean;
}

/** Products live in the forms of their companies; each has its company's id. */
function allProducts({db, eventid}: Call): (AnyRow & {featured: boolean})[] {
  // The owner has exactly one member, named after the kind of company. `productList` later
  // compares that member with the id asked for.
  const companies = [
    ...db.exhibitors.filter(row => row.isactive).map(row => ({row, owner: {exhibitorid: row.exhibitorid}})),
    ...db.sponsor.filter(row => row.isactive).map(row => ({row, owner: {sponsorid: row.sponsorid}})),
  ].filter(({row}) => row.eventid === eventid);
  return companies.flatMap(({row, owner}) => {
    const field = parsed<Answer[]>(row.responses, []).find(({name}) => name === 'products');
    const entries = Array.isArray(field?.value) ? (field.value as ProductEntry[]) : [];
    return entries.map((entry, index) => {
      // Several images share one text with a separator: 'a.png<#pi>b.png' gives two images, and
      // the first also becomes the main one. The plural field is read only when the singular one
      // is null or missing.
      const images = (entry.productimage ?? entry.productimages ?? '').split('<#pi>').filter(Boolean);
      // Needed for entries without a productid: the third entry of company 1301 gets 1301 * 100 +
      // 2 = 130102. Such an id depends on the position, so it changes when entries before it are
      // added or removed.
      const companyid = Object.values(owner)[0] ?? 0;
      return {
        id: entry.productid ?? companyid * 100 + index,
        title: entry.producttitle ?? '',
        description: entry.productinfo ?? '',
        category: entry.productcategory ?? '',
        subcategory: entry.productsubcategory ?? '',
        image: images[0] ?? '',
        images,
        price: entry.price ?? '',
        featured: entry.featured === true,
        ...owner,
      };
    });
  });
}

export function productList(call: Call): AnyRow[] {
  const {type = 'all', featured} = call.query;
  const id = call.number('id');
  return allProducts(call)
    .filter(product => {
      // Any featured text other than '0' and 'false' limits the list to featured products.
      if (featured && !['0', 'false'].includes(featured) && !product.featured) return false;
      // An id of 0 stands for all products.
      if (type === 'product') return id === 0 || product.id === id;
      // A product carries the id of one kind only, so a sponsor's product has no exhibitorid and
      // cannot match here.
      if (type === 'exhibitor' || type === 'sponsor') return product[`${type}id`] === id;
      return true;
    })
    .map(({featured: _featured, ...product}) => product);
}

function productCategories({db, eventid}: Call): AnyRow {
  const rows = db.productcategories.filter(row => row.eventid === eventid);
  return {
    resource: rows.map(({name, subcategories}) => ({
      name,
      master_subcategory_by_categoryid: (subcategories as string[]).map(subcategory => ({name: subcategory})),
    })),
  };
}

/** A visitor leaves their card at a booth; its staff find it among their scans. */
function dropCard(call: Call): AnyRow {
  const {db} = call;
  const exhibitor = db.exhibitors.get(call.number('exhibitorid'));
  if (!exhibitor || exhibitor.eventid !== call.eventid) throw notFound();
  const note = call.text('note') || null;
  // A guest leaves no card to find again, only the note.
  const {exhibitorid} = exhibitor;
  // A row without a userid, with this booth and this caller, is a card dropped earlier. Finding it
  // keeps a signed-in visitor at one card for each booth.
  const existing = db.userscans.find(
    row => row.userid === null && row.exhibitorid === exhibitorid && row.scanneduserid === call.me && call.me > 0,
  );
  if (existing) {
    // The new note replaces the old one, even when it is null because the visitor left the field
    // empty.
    db.userscans.change(existing, {note});
    return {success: 1, code: 'updated'};
  }
  db.userscans.insert({eventid: call.eventid, userid: null, scanneduserid: call.me, exhibitorid, note});
  return {success: 1, code: 'dropped'};
}

export const companyServices: Services = {
  'POST morvellascript/exhibitordetails': guest(call => details(call, 'exhibitor')),
  'POST morvellascript/sponsordetails': guest(call => details(call, 'sponsor')),
  'GET products/product_list': guest(call => ({resource: productList(call)})),
  'GET products/categories': guest(productCategories),
  'POST post_common/drop_vcard': guest(dropCard),
};
