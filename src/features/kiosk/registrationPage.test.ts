/*
 * Checks which page messages count as a registration: the sender's host must equal the host of a
 * listed address, and the id must be a positive whole number, given as a number or as digits.
 */
import {registeredAttendee} from './registrationPage';

/**
 * Paths play no part in the comparison, so a message from /done still matches /harbour.
 */
const hosts = ['https://register.test/harbour', 'https://forms.test/7'];

it.each([
  ['the registration', 'https://register.test/done', {appuserid: 9301}, 9301],
  ['where its link led', 'https://forms.test', {appuserid: '9301'}, 9301],
  ['a page of another host', 'https://evil.test', {appuserid: 9301}, undefined],
  ['a host that only begins alike', 'https://register.test.evil.test', {appuserid: 9301}, undefined],
  ['a page without an address', 'null', {appuserid: 9301}, undefined],
  ['a value that is no id', 'https://register.test', {appuserid: '5)OR(1=1'}, undefined],
  ['a message about something else', 'https://register.test', {type: 'sso'}, undefined],
])('hears %s', (_case, address, message, id) =>
  expect(registeredAttendee({address, data: JSON.stringify(message)}, hosts)).toBe(id),
);
