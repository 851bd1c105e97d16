/*
 * Checks writing and reading through the storage functions together: rows go in by key, by plain
 * insert or by condition and are read back with `findRow` and `findRows`. The tests share one
 * database, so its tables are emptied before each test and no rows carry over.
 * `createRealmObjects` only logs a failure, so its refusals show in what is stored afterwards,
 * while `storeFittingRows` returns them and `updateRealmObjectWithID` throws.
 */
import {preparePlatform} from '@/platform/prepare';
import {createKeySearch} from './createKeySearch';
import {
  createRealmObjects,
  openRealmInstance,
  safeRealmTransaction,
  storeFittingRows,
  updateRealmObjectWithID,
} from './database';
import {deleteRows, findRow, findRows, updateRows} from './liveRows';
import {type RowQuery} from './rowQuery';
import {type RowOf} from './schema';
import {AnalyticsModel} from './schemas/AnalyticsModel';
import {ChatModel} from './schemas/ChatModel';
import {CommunityChatModel} from './schemas/CommunityChatModel';
import {ExhibitorModel} from './schemas/ExhibitorModel';
import {KioskUserModel} from './schemas/KioskUserModel';
import {OfflineLeadModel} from './schemas/OfflineLeadModel';
import {SponsorModel} from './schemas/SponsorModel';
import {SuppportChatModel} from './schemas/SuppportChatModel';
import {SuppportChatThreadModel} from './schemas/SuppportChatThreadModel';

beforeAll(preparePlatform);
// Called without models to keep, `deleteAll` empties every table in `databaseConfig`; a model
// missing there would carry its rows into the next test.
beforeEach(() => openRealmInstance().deleteAll());

/**
 * `more` is spread last, so it can replace the defaults, as `{featured: 1}` does. Flags are
 * numbers here, and `isactive` is left out so that its default applies.
 */
const booth = (exhibitorid: number, name = 'Rope', more = {}) => ({
  exhibitorid,
  name,
  displayorder: 1,
  featured: 0,
  ...more,
});
const exhibitors = () => findRows(ExhibitorModel).map(({exhibitorid, name}) => [exhibitorid, name]);
/**
 * Passing the key makes each call an upsert: a stored row with the same `exhibitorid` is changed,
 * not doubled.
 */
const store = (rows: object[], ...rest: [clearFirst?: boolean, deleteMissing?: boolean, extraFields?: object]) =>
  createRealmObjects(ExhibitorModel, rows, 'exhibitorid', ...rest);

