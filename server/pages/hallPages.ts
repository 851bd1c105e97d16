/*
 * Serves the questions and the polls of one session as pages that stay up to date on their own.
 * Each handler picks its rows from the world's tables by the session number in the path, turns
 * them into cards and passes them to `show`, which sets them into the shared page. The script
 * added there fetches the same address again, so the handler itself is the source of every update.
 */
import {type Context, Hono} from 'hono';
import {html, raw} from 'hono/html';

import {english} from '../domain/people';
import {resultOf} from '../services/polls';
import {type World} from '../World';
import {page} from './page';
import {languageOf} from './words';

/** Brings in the new numbers every few seconds, without a blank page between. */
const renew = `setInterval(async () => {
  const text = await (await fetch(location.href)).text();
  const fresh = new DOMParser().parseFromString(text, 'text/html');
  document.querySelector('main').innerHTML = fresh.querySelector('main').innerHTML;
}, 3000)`;

/** What stands on the big screen of a session: what people ask, and how they vote. */
export function hallPages(world: World): Hono {
  const routes = new Hono();
  // The script goes through `raw` because `html` would escape its quotes. It is replaced along
  // with the rest of `main`, but a script set through `innerHTML` does not run, so the timer is
  // started just once.
  const show = (c: Context, title: string, cards: ReturnType<typeof html>[]) =>
    c.html(
      page(
        title,
        html`${cards}
          <script>
            ${raw(renew)};
          </script>`,
        languageOf(c),
      ),
    );

  routes.get('/pages/liveqa/:seocode/:sessionid{\\d+}', c => {
    const {db} = world;
    const likes = (qaid: number) => db.live_qa_likes.filter(row => row.qaid === qaid).length;
    // Importance outranks likes: an important question with 0 likes stands above an ordinary one
    // with 50.
    const questions = db.live_qa
      .filter(row => row.sessionid === Number(c.req.param('sessionid')) && row.ispublished)
      .map(row => ({...row, likes: likes(row.qaid)}))
      .sort((left, right) => Number(right.isimportant) - Number(left.isimportant) || right.likes - left.likes);
    return show(
      c,
      'Questions',
      questions.map(row => html`<div class="card"><b>${row.question}</b><br />♥ ${row.likes}</div>`),
    );
  });

  routes.get('/pages/poll/:seocode/:sessionid{\\d+}', c => {
    const {db} = world;
    const polls = db.poll_questions.filter(
      row => row.sessionid === Number(c.req.param('sessionid')) && !row.isarchived && row.showresult,
    );
    return show(
      c,
      'Polls',
      polls.map(poll => {
        const {votes, options} = resultOf(db, poll);
        // With no votes the division is by 1, so the bar is 0% wide instead of NaN; 3 of 4 votes
        // give 75%.
        return html`<div class="card">
          <b>${english(poll.question)}</b>
          ${options.map(
            ({text, count}) =>
              html`<p>
                ${english(text)} · ${count}
                <span class="bar" style="width:${(count * 100) / (votes.length || 1)}%"></span>
              </p>`,
          )}
        </div>`;
      }),
    );
  });
  return routes;
}
