/*
 * Runs a chain of POST, PATCH and DELETE calls against one test server, compares each whole reply,
 * and then checks that three malformed writes get status 400. The steps share the server's rows:
 * ids 5504 to 5506, handed out by the two POSTs, are the ones later steps change and delete, so
 * their order matters.
 */
import {startTestServer} from '../startTestServer';

const table = 'api/morvella/_table/appuser_notes';
const note = (text: string) => ({appuserid: 9151, note: text});

/** The eight shapes of a write, each on top of the one before it. */
it('answers each shape of a write as the app expects it', async () => {
  const {signIn} = startTestServer();
  const ana = await signIn('ana');
  // Conversions are pinned too: the text '1201' comes back as the number 1201, the extra
  // `nonsense` does not fail the call, and a null note reads back as ''. A filter that meets no
  // row answers an empty list with status 200.
  const steps: [method: string, path: string, body: Record<string, unknown>, reply: unknown][] = [
    [
      'POST',
      table,
      {resource: [note('a'), note('b')], fields: 'note'},
      {
        resource: [
          {id: 5504, note: 'a'},
          {id: 5505, note: 'b'},
        ],
      },
    ],
    ['POST', `${table}/?fields=id,note`, {resource: note('c')}, {resource: [{id: 5506, note: 'c'}]}],
    [
      'PATCH',
      `${table}/5504?fields=note,speakerid`,
      {note: 'a2', speakerid: '1201', nonsense: 1},
      {id: 5504, note: 'a2', speakerid: 1201},
    ],
    [
      'PATCH',
      `${table}?fields=note`,
      {
        resource: [
          {id: 5504, note: 'a3'},
          {id: 5505, note: null},
        ],
      },
      {
        resource: [
          {id: 5504, note: 'a3'},
          {id: 5505, note: ''},
        ],
      },
    ],
    [
      'PATCH',
      `${table}?fields=note`,
      {resource: [{note: 'all'}], filter: '(id IN (5505,5506))'},
      {
        resource: [
          {id: 5505, note: 'all'},
          {id: 5506, note: 'all'},
        ],
      },
    ],
    ['PATCH', table, {resource: [{note: 'x'}], filter: '(id=1)'}, {resource: []}],
    ['DELETE', table, {ids: [5504]}, {resource: [{id: 5504}]}],
    ['DELETE', table, {filter: "((appuserid=9151)AND(note='all')AND(id=5505))"}, {resource: [{id: 5505}]}],
    ['DELETE', `${table}/5506`, {}, {id: 5506}],
  ];
  for (const [method, path, body, reply] of steps) {
    expect(await ana.call(method, path, body)).toEqual({status: 200, type: 'application/json', body: reply});
  }
  // In turn: a delete that names no rows, a text where a number belongs, and a `resource` that is
  // no row.
  const refused = [
    await ana.call('DELETE', table, {}),
    await ana.call('PATCH', `${table}/5501`, {speakerid: 'many'}),
    await ana.call('POST', table, {resource: 'text'}),
  ];
  expect(refused.map(reply => reply.status)).toEqual([400, 400, 400]);
  // Rows 5504 to 5506 are gone again, and the refused calls added none.
  expect((await ana.call('GET', `${table}?fields=id&filter=(eventid=2417)`)).body).toEqual({
    resource: [{id: 5501}, {id: 5502}, {id: 5503}],
  });
});
