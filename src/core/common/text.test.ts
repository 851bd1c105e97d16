/*
 * Fixes the behaviour of the text helpers by tables of input and expected output, from validation
 * and markup to numbers, colours, queries and links. The edge cases matter most here: several
 * helpers hand back unchanged what they can't interpret, and a change to a pattern shows up first
 * in those rows.
 */
import * as text from './text';

// Numbers and booleans count as content even when falsy; lists and records count by whether they
// have keys.
it.each<[unknown, boolean]>([
  [' \n', false],
  ['a', true],
  [0, true],
  [false, true],
  [null, false],
  [undefined, false],
  [[], false],
  [{}, false],
  [[0], true],
])('tells whether %j holds anything', (value, expected) => expect(text.isHavingContent(value)).toBe(expected));

// The bracketed form checks only the count of digits, so 300 passes. A domain needs a dot and an
// ending of at least two letters.
it.each([
  ['ana.ferreira+x@mail.demo.test', true],
  ['"ana f"@demo.test', true],
  ['ana@[300.1.1.1]', true],
  ['ana..f@demo.test', false],
  ['ana@demo', false],
  ['ana@demo.t', false],
  ['ana @demo.test', false],
])('tells whether %s is an e-mail address', (email, expected) => expect(text.isValidEmail(email)).toBe(expected));

// A leading zero is refused, since each group must be "0" or start with 1 to 9.
it.each([
  ['192.168.0.10', true],
  ['192.168.01.10', false],
  ['256.1.1.1', false],
  ['1.1.1', false],
  [undefined, false],
])('tells whether %s is a printer address', (address, expected) => {
  expect(text.isValidIPv4(address)).toBe(expected);
});

it('finds a scanned code by its ending, but not by an empty one', () => {
  expect(text.equalsOrEndsWith('https://x.test/?q=A7', 'B', '=A7')).toBe(true);
  // The sign before the ending is "-", so "12" stands as a number of its own. In "HMF-112" it is a
  // digit in front of a digit, and the ending is refused.
  expect(text.equalsOrEndsWith('HMF-12', 'B', 12)).toBe(true);
  expect(text.equalsOrEndsWith('12', 'B', 12)).toBe(true);
  expect(text.equalsOrEndsWith('HMF-112', 'B', 12)).toBe(false);
  expect(text.equalsOrEndsWith('HMF-12', 'B', '')).toBe(false);
  expect(text.equalsOrEndsWith(undefined, 'B', 'B')).toBe(false);
});

// Pieces are compared whole after trimming, so "12" does not share a value with "1,2". Two empty
// pieces do count as common.
it.each([
  ['12, 15', '3,15', true],
  ['12,', '3,', true],
  ['12', '1,2', false],
])('compares the lists %j and %j', (a, b, expected) => expect(text.hasCommonValue(a, b)).toBe(expected));

// An "&amp;" in front of a name and "=" is kept as "&" to save the link, while others vanish.
// "<de>" goes because the text also closes it, whereas "<id>" is never closed and stays. An
// unfinished "<b" stays too.
it.each([
  ['One</br>two<br/>three <b\nclass="x">four</b>', 'One\ntwothree four'],
  ['A&nbsp;&#39;&#x2f;B &Amp; C & D', 'AB &Amp; C & D'],
  ['Ernst &young, r&d; ?day=2&hall=3&lt=4', 'Ernst &young, r&d; ?day=2&hall=3&lt=4'],
  ['1 < 2 &lt; <b', '1 < 2  <b'],
  ['https://x.test/?a=1&amp;b=2&amp;c R&amp;D', 'https://x.test/?a=1&b=2c RD'],
  ['Ask for <surname>, report_<date>.pdf or <id>', 'Ask for <surname>, report_<date>.pdf or <id>'],
  ['<de>Nur <i>hier</i></de>', 'Nur hier'],
  ['<caption>Halls</caption><colgroup><col width="9"></colgroup><td>A', 'HallsA'],
  ['I <3 it -> 5 < 6 > 4, ana <ana@x.test><o:p></o:p>', 'I <3 it -> 5 < 6 > 4, ana <ana@x.test>'],
])('strips %j', (html, expected) => expect(text.parseHTML(html)).toBe(expected));

// A dot can't be part of the scheme here, so the colon in "x.test:8080" is not mistaken for the
// end of one.
it.each([
  ['www.x.test/agenda?from=10:30', 'https://www.x.test/agenda?from=10:30'],
  ['x.test:8080', 'https://x.test:8080'],
  ['mailto:ana@demo.test', 'mailto:ana@demo.test'],
])('makes %s a whole address', (address, expected) => expect(text.withScheme(address)).toBe(expected));

it('shapes texts for display', () => {
  expect(text.compactText('a\r\n\n\rb\nc')).toBe('a b c');
  // The lookup knows only user 7; the token of the other stays as it was.
  expect(text.replaceMentions('<&#;7;#&> met <&#;8;#&>', id => (id === '7' ? 'Ana' : undefined))).toBe(
    '@Ana met <&#;8;#&>',
  );
  // The two blanks at the end come from the two extras, which are empty by default.
  expect(text.composeNotFoundText('Speakers')).toEqual({title: 'No Speakers Found', subtitle: 'Speakers  '});
  // 11 to 13 and 112 take "th" because their tens digit is 1, whatever the last digit says.
  expect([1, 2, 3, 4, 11, 12, 13, 21, 112, 122].map(text.ordinal_suffix_of).join()).toBe(
    '1st,2nd,3rd,4th,11th,12th,13th,21st,112th,122nd',
  );
});

