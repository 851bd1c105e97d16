/*
 * Builds the HTML pages that stand in for a ticket shop, a video call, a registration desk and
 * other web services of an event, and serves map tiles and the demo page's own files. Handlers
 * read the shared world when a request comes, wrap their content with page and mostly translate it
 * by the request's language. Order matters: the hall pages are asked first, specific pages come
 * before the general note route, and the folder's files come last.
 */
import {join} from 'node:path';
import {type Context, Hono} from 'hono';
import {html, raw} from 'hono/html';

import {streetTile} from '../art/streets';
import {onePagePdf} from '../files/pdf';
import {SERVER} from '../http/Call';
import {baseOf} from '../http/readCall';
import {notFound} from '../http/Refusal';
import {figuresOf} from '../services/boothFigures';
import {registerPerson} from '../services/registration';
import {type World} from '../World';
import {hallPages} from './hallPages';
import {page} from './page';
import {scriptJson} from './scriptJson';
import {fileOf} from './serveFolder';
import {languageOf, say} from './words';

/**
 * The keys are the first part of the path after "/pages/": "/pages/wallet/abc" shows the wallet
 * note.
 */
const notes: Record<string, [title: string, text: string]> = {
  ticket: ['Tickets', 'This is where the ticket shop of the event would open.'],
  order: ['Your order', 'This order is paid. The tickets are in your profile.'],
  wallet: ['Wallet', 'Your ticket is in the wallet.'],
  join: ['Video meeting', 'The video call would begin here.'],
};

const privacy = [
  'Your profile is shown to other attendees only when you switch networking on.',
  'You choose on your profile which answers, numbers and links others see.',
  'Ask the support desk, or delete your account in the settings, and your data goes.',
];