describe('createRealmObjects', () => {
  // `toEqual` fails on a surplus member, so this also proves that `unknown` was dropped and that
  // columns without a value come back as null. `_normName` is derived from the name in lower case
  // and keeps its accent.
  it('fills in defaults, turns 0 and 1 into flags and gives every column back', () => {
    store([booth(1, 'École', {featured: 1, isactive: true, categories: ['a'], unknown: 'column'})]);
    expect(findRow(ExhibitorModel, 1)).toEqual({
      ...{exhibitorid: 1, name: 'École', _normName: 'école', displayorder: 1, featured: true, isactive: true},
      ...{featured_order: 100000, categories: ['a'], subcategories: [], booth: null, about: null, profileimage: null},
      ...{bannerimage: null, promovideo: null, email: null, industry: null, country: null, leadretrievalformid: null},
      ...{responses: null, others: null},
    });
  });

  // Rows that lack required columns pass here only because row 1 is already stored. `responses`
  // comes from the extra fields, and its empty text has to replace `[1]` and not count as absent.
  // The last row brings no name, so `_normName` must stay `tar`.
  it('changes only what a row brings', () => {
    store([booth(1, 'Rope', {booth: 'A1', responses: '[1]'})]);
    store([{exhibitorid: 1, name: 'TAR'}], false, false, {responses: ''});
    expect(findRow(ExhibitorModel, 1)).toMatchObject({name: 'TAR', _normName: 'tar', booth: 'A1', responses: ''});
    store([{exhibitorid: 1, booth: 'B2'}]);
    expect(findRow(ExhibitorModel, 1)).toMatchObject({name: 'TAR', _normName: 'tar', booth: 'B2'});
  });

  // Each case starts from rows 1 and 2. Where one row is refused, the transaction is rolled back,
  // including the clearing that came before it, so 1 and 2 are still there. In the last case the
  // kept ids are the list `[3,"4"]`, and the text in it has to match the stored number 4, or the
  // deletion would remove the row just written.
  it.each([
    ['deletes what a refresh no longer holds', [booth(2), booth(3)], false, true, [2, 3]],
    ['empties the table with an empty refresh', [], false, true, []],
    ['clears the table first', [booth(3)], true, false, [3]],
    ['stores nothing when one name is empty', [booth(3), {...booth(4), name: null}], true, true, [1, 2]],
    ['stores nothing when a new row lacks its name', [booth(3), {exhibitorid: 4}], false, true, [1, 2]],
    ['takes an id that is a text', [booth(3), {...booth(4), exhibitorid: '4'}], false, true, [3, 4]],
  ])('%s', (_case, rows, clearFirst, deleteMissing, ids) => {
    store([booth(1), booth(2)]);
    store(rows, clearFirst, deleteMissing);
    expect(exhibitors().map(([id]) => id)).toEqual(ids);
  });

  // The text `12` becomes the number 12 before it is stored. For a flag the text `0` must become 0
  // first, since as a non-empty text it would count as true in JavaScript.
  it('takes flags and counts that are texts', () => {
    store([booth(1, 'Rope', {featured: '0', isactive: '1', displayorder: '12'})]);
    expect(findRow(ExhibitorModel, 1)).toMatchObject({featured: false, isactive: true, displayorder: 12});
  });

  // Without a key each call inserts, so the same `chatid` is stored twice. An undefined `issent`
  // counts as not given and takes the default 1.
  it('adds a row with each call when there is no key', () => {
    const chat = {...ChatModel.generate({chatthreadid: 5, receiverid: 2, message: "it's"}), issent: undefined};
    createRealmObjects(ChatModel, [chat]);
    createRealmObjects(ChatModel, [chat]);
    const rows = findRows(ChatModel, {where: {chatid: chat.chatid}});
    expect(rows).toHaveLength(2);
    expect(rows[0]).toMatchObject({chatid: chat.chatid, message: "it's", issent: 1});
  });

  // Every column starts as null, then the empty times and the ids are spread over it, so the ids
  // win. A required column that refused null would make the insert fail, and `findRows` would
  // return an empty list. `toMatchObject` also compares the length, so exactly one row must come
  // back.
  it.each([
    [ChatModel, {chatid: 1, eventid: 7, chatthreadid: 5, senderid: 2, receiverid: 3}],
    [CommunityChatModel, {communitypostcommentid: 1, eventid: 7, communitycategoryidfk: 5, commentedby: 2}],
    [SuppportChatModel, {id: 1, eventid: 7, useremail: 'a@b.test'}],
    [SuppportChatThreadModel, {useremail: 'a@b.test'}],
  ])('loses no message of the back end because of columns that are empty', (model, ids) => {
    const times = {senddate: '', sendtime: ''};
    const empty = Object.keys(model.schema.properties).map(column => [column, null]);
    createRealmObjects(model, [{...Object.fromEntries(empty), ...times, ...ids}]);
    expect(findRows(model)).toMatchObject([ids]);
  });

  // `toBeNull` fails on undefined too, so the test can't pass merely because the row was not
  // stored.
  it('never stores a passcode', () => {
    const thread = {useremail: 'a@b.test', message: '', chattype: 'text', unixtimestamp: 1, senton: '', useragent: ''};
    const row = {...thread, isadminsent: 0, isread: 0, unreadcount: 0, passcode: '482913'};
    createRealmObjects(SuppportChatThreadModel, [row], 'useremail');
    expect(findRow(SuppportChatThreadModel, 'a@b.test')?.passcode).toBeNull();
  });
});

// Values that don't fit fall back in columns that can do without them: `yes` becomes false and
// `Twine` an empty list. The name is required, so `{}` there refuses the row. Row 2 brings only
// its key and stays as stored, because its id is in the list, while row 5 is absent from it and is
// deleted. The null entry is treated as a row without a key.
it('keeps the fitting rows of a large write and names the others', () => {
  store([booth(2, 'Stored'), booth(5)]);
  const odd = {
    booth: 7,
    featured: 'yes',
    industry: {},
    categories: ['Rope', null],
    subcategories: 'Twine',
  };
  const rows = [booth(1, 'Rope', odd), {exhibitorid: 2}, {...booth(3), name: {}}, null];
  const refused = storeFittingRows(ExhibitorModel, rows as object[], {deleteMissing: true});
  expect(exhibitors()).toEqual([
    [1, 'Rope'],
    [2, 'Stored'],
  ]);
  const kept = {booth: '7', featured: false, industry: null, categories: ['Rope'], subcategories: []};
  expect(findRow(ExhibitorModel, 1)).toMatchObject(kept);
  expect(refused).toEqual([
    {index: 2, cause: "Exhibitor.name can't hold a object"},
    {index: 3, cause: 'Exhibitor.exhibitorid is missing'},
  ]);
});