// Without a dot the whole domain is shown. Without a name in front of the "@" there is nothing to
// mask, and the text comes back as it is.
it.each([
  ['ana@mail.demo.test', 'a*****@***.demo.test'],
  ['ana@demo', 'a*****@***.demo'],
  ['ana', 'a*****@***.'],
  ['@demo.test', '@demo.test'],
  [null, null],
])('masks %s', (email, expected) => expect(text.encryptEmail(email)).toBe(expected));

// The sign is dropped before scaling. A given unit fixes where scaling ends: 1500 in "M" is
// 0.0015, which two decimals round to 0. Without one it ends at "T" at the latest.
it.each([
  [999, undefined, '999'],
  [-1500, undefined, '1.5K'],
  [1000000, undefined, '1M'],
  [1000000, 'K', '1,000K'],
  [1500, 'M', '0M'],
  [2.5e15, undefined, '2,500T'],
] as const)('writes %d with the unit %s', (value, unit, expected) => {
  expect(text.numberFormatter('en', unit).format(value)).toBe(expected);
});

it('counts for statistics', () => {
  // Both limits are exclusive, so 1000 stays plain and 1000000 is still written in thousands.
  expect([999, 1000, 1500, 1000000, 3600000].map(text.stringForStat).join(' ')).toBe('999 1000 1.5K 1000.0K 3.6M');
});

// Three digits are doubled, "f" to "ff". A name such as "red" is not hexadecimal and gets the
// fallback colour, as null does.
it.each([
  ['#1e5efb', '30, 94, 251'],
  ['fff', '255, 255, 255'],
  ['red', '16, 94, 251'],
  [null, '16, 94, 251'],
])('reads the colour %s', (hex, expected) => expect(text.hexToRgb(hex)).toBe(expected));

// 10 is the single digit "a", so it needs the zero in front.
it('writes a colour in hexadecimal', () => expect(text.rgbToHex('10, 94, 251')).toBe('#0a5efb'));

it('makes ids of their own', () => {
  const ids = Array.from({length: 50}, text.uuidv4);
  expect(new Set(ids).size).toBe(50);
  // The third group starts with a fixed 4. The fourth starts with 8 to b, since its first digit
  // keeps two free bits and has the 8 set.
  for (const id of ids) expect(id).toMatch(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/);
});

it('writes and reads queries', () => {
  // Nested keys go in brackets that are not encoded themselves; only the values are.
  expect(text.jsonToURLEncoded({filter: '(a=1)', limit: 10, ids: [1, {b: 'é'}]})).toBe(
    'filter=(a%3D1)&limit=10&ids[0]=1&ids[1][b]=%C3%A9',
  );
  // The later "a" wins, and what follows its second "=" is dropped. A "+" is not read as a blank,
  // and the broken "50%" stays.
  expect(text.queryToJson('a=1&b&c=x%20y+z&a=2=3&d=50%')).toEqual({a: '2', b: '', c: 'x y+z', d: '50%'});
  expect(text.getTokenFromCode('https://x.test/?token=A7&b=1')).toBe('A7&b=1');
  expect(text.getTokenFromCode('A7')).toBe('A7');
});

// Only the first placeholder is filled. A seocode with a dot also swallows the domain up to the
// next "/", but in the last row no domain follows the placeholder.
it.each([
  ['https://###SEOCODE###.morvella.test/t/###SEOCODE###', 'harbour', 'https://harbour.morvella.test/t/###SEOCODE###'],
  ['https://###SEOCODE###.morvella.test/t/', 'forum.example', 'https://forum.example/t/'],
  ['https://morvella.test/t/###SEOCODE###/', 'forum.example', 'https://morvella.test/t/forum.example/'],
])('puts the event into %s', (template, seocode, expected) => {
  expect(text.replaceSEOCODEinURL(template, seocode)).toBe(expected);
});

// A handle with a "/" counts as a whole link already. Instagram gets just the encoded name, and an
// unknown kind keeps even its blanks.
it.each([
  ['twitter', ' @someone ', 'http://twitter.com/someone'],
  ['instagram', ' @someone ', '%40someone'],
  ['whatsapp', '+1 202-555', 'https://wa.me/1202555'],
  ['linkedin', 'https://www.linkedin.com/in/a', 'https://www.linkedin.com/in/a'],
  ['company', ' Tidewell ', ' Tidewell '],
])('links the %s handle %j', (kind, handle, expected) => {
  expect(text.getSocialMediaLinkForHandle(kind, handle)).toBe(expected);
});

// The tags, their attributes and the other language survive the edit. A text without language tags
// is replaced as a whole.
it.each([
  ['<en>Rope</en><fr>Corde</fr>', '<en>Twine</en><fr>Corde</fr>'],
  ['<fr>Corde</fr> <EN lang="x">Rope</EN>', '<fr>Corde</fr> <EN lang="x">Twine</EN>'],
  ['Rope', 'Twine'],
  ['', 'Twine'],
])('edits %s in the current language alone', (whole, expected) => {
  expect(text.replaceCurrentLanguageContent(whole, 'Twine')).toBe(expected);
});
