/*
 * Checks which sentence a notification gets and how its placeholders are filled.
 */
import {notificationTextForNotification} from './notificationText';

/**
 * In a plain replacement string '$&' would bring back the matched placeholder, so it shows that
 * the text goes in literally. The second {TEXT} shows that only the first is filled.
 */
const base = {notificationid: 1, notificationtext: '{USERNAME} wrote {TEXT} and {TEXT}', relatedtext: 'aye $& aye'};

// Each row is laid over the base. A string must equal the whole sentence, a pattern need only
// occur in it.
it.each([
  ['a known kind', {type: 'sociallike'}, 'reacted to your post in the social feed.'],
  [
    'a reply in a community, its text as it is',
    {type: 'communitycomment', typekey: 'replied-text'},
    "replied 'aye $& aye' in Knots.",
  ],
  ['a refinement that nobody knows', {type: 'communitycomment', typekey: 'sung'}, 'wrote aye $& aye and {TEXT}'],
  [
    'a question in the own session',
    {type: 'session', extrainfo: {associatedtype: 'liveqa'}},
    /your session 'aye \$& aye'/,
  ],
  ['a session without a question', {type: 'session'}, 'wrote aye $& aye and {TEXT}'],
  ['something removed, whatever it was', {type: 'sociallike', typekey: 'deleted'}, /deleted or removed by the admin/],
])('tells of %s', (_case, notification, expected) =>
  expect(notificationTextForNotification({...base, ...notification}, 'Knots')).toEqual(
    typeof expected === 'string' ? expected : expect.stringMatching(expected),
  ),
);
