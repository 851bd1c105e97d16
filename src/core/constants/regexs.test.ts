/*
 * Checks what the text patterns find, what they leave out, and that long runs of one sign do not
 * slow them down. The single patterns are tried first, then the combined one, whose group numbers
 * tell the kinds of match apart.
 */
import {APP_ATTRIBUTED_REGEX, APP_REGEXS} from './regexs';

// With a global pattern `match` returns every hit, or null without one. The long account number
// gives null because a phone match may neither start nor end beside another digit.
it.each([
  ['hashtag', '#one two\n#three a#no', ['#one', '#three']],
  ['hashtag', '#café, #مؤتمر_٢، #no-go', ['#café', '#مؤتمر_٢', '#no']],
  ['phone', 'call +49 555-123-4567 or (555)1234567, not 12345', ['+49 555-123-4567', '(555)1234567']],
  ['phone', 'on +49 151 23456789 or +33 6 12 34 56 78, 5 pm', ['+49 151 23456789', '+33 6 12 34 56 78']],
  ['phone', '0151 23456789 and DE89370400440532013000', null],
  ['email', 'to a.b+c@d-e.test, not a@b', ['a.b+c@d-e.test']],
  ['url', 'see https://x.test/a?b=c#d, www.y.test', ['https://x.test/a?b=c#d', 'www.y.test']],
  ['url', 'On www.x.test:8080/#day-2.', ['www.x.test:8080/#day-2']],
  ['url', 'Here (https://x.test/@38.76,-9.09,17z)!', ['https://x.test/@38.76,-9.09,17z']],
  ['url', 'https://x.test/in?to=https://y.test/é_(b)...', ['https://x.test/in?to=https://y.test/é_(b)']],
  ['url', 'at 10:30, hall:north, awww.no', null],
] as const)('finds every %s', (kind, text, found) => expect(text.match(APP_REGEXS[kind])).toEqual(found));

it.each(['a', '1', '@', '.', '(', '<', '#', 'www.', 'a@', 'a.', 'http:('])(
  'is soon done with a text full of "%s"',
  sign => {
    const text = sign.repeat(300_000);
    // Removing matches can only shorten the text, so the point is that the call ends soon.
    // Rescanning the rest from each of 300,000 letters would take about 45 billion steps.
    expect(text.replace(APP_ATTRIBUTED_REGEX, '').length).toBeLessThanOrEqual(text.length);
  },
);

it('tells the touchable parts of a text apart by their groups', () => {
  const text = '<&#;42;#&> wrote a@b.test, +1 555 123 4567, https://x.test and #hello';
  // Groups 6 to 9 lie inside the address, so one more group there would move the hashtag from 10.
  // `toEqual` ignores undefined fields, so each expected record lists only the groups that
  // matched.
  const groups = [...text.matchAll(APP_ATTRIBUTED_REGEX)].map(
    ({1: mention, 2: id, 3: email, 4: phone, 5: url, 10: tag}) => ({
      ...{mention, id, email, phone, url, tag},
    }),
  );
  expect(groups).toEqual([
    {mention: '<&#;42;#&>', id: '42'},
    {email: 'a@b.test'},
    {phone: '+1 555 123 4567'},
    {url: 'https://x.test'},
    {tag: '#hello'},
  ]);
});
