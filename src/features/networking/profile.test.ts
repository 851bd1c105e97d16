import {type ChatThreadRecord} from '@/core/records/socialRecords';
import {answerText} from './answerText';
import {connectionStep} from './connection';

const SAM = 7;
const ME = 1;
const thread = (newrequesterstatus: ChatThreadRecord['newrequesterstatus'], newrequesterid: number) => ({
  newrequesterstatus,
  newrequesterid,
});

it.each([
  ['nobody has asked yet', {}, 'ask'],
  ['the event asks for no approval', {needsApproval: false}, 'talk'],
  ['the user has asked', {thread: thread('requested', ME)}, 'wait'],
  ['the other one has asked', {thread: thread('requested', SAM)}, 'answer'],
  ['both agreed', {thread: thread('accepted', SAM)}, 'talk'],
  ['one refused, and may be asked again', {thread: thread('denied', SAM)}, 'ask'],
  ['the user has no messages', {hasMessages: false, thread: thread('accepted', SAM)}, 'none'],
])('tells what comes next when %s', (_case, given, expected) => {
  expect(connectionStep({userid: SAM, hasMessages: true, needsApproval: true, ...given})).toBe(expected);
});

const options = [
  {text: '<en>Rowing</en><fr>Aviron</fr>', value: 'row'},
  {text: 'Tarring', value: 'tar'},
];

it.each([
  ['a text', {value: 'Old wood'}, 'Old wood'],
  ['a number', {value: 0}, '0'],
  ['nothing', {value: null}, ''],
  ['an option by its text', {value: 'row', options}, 'Rowing'],
  ['an option that is gone', {value: 'sail', options}, ''],
  ['several options', {value: ['row', 'gone', 'tar'], options}, 'Rowing, , Tarring'],
  ['several options in one text', {key: 'checkboxes', value: 'row,tar', options}, 'Rowing, Tarring'],
  ['a list without options', {value: ['a', 'b'], options: []}, 'a, b'],
  ['a local day', {key: 'datepicker', value: '2030-05-12'}, 'May 12, 2030'],
  ['a period', {key: 'datepicker', value: '2030-05-12 - 2030-06-01'}, 'May 12, 2030 - Jun 1, 2030'],
])('writes %s', (_case, field, expected) => expect(answerText(field)).toBe(expected));