/** The pages that the app opens in its web views, and the demo page with its files. */
export function demoPages(world: World): Hono {
  const routes = new Hono();
  // A function rather than a list, so that each request sees the rows as they are then, also after
  // a reset.
  const events = () => world.db.event.all();
  routes.route('/', hallPages(world));

  const terms = (c: Context) => {
    const id = c.req.query('eventid');
    // An unknown or missing id falls back to the first event. With no events at all, the text
    // below becomes empty.
    const event = events().find(row => String(row.eventid) === id) ?? events()[0];
    // The stored terms are markup; without raw, html would escape them and show their tags as
    // text.
    const text = world.db.eventsettings.find(row => row.eventid === event?.eventid)?.termsandconditions ?? '';
    return c.html(page('Terms', html`<div class="card">${raw(text)}</div>`, languageOf(c)));
  };
  routes.get('/pages/terms', terms);
  routes.get('/t2/terms-conditions', terms);
  routes.get('/pages/privacy', c => {
    const language = languageOf(c);
    const list = html`<div class="card">
      <ul>
        ${privacy.map(text => html`<li>${say(language, text)}</li>`)}
      </ul>
    </div>`;
    return c.html(page('Privacy', list, language));
  });

  routes.get('/tiles/:zoom/:column/:row', c => {
    const {zoom, column, row} = c.req.param();
    // The row comes with its file ending, as in "5.svg": parseInt reads 5 from it, where Number
    // would give NaN.
    return c.body(streetTile(Number(zoom), Number(column), parseInt(row, 10)), 200, {'Content-Type': 'image/svg+xml'});
  });

  routes.get('/pages/venue', c => {
    const language = languageOf(c);
    // The Buffer is needed for base64: toString of a plain Uint8Array ignores the encoding and
    // lists the numbers.
    const pdf = Buffer.from(
      onePagePdf('The old dock', ['Gate 2 opens at 07:30.', 'Coats and bags: left of the entrance.']),
    );
    // The message travels in a data attribute, where html escapes its quotes. The browser undoes
    // that, and the button parses the text and posts it.
    const guide = JSON.stringify({type: 'PDF', value: pdf.toString('base64')});
    return c.html(
      page(
        'The venue',
        html`<div class="card">
            <p>${say(language, 'The forum fills the old dock: two halls, the boat shed and the whole quay.')}</p>
            <p>
              <a href="tel:+12025550170">${say(language, 'Call the front desk')}</a><br />
              <a href="mailto:desk@demo.test">${say(language, 'Write to the front desk')}</a><br />
              <a href="/pages/terms" target="_blank">${say(language, 'Terms of the event')}</a>
            </p>
          </div>
          <button onclick="post(JSON.parse(this.dataset.message))" data-message="${guide}">
            ${say(language, 'Save the venue guide')}
          </button>`,
        language,
      ),
    );
  });

  routes.get('/pages/stats/:seocode/:type/:id', c => {
    // The session token comes from a header, not from the address. Without one, an empty token is
    // passed on.
    const figures = figuresOf(
      world,
      c.req.header('X-DreamFactory-Session-Token') ?? '',
      c.req.param('type'),
      Number(c.req.param('id')),
    );
    // When figuresOf yields nothing, the page explains this with status 200 instead of failing.
    const content = figures
      ? html`<div class="figures">
          ${Object.entries(figures).map(([name, value]) => html`<div><b>${value}</b>${name}</div>`)}
        </div>`
      : html`<div class="card"><p>${say(languageOf(c), 'The figures of a booth are for its staff.')}</p></div>`;
    return c.html(page('Booth statistics', content, languageOf(c)));
  });

  // Both the form's answer and the plain address below use this page. Its script posts the
  // person's id to whatever holds the page, which is how the app learns who was registered.
  const registered = (appuserid: number) =>
    page(
      'Welcome aboard',
      html`<div class="card"><p>Your badge is being printed.</p></div>
        <script>
          post(${raw(scriptJson({appuserid}))});
        </script>`,
    );
  routes.get('/pages/register/:seocode', c => {
    const url = new URL(c.req.url);
    url.hostname = url.hostname === '127.0.0.1' ? 'localhost' : '127.0.0.1';
    url.pathname = '/pages/registered/9151';
    url.search = '';
    // The form names no action, so the browser posts it to this same address, where the next route
    // takes it.
    return c.html(
      page(
        'Register',
        html`<form method="post">
            <input name="firstname" placeholder="First name" required maxlength="60" />
            <input name="lastname" placeholder="Last name" required maxlength="60" />
            <input name="email" type="email" placeholder="E-mail" required maxlength="120" />
            <input name="company" placeholder="Company" maxlength="120" />
            <button>Register</button>
          </form>
          <p><a href="${url.href}">A page of another host</a></p>`,
      ),
    );
  });
  routes.post('/pages/register/:seocode', async c => {
    const form = await c.req.parseBody();
    // Missing fields and uploaded files become empty texts. The length is cut here as well, since
    // the limits in the form bind only browsers.
    const text = (name: string) => (typeof form[name] === 'string' ? form[name].trim().slice(0, 120) : '');
    const event = events().find(row => row.seocode === c.req.param('seocode'));
    if (!event) throw notFound();
    const person = registerPerson(world, event.eventid, {
      firstname: text('firstname'),
      lastname: text('lastname'),
      email: text('email'),
      company: text('company'),
    });
    return c.html(registered(person.appuserid));
  });
  // Registers nobody: it shows the page for whatever number the address holds, such as the 9151 of
  // the link above.
  routes.get('/pages/registered/:id{\\d+}', c => c.html(registered(Number(c.req.param('id')))));

  routes.get('/pages/:name/:rest{.*}', (c, next) => {
    const {name, rest} = c.req.param();
    // The own-property test keeps a name such as "constructor" from finding what objects inherit.
    const note = Object.hasOwn(notes, name) ? notes[name] : undefined;
    if (!note) return next();
    // The signed text of a wallet pass tells nobody anything.
    const values = rest.split('/').filter(value => value && !value.includes('.'));
    // The ticket shop is opened with a session; pages never show one.
    const query = Object.entries(c.req.query()).filter(([key]) => key !== 'session_token');
    // Values from the address are escaped by html. The placeholder for this server's address is
    // replaced here because jsonReply, which does so for JSON, plays no part in a page.
    return c.html(
      page(
        note[0],
        html`<div class="card"><p>${note[1]}</p></div>
          <div class="card">
            <dl>
              <dt>For</dt>
              <dd>${values.join(' · ')}</dd>
              ${query.map(
                ([key, value]) =>
                  html`<dt>${key}</dt>
                    <dd>${value.replace(SERVER, baseOf(c))}</dd>`,
              )}
            </dl>
          </div>`,
      ),
    );
  });

  const folder = join(__dirname, '..', 'demoPage');
  routes.get('/', async (_c, next) => (await fileOf(folder, 'index.html')) ?? next());
  // The pattern admits no slash, so a request can name a file directly in the folder but none
  // deeper. Names without a file go on to later routes.
  routes.get('/:file{[\\w.-]+}', async (c, next) => (await fileOf(folder, c.req.param('file'))) ?? next());
  return routes;
}
