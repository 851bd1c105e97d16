import {html, raw} from 'hono/html';

import {english, parsed} from '../domain/people';
import {type Call} from '../http/Call';
import {notFound} from '../http/Refusal';
import {guest, type Services} from '../http/services';
import {page} from '../pages/page';
import {scriptJson} from '../pages/scriptJson';
import {type AnyRow} from '../tables/Table';
import {signedIn} from './signIn';

/** The wallet pass of one of the caller's own tickets; the app hands it on unread. */
function walletPass(call: Call): AnyRow {
  const id = Number(call.request.params.id);
  const isOwn = call.db.ticketholders.find(row => row.ticketid === id && row.appuserid === call.me);
  if (!isOwn) throw notFound();
  const part = (content: object) => Buffer.from(JSON.stringify(content)).toString('base64url');
  return {response: `${part({alg: 'none'})}.${part({ticketid: id})}.demo`};
}

/** The page posts a session to the window around it, which must be one of the app's own. */
async function htmlReply({world}: Call, content: ReturnType<typeof page>): Promise<Response> {
  const frames = `frame-ancestors 'self' ${world.settings.allowOrigin ?? ''}`;
  const headers = {'Content-Type': 'text/html; charset=UTF-8', 'Content-Security-Policy': frames};
  return new Response(String(await content), {headers});
}

/** The sign-in page of another system: whoever stands before it picks an account. */
function authorize(call: Call): Promise<Response> {
  const settings = parsed<{sso?: {enabled?: boolean}}>(call.eventSettings.custom_settings, {});
  if (!settings.sso?.enabled) throw notFound();
  const chosen = call.number('account');
  if (chosen > 0) {
    const person = call.db.appuser.get(chosen);
    if (!person || person.eventid !== call.eventid) throw notFound();
    const message = scriptJson({type: 'sso', value: {token: signedIn(call, person)}});
    return htmlReply(
      call,
      page(
        'Signed in',
        html`<script>
          post(${raw(message)});
        </script>`,
      ),
    );
  }
  const people = call.db.appuser.filter(person => person.eventid === call.eventid);
  const link = (id: number) => `?${new URLSearchParams({...call.query, account: String(id)}).toString()}`;
  const denied = JSON.stringify({type: 'sso', value: {error: 'denied'}});
  return htmlReply(
    call,
    page(
      english(call.event.eventname),
      html`<p>Who are you?</p>
        ${people.map(person => html`<a class="button" href="${link(person.appuserid)}">${person.username}</a>`)}
        <button data-message="${denied}" onclick="post(JSON.parse(this.dataset.message))">fail</button>`,
    ),
  );
}

export const accountServices: Services = {
  'GET createpass/android/:id': walletPass,
  'GET sso/authorize': guest(authorize),
  'POST post_common/delete_my_account': call => {
    // Somebody of the organisers' team deletes the account; until then it goes on.
    call.world.send({to: 'desk@demo.test', subject: `Account ${call.me} asks to be deleted`});
    return {success: 1};
  },
};
