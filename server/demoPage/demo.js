/**
 * Plays the phone around the app, which runs in a frame: buttons and switches on the page become
 * messages to the frame. It also polls the server's outbox to list mails, and offers sample pushes
 * and links read from a JSON file. The page reads the frame's document and storage directly, so
 * both must share one origin. The await at the top level means it must be loaded as a module.
 */
const $ = selector => document.querySelector(selector);
const app = $('#app');

/** Tells the phone that something happened around it. */
function tell(action, value) {
  // With this target the browser delivers the message only while the frame shows a page of the
  // same origin.
  app.contentWindow.postMessage({type: 'morvella-device', action, value}, location.origin);
}

/** The settings that a restart of the app must find again. */
const settings = {appearance: matchMedia('(prefers-color-scheme: dark)').matches ? 'dark' : 'light', network: true};
// Runs after each load of the frame, so a restarted app hears the current settings again.
app.addEventListener('load', () => {
  Object.entries(settings).forEach(([action, value]) => tell(action, value));
  // The language of the app turns the layout too.
  press(choice('direction', app.contentDocument.documentElement.dir || 'ltr'));
});

/**
 * The load listener above may use this constant because events wait until the script's first
 * stretch has run.
 */
const choice = (action, value) => $(`[data-action="${action}"][data-value="${value}"]`);

/**
 * The choices under one parent form a group: the given button is marked as pressed and its
 * neighbours are released.
 */
function press(button) {
  for (const other of button.parentElement.querySelectorAll('.choice')) {
    other.setAttribute('aria-pressed', String(other === button));
  }
}

press(choice('appearance', settings.appearance));
for (const button of document.querySelectorAll('.choice[data-action]')) {
  button.addEventListener('click', () => {
    const {action, value} = button.dataset;
    press(button);
    // Appearance and network are remembered; other actions are only sent on.
    if (action in settings) settings[action] = value;
    tell(action, value);
  });
}

function showTime() {
  $('#clock').textContent = new Date().toLocaleTimeString([], {hour: '2-digit', minute: '2-digit', hourCycle: 'h23'});
}
setInterval(showTime, 5000);
showTime();

function fit() {
  const tablet = $('#device').classList.contains('tablet');
  // A tablet is limited by the window's width, a phone by its height: 748 high leaves 700 of 860,
  // a scale of about 0.81. The lower bounds keep the device readable in small windows.
  const room = tablet ? Math.min(1, (innerWidth - 420) / 1050) : Math.min(1, (innerHeight - 48) / 860);
  $('#device').style.setProperty('--fit', String(Math.max(tablet ? 0.3 : 0.55, room)));
}
for (const button of document.querySelectorAll('[data-size]')) {
  button.addEventListener('click', () => {
    press(button);
    const tablet = button.dataset.size === 'tablet';
    $('#device').classList.toggle('tablet', tablet);
    document.body.classList.toggle('with-tablet', tablet);
    // Must follow the toggle, as fit reads the class to tell tablet from phone.
    fit();
  });
}
addEventListener('resize', fit);
fit();

$('#network').addEventListener('change', event => {
  settings.network = event.target.checked;
  tell('network', settings.network);
});
$('#back').addEventListener('click', () => tell('back'));
$('#restart').addEventListener('click', () => app.contentWindow.location.reload());
$('#reset').addEventListener('click', async () => {
  // The server is reset before the frame loads again, so the fresh app does not start on old data.
  await fetch('/dev/reset', {method: 'POST'});
  app.contentWindow.localStorage.clear();
  // Where the browser cannot list databases, the whole chain is skipped.
  app.contentWindow.indexedDB.databases?.().then(all => all.forEach(({name}) => indexedDB.deleteDatabase(name)));
  app.src = '/app/';
});

async function copy(button, text) {
  // The mark appears only once the clipboard has taken the text.
  await navigator.clipboard.writeText(text);
  button.classList.add('done');
  setTimeout(() => button.classList.remove('done'), 1200);
}
for (const button of document.querySelectorAll('.copy')) {
  button.title = 'Copy';
  button.addEventListener('click', () => copy(button, button.dataset.copy));
}

function element(tag, className, text) {
  const made = document.createElement(tag);
  made.className = className;
  if (text !== undefined) made.textContent = text;
  return made;
}

function mailRow(mail) {
  const row = element('li', '');
  const who = element('span', 'who');
  // Strings passed to append become text nodes, so markup in a mail shows as plain text.
  who.append(element('b', '', mail.subject), mail.to);
  row.append(who);
  if (mail.passcode) {
    const code = element('button', 'code', mail.passcode);
    code.title = 'Copy the passcode';
    code.addEventListener('click', () => copy(code, mail.passcode));
    row.append(code);
  }
  if (mail.link) {
    const open = element('button', 'plain', 'Open link');
    open.title = 'Signs in without typing';
    open.addEventListener('click', () => tell('link', mail.link));
    row.append(open);
  }
  return row;
}

/**
 * Kept in a constant because replaceChildren takes it out of the page, where a later search would
 * not find it.
 */
const noMail = $('#no-mail');
let shown = '';
async function readOutbox() {
  const answer = await fetch('/dev/outbox').catch(() => undefined);
  // A failed request counts as unchanged, so the last list stays. Comparing the raw text also
  // spares the buttons from being rebuilt each second.
  const text = answer?.ok ? await answer.text() : shown;
  if (text === shown) return;
  shown = text;
  const mails = JSON.parse(text);
  $('#mails').replaceChildren(...(mails.length > 0 ? mails.slice(0, 8).map(mailRow) : [noMail]));
}
setInterval(readOutbox, 1000);
void readOutbox();

/** As on a phone, a push that nobody taps makes room again. */
const PUSH_STAYS_MS = 8000;
/**
 * Shared by the push buttons, so a new push cancels the hiding of the one before.
 */
let pushTimer;

const {pushes, links} = await (await fetch('surroundings.json')).json();
for (const push of pushes) {
  const button = element('button', 'plain', push.label);
  button.addEventListener('click', () => {
    $('#push-title').textContent = push.title;
    $('#push-text').textContent = push.text;
    $('#push').hidden = false;
    clearTimeout(pushTimer);
    pushTimer = setTimeout(() => ($('#push').hidden = true), PUSH_STAYS_MS);
    // Setting the property replaces the handler of the previous push; added listeners would pile
    // up and one tap would send several.
    $('#push').onclick = () => {
      $('#push').hidden = true;
      const {redirectvalue: target} = push.payload;
      // A target such as "/talks" gets this page's origin in front, other payloads go out
      // unchanged.
      const isOwnPage = typeof target === 'string' && target.startsWith('/');
      tell('push', isOwnPage ? {...push.payload, redirectvalue: location.origin + target} : push.payload);
    };
  });
  $('#pushes').append(button);
}
for (const link of links) {
  const button = element('button', 'plain', link.label);
  button.addEventListener('click', () => tell('link', link.address));
  $('#links').append(button);
}
