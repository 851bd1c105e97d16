/*
 * Runs the record helpers on small hand-made lists. Several of them work in place, so the tests
 * look at the list or entry that was passed in as well as at what is returned. The attendee search
 * gets answers in both encoded and decoded form.
 */
import {type CommentRecord} from '@/core/records/socialRecords';
import * as helpers from './recordHelpers';

const comment = (commentid: number, parentid?: number) => ({commentid, parentid}) as CommentRecord;

// In the first case 3 moves behind 1, and 5 then stops at 3, which has the same parent, and so
// lands behind it. The text "1" is not the number 1, so that reply finds no comment and stays.
it.each([
  ['replies behind their comment', [comment(1), comment(2), comment(3, 1), comment(4), comment(5, 1)], [1, 3, 5, 2, 4]],
  ['a reply before its comment stays', [comment(2), comment(5, 1), comment(1)], [2, 5, 1]],
  ['text ids are other ids', [comment(1), comment(2), comment(3, '1' as never)], [1, 2, 3]],
])('threads comments: %s', (_case, comments, expected) => {
  expect(helpers.shuffleComments('commentid', comments)).toBe(comments);
  expect(comments.map(each => each.commentid)).toEqual(expected);
});

it('finds an entry of a sorted list by its exact key', () => {
  const list: {id: number | string}[] = [1, 3, 5, 8, 13].map(id => ({id}));
  for (const entry of list) expect(helpers.binarySearchObjectByKey(list, 'id', entry.id)).toBe(entry);
  // These miss below, between and above the entries. The text "5" compares like the number while
  // searching, but is not strictly equal to it, so it is no hit.
  for (const id of [0, 4, 20, '5']) expect(helpers.binarySearchObjectByKey(list, 'id', id)).toBeUndefined();
  expect(helpers.binarySearchObjectByKey([] as typeof list, 'id', 1)).toBeUndefined();
});

it('shows each reaction once', () => {
  const likes = ['-', 'a', 'a', 'b', 'c', 'd', 'e'].map(icon => ({icon}));
  // The second "a" is dropped before the list is cut to five, so "d" still gets in and only "e" is
  // left out.
  expect(helpers.getLikeIcons(likes)).toEqual(['-', 'a', 'b', 'c', 'd']);
  expect(helpers.getLikeIcons(undefined)).toEqual([]);
});

it('resets filters to their defaults', () => {
  const option = (key: string, selected: boolean) => ({key, value: key, selected});
  // The groups stand for a preset that exists, a group with usetags, whose options are emptied
  // even if that list is empty, and a preset that no option has, which leaves nothing selected.
  const groups = [
    {order: 1, title: 'Day', defaultSelectedKey: 'b', data: [option('a', true), option('b', false)]},
    {order: 2, title: 'Tags', defaultSelectedKey: 'a', usetags: [], data: [option('a', true)]},
    {order: 3, title: 'Track', defaultSelectedKey: 'x', data: [option('a', true)]},
  ];
  helpers.resetFilter(groups);
  expect(groups.map(group => group.data)).toEqual([[option('a', false), option('b', true)], [], [option('a', false)]]);
});

describe('the search among attendees', () => {
  // The answers are JSON text inside JSON text, so the search has to decode twice.
  const answers = (form_values: object) => JSON.stringify({form_values: JSON.stringify(form_values)});
  const rows = [
    {username: 'Ana Ferreira', email: null, metadata: null},
    {username: 'Otto', email: 'otto@tidewell.test', metadata: '{broken'},
    {username: 'Li', metadata: answers({Company: 'Tidewell', hall: 3})},
    {username: 'Mo', metadata: {form_values: '{"city":"Tidewell"}'}},
  ];
  // Otto is found by his address although his metadata can't be read. Mo's answer belongs to
  // "city", which no case names, so he is never found. A blank or missing text finds nobody.
  it.each([
    ['FERR', '-', ['Ana Ferreira']],
    [' tidewell ', '-', ['Otto']],
    ['tidewell', 'company, ,hall', ['Otto', 'Li']],
    ['3', 'hall', ['Li']],
    ['  ', 'company', []],
    [undefined, 'company', []],
  ])('finds %j in the answers %j', (text, keys, expected) => {
    expect(helpers.extractMatchesByName(rows, keys, text).map(row => row.username)).toEqual(expected);
  });

  it('stops at five', () => {
    let read = 0;
    // A search that read on after the fifth match would never return from this source.
    const endless = function* () {
      for (;;) yield {username: `Ana ${(read += 1)}`};
    };
    expect(helpers.extractMatchesByName(endless(), '', 'ana')).toHaveLength(5);
    expect(read).toBe(5);
  });
});

it('turns the product of a profile into a product', () => {
  const entry = {productid: 4, productimages: 'a.png<#pi>b.png'};
  // With clone the entry must stay as it was, which the check two lines below proves.
  const product = helpers.mapProductsJsonToProduct(entry, {clone: true});
  expect(product).toMatchObject({id: 4, title: '', image: 'a.png<#pi>b.png', images: ['a.png', 'b.png']});
  expect(entry).toEqual({productid: 4, productimages: 'a.png<#pi>b.png'});
  // A product that already has an id comes back as the same object. Only force maps it again, and
  // then the title is taken from producttitle.
  expect(helpers.mapProductsJsonToProduct(product)).toBe(product);
  expect(helpers.mapProductsJsonToProduct({...product, producttitle: 'Pump'}, {force: true}).title).toBe('Pump');
});