// The 9 is ignored, so row 1 keeps its key, and id 7 matches no row and changes nothing. A new
// name has to renew `_normName` as well, or sorting by it would go by the old name.
it('changes one row by its key, never the key itself', () => {
  store([booth(1), booth(2)]);
  updateRealmObjectWithID(ExhibitorModel, 1, {exhibitorid: 9, name: 'NEW', unknown: 1});
  updateRealmObjectWithID(ExhibitorModel, 7, {name: 'nobody'});
  expect(exhibitors()).toEqual([
    [1, 'NEW'],
    [2, 'Rope'],
  ]);
  expect(findRow(ExhibitorModel, 1)?._normName).toBe('new');
  expect(() => updateRealmObjectWithID(ExhibitorModel, 1, {name: {}})).toThrow();
});

// The second `store` runs in a savepoint: row 3 has no name, so row 2 is undone with it. The error
// is caught inside `createRealmObjects`, so the outer transaction still commits row 1. In `fails`
// the error reaches the outer transaction, whose rollback brings the deleted row back. A
// transaction left open would turn later writes into savepoints that are never committed.
it('undoes a failed transaction, and a failed call inside one alone', () => {
  safeRealmTransaction(() => {
    store([booth(1)]);
    store([booth(2), {exhibitorid: 3}]);
  });
  expect(exhibitors()).toEqual([[1, 'Rope']]);
  const fails = () => {
    deleteRows(ExhibitorModel);
    throw new Error('no');
  };
  expect(() => safeRealmTransaction(fails)).toThrow('no');
  expect(exhibitors()).toEqual([[1, 'Rope']]);
  expect(openRealmInstance().isInTransaction).toBe(false);
});

