/*
 * Changes language, appearance and sounds in the settings and checks that the app follows and
 * remembers. The tests open the same kind of phone but enter the event differently, one signed in
 * and one as a guest. openSettings() goes through the event's menu, so it works only once the
 * phone is inside an event.
 */
import {openPhone, type Phone} from './support/openPhone';

let phone: Phone;

beforeEach(async () => {
  phone = await openPhone();
});
afterEach(() => phone.close());

async function openSettings(): Promise<void> {
  await phone.tap(phone.button('kEventMenu'));
  await phone.tap(phone.page.getByRole('button', {name: 'SETTINGS', exact: true}));
}

it('changes the language of the whole app, and turns the layout where it is read the other way', async () => {
  await phone.signIn('ana');
  await phone.openMenu('schedule');
  await openSettings();
  // This returns right after the confirmation, so callers have to wait for the effect themselves.
  const choose = async (title: string) => {
    await phone.tap('kChooseLanguage');
    await phone.tap(phone.page.getByText(title, {exact: true}).last());
    await phone.tap('kYesText');
  };
  await phone.tell('network', false);
  await phone.see('kNoInternet');
  // Without a network the choice ends in a message, and the same language is chosen again later.
  await choose('Français');
  await phone.see('kNoInternetMsg');
  await phone.tell('network', true);
  await phone.miss('kNoInternet');

  for (const [title, language, direction] of [
    ['Français', 'fr', 'ltr'],
    ['العربية', 'ar', 'rtl'],
  ] as const) {
    await choose(title);
    // The texts behind the keys change with the language, so this precedes the next search by key.
    phone.speak(language);
    // Français leaves the settings open, while turning the layout leads back to a screen with the
    // menu button.
    await phone.see(direction === 'ltr' ? 'kSettings' : phone.button('kEventMenu'));
    expect(await phone.page.evaluate(() => document.documentElement.dir)).toBe(direction);
    // The header of the screen under the settings speaks it too.
    const agenda = phone.page.getByRole('tab', {name: 'Mon agenda', exact: true, includeHidden: true});
    // That tab lies under the settings, so it is enough that it is attached.
    if (language === 'fr') await agenda.waitFor({state: 'attached'});
  }
});

it('keeps the chosen appearance and sounds, and lets a guest out of the event', async () => {
  await phone.findEvent();
  await phone.tap('kViewMoreText');
  await openSettings();
  await phone.tap('kDarkModeSettings');
  await phone.tap('kDarkMode');
  const sounds = phone.page.getByRole('switch');
  await phone.tap(sounds);
  await phone.start();
  await openSettings();
  await phone.see('kDarkMode');
  expect(await sounds.isChecked()).toBe(false);

  await phone.tap('kEXIT');
  // In haste: the button that asked lies just below.
  await phone.button('kYesText').dblclick();
  await phone.see('kSearchText');
  expect(await phone.text('kLeaveEvent').count()).toBe(0);
  await phone.start();
  await phone.see('kSearchText');
});
