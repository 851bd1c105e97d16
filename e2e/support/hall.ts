import {defaultSettings} from '../../server/settings';
import {World} from '../../server/World';

export type Listener = {email: string | null; appuserid: number};

/** The first of those whom the demo server makes up: the same people at every start. */
export function listeners(count: number): Listener[] {
  const {db} = new World({...defaultSettings, apiKey: '', attendees: count});
  return db.appuser.filter(({eventid, appuserid}) => eventid === 2417 && appuserid >= 9211).slice(0, count);
}

/** Signs somebody in, who then votes twice, asks and likes, all at once. Gives the statuses of the replies in their order. */
export async function takePart(
  {base, apiKey, passcode}: {base: string; apiKey: string; passcode: string},
  {email, appuserid}: Listener,
  place: number,
): Promise<number[]> {
  const call = async (session: string, path: string, body: object) => {
    const headers = {
      'Content-Type': 'application/json',
      'X-DreamFactory-Api-Key': apiKey,
      'X-APP-INSTANCE-ID': `android.${session.slice(0, 6) || 'new'}`,
      'X-DreamFactory-Session-Token': session,
      eventid: '2417',
    };
    const reply = await fetch(`${base}/api/${path}`, {method: 'POST', headers, body: JSON.stringify(body)});
    return {status: reply.status, body: (await reply.json()) as Record<string, unknown>};
  };
  const {body} = await call('', 'magicemail', {email, source: 'peer', apcode: passcode, eventid: 2417});
  const {session_token: session} = body.token as {session_token: string};
  const write = (table: string, row: object) =>
    call(session, `morvella/_table/${table}`, {eventid: 2417, resource: [{eventid: 2417, ...row}]});
  const vote = () =>
    write('poll_results', {pollid: 3403, appuserid, choice: place % 3 ? 'The slim one' : 'The round one'});
  const replies = await Promise.all([
    vote(),
    vote(),
    write('live_qa', {sessionid: 2001, question: `Is ${place} a lucky number?`, questionedby: appuserid}),
    write('live_qa_likes', {qaid: 3501, likedby: appuserid, icon: '-'}),
  ]);
  return replies.map(({status}) => status).sort();
}
