/*
 * Runs the parser and the evaluation of filters together over six fixed rows. An accepted text is
 * judged by the ids of the rows that remain, a malformed one by the start of the error message.
 */
import {meets, parseFilter} from './filter';

/**
 * The rows mix the forms a cell can take: `isactive` is true, false, 1 or 0, some cells are null,
 * and the status of row 6 looks like filter syntax although it is plain text.
 */
const rows = [
  {
    id: 1,
    eventid: 2417,
    status: 'accepted',
    user1: 9151,
    user2: 9152,
    isactive: true,
    parent: null,
    on: '2030-05-14 09:00:00',
  },
  {
    id: 2,
    eventid: 2417,
    status: 'cancelled',
    user1: 9151,
    user2: 9153,
    isactive: 1,
    parent: 1,
    on: '2030-05-14 08:59:59',
  },
  {
    id: 3,
    eventid: 2417,
    status: 'Scheduled',
    user1: 9154,
    user2: 9151,
    isactive: 0,
    parent: null,
    on: '2030-05-15 00:00:00',
  },
  {id: 4, eventid: 2418, status: null, user1: 9160, user2: 9161, isactive: false, parent: 3, on: null},
  {
    id: 5,
    eventid: 2417,
    status: "o'hara@demo.test",
    user1: 9155,
    user2: 9156,
    isactive: 1,
    parent: 3,
    on: '2030-05-13 10:00:00',
  },
  {
    id: 6,
    eventid: 2417,
    status: 'a)OR(1=1',
    user1: 9155,
    user2: 9156,
    isactive: 1,
    parent: 3,
    on: '2030-05-13 10:00:00',
  },
];

// `status!=accepted` also finds row 4, whose status is null.
it.each([
  ['(eventid=2418)', [4]],
  ['((eventid=2417)AND(status!=cancelled)AND((user1=9151)OR(user2=9151)))', [1, 3]],
  ['((eventid=2417)AND(id IN (2,3, 4)))', [2, 3]],
  ['((isactive=1)AND(parent IS NULL))', [1]],
  ['((eventid=2417)AND((on >= 2030-05-14 09:00:00)OR(parent=1)))', [1, 2, 3]],
  ['(isactive=1)AND(eventid=2417)AND(on > 2030-05-14 08:59:59)', [1]],
  ['((eventid=2417)AND((user1=9155)))', [5, 6]],
  ["((eventid=2417)AND(status='O''Hara@demo.test'))", [5]],
  ["((status CONTAINS 'a)OR(1=1')OR(status CONTAINS 'xyz'))", [6]],
  ["(status CONTAINS 'SCHED')", [3]],
  ['(status!=accepted)', [2, 3, 4, 5, 6]],
  ['(user2 IN (:USER_ID))', [1, 2]],
  ['(id=1)OR(id=2)AND(status=accepted)', [1]],
  ["(user1='none')", []],
  ['(unknown=1)', []],
])('%s', (filter, ids) => {
  // `:USER_ID` stands for two people here, so `user2 IN (:USER_ID)` finds row 1 through 9152 and
  // row 2 through 9153.
  const condition = parseFilter(filter);
  expect(rows.filter(row => meets(row, condition, [9152, 9153])).map(row => row.id)).toEqual(ids);
});

// The last text is refused at its 51st parenthesis by the limit on nesting.
it.each([
  "((eventid=2417)AND(name='x)",
  'eventid=2417',
  '(eventid=2417',
  '(eventid=2417))',
  '(eventid=2417)XOR(id=1)',
  '(eventid==2417)',
  '(id IN ())',
  "(status='a' OR 1=1)",
  '(status=o.hara@demo.test)',
  '',
  '('.repeat(5000),
])('refuses %.40s', filter => expect(() => parseFilter(filter)).toThrow('The filter cannot be read'));