describe('a query', () => {
  type Query = RowQuery<RowOf<typeof ExhibitorModel>>;
  // Runs after the outer `beforeEach` has emptied the tables. The rows differ where a case needs
  // it: row 3 has no booth, the booth of row 2 begins with a space, and its category differs from
  // that of row 1 only in letter case.
  beforeEach(() =>
    store([
      booth(1, 'Zeta', {booth: 'A1', categories: ['Rope', 'Tar'], displayorder: 3}),
      booth(2, 'ÉCOLE 100%', {booth: ' B', featured: 1, categories: ['rope']}),
      booth(3, 'abc_d', {displayorder: 2, about: 'Straße und ΑΘΗΝΑ'}),
      booth(4, 'Fox', {booth: 'a10', isactive: 0}),
    ]),
  );

  // An undefined id must find nothing, not everything. `above` and `below` leave out their limits,
  // so 1 and 4 give 2 and 3. `Ta` doesn't match `Tar`, since entries of a list are compared whole.
  // A row without a booth counts as not beginning with a space, so row 3 is found. By names,
  // `école` has to come between `abc_d` and `fox`, whereas plain code order would put it after
  // `zeta`. As a wildcard, `%` would match every row.
  it.each<[string, Query, number[]]>([
    ['equal', {where: {name: 'Zeta', featured: false}}, [1]],
    ['a flag', {where: {isactive: true}}, [1, 2, 3]],
    ['a missing id', {where: {exhibitorid: undefined}}, []],
    ['above and below', {where: {exhibitorid: {above: 1, below: 4}}}, [2, 3]],
    ['empty', {where: {booth: {isEmpty: true}}}, [3]],
    ['a list of keys', {where: {exhibitorid: {isIn: [4, 1, 9]}}}, [1, 4]],
    ['an empty list of keys', {where: {exhibitorid: {isIn: []}}}, []],
    ['a list of texts', {where: {name: {isIn: ['Fox', "x' OR 1=1"]}}}, [4]],
    ['one of a list column, whole and in its letter case', {where: {categories: {holdsOneOf: ['Rope', 'Ta']}}}, [1]],
    ['an ending', {where: {booth: {endsWith: '1'}}}, [1]],
    ['no such beginning', {where: {booth: {beginsNotWith: ' '}}}, [1, 3, 4]],
    ['either condition', {where: {isactive: true, anyOf: [{name: 'Fox'}, {featured: true}]}}, [2]],
    ['a text in any alphabet', {where: {contains: {text: 'αθηνα', columns: ['name', 'about']}}}, [3]],
    ['a text whatever its case', {where: {contains: {text: 'école', columns: ['name']}}}, [2]],
    ['"%" as a plain character', {where: {contains: {text: '%', columns: ['name', 'booth']}}}, [2]],
    ['"_" as a plain character', {where: {contains: {text: 'C_D', columns: ['name']}}}, [3]],
    ['the order of names', {order: ['_normName']}, [3, 2, 4, 1]],
    ['several orders', {order: ['featured desc', 'displayorder desc', 'name']}, [2, 1, 3, 4]],
    ['empty values first', {order: ['booth'], limit: 2}, [3, 2]],
  ])('finds %s', (_case, query, ids) => {
    // The order is compared as well, so cases without an `order` expect ascending keys.
    expect(findRows(ExhibitorModel, query).map(row => row.exhibitorid)).toEqual(ids);
  });

  // `100% b` must find nothing: the name of row 2 ends in `100%` and its booth is ` B`, which
  // would join into a match without the line break between columns. The second `store` raises the
  // table's version, so the next search reads the rows again: row 2 is no longer active, and row 3
  // now matches by its new name.
  it('searches the texts of the rows as they are now', () => {
    const find = createKeySearch(ExhibitorModel, {where: {isactive: true}, columns: ['name', 'about', 'booth']});
    expect(['ÉCOLE', 'αθηνα', 'a1', '100% b'].map(find)).toEqual([[2], [3], [1], []]);
    store([booth(5, 'Ecole'), {exhibitorid: 2, isactive: false}, {exhibitorid: 3, name: 'A1 école'}]);
    expect(['école', 'a1'].map(find)).toEqual([
      [3, 5],
      [1, 3],
    ]);
  });

  // The priorities 9 and 10 show that numbers are compared, as texts would put `10` before `9`.
  // The empty list is stored as `{}`, so sponsor 3 has no priority and comes first.
  it('sorts by a member of a record', () => {
    const sponsor = (sponsorid: number, priorityindex?: number) => ({
      ...{sponsorid, categoryid: 1, name: 'S', featured: false, category_details: {priorityindex}},
    });
    const withoutDetails = {...sponsor(3), category_details: []};
    createRealmObjects(SponsorModel, [sponsor(1, 10), sponsor(2, 9), withoutDetails], 'sponsorid');
    const rows = findRows(SponsorModel, {order: ['category_details.priorityindex']});
    expect(rows.map(row => row.sponsorid)).toEqual([3, 2, 1]);
  });

  // The rows go in with the highest id first, so an ascending result comes from the sort and not
  // from the order of insertion. `above` the middle id must find the last one alone, without the
  // middle one itself.
  it('compares ids beyond the safe whole numbers exactly', () => {
    const chat = ChatModel.generate({chatthreadid: 5, receiverid: 2, message: ''});
    const ids = [0, 10000, 20000].map(more => chat.chatid + more);
    createRealmObjects(
      ChatModel,
      [...ids].reverse().map(chatid => ({...chat, chatid})),
    );
    expect(findRows(ChatModel, {order: ['chatid']}).map(row => row.chatid)).toEqual(ids);
    expect(findRows(ChatModel, {where: {chatid: {above: ids[1]}}}).map(row => row.chatid)).toEqual([ids[2]]);
  });
});

// Without an `order`, the limit of 1 removes the row inserted first, `a`. The update reaches `b`
// alone, so `searchtext` of `c` stays null.
it('changes and deletes by condition, the oldest first', () => {
  createRealmObjects(AnalyticsModel, [{screen: 'a'}, {screen: 'b'}, {screen: 'c', type: 'search'}]);
  updateRows(AnalyticsModel, {where: {screen: 'b'}}, {searchtext: "'"});
  deleteRows(AnalyticsModel, {limit: 1});
  expect(findRows(AnalyticsModel).map(row => [row.screen, row.type, row.searchtext])).toEqual([
    ['b', 'entry', "'"],
    ['c', 'search', null],
  ]);
});

// The column has to be absent from the row, not present with null.
it('leaves out the columns that a query does without', () => {
  createRealmObjects(KioskUserModel, [KioskUserModel.generate({appuserid: 1, eventid: 1})], 'appuserid');
  expect(findRows(KioskUserModel, {without: ['metadata'], limit: 1})[0]).not.toHaveProperty('metadata');
});

// The second write brings only the token and `leadform`, so the other members must survive from
// the first. One expected entry also means that no second row was added.
it('keeps one offline lead per code', () => {
  const lead = {appuserid: 1, eventid: 2, token: 'x', addedon: 1904908942000};
  createRealmObjects(OfflineLeadModel, [lead], 'token');
  createRealmObjects(OfflineLeadModel, [{token: 'x', leadform: '[]'}], 'token');
  expect(findRows(OfflineLeadModel)).toMatchObject([{...lead, leadform: '[]'}]);
});
