/*
 * Checks which actions entryActions offers, and in which order, for people expected, present or
 * gone under three access modes.
 */
import {entryActions} from './entryActions';

const expected = {userid: 1, type: 'rsvp'} as const;
const here = {id: 5, userid: 1, type: 'sessioncheckin', createdon: '2030-05-14 08:58:00', checkouton: null} as const;
/**
 * Only checkouton differs from here, so a changed answer comes from the checkout alone.
 */
const gone = {...here, checkouton: '2030-05-14 09:58:00'};

it.each([
  ['all', expected, ['checkin']],
  ['all', here, ['checkout', 'reset']],
  ['all', gone, ['reset']],
  ['checkin', expected, ['checkin']],
  ['checkin', here, []],
  ['checkout', expected, []],
  ['checkout', here, ['checkout']],
  ['checkout', gone, []],
] as const)('offers to staff with the right "%s" what fits %j', (accessMode, entry, actions) =>
  expect(entryActions(entry, accessMode)).toEqual(actions),
);
