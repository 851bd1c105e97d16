/*
 * Opens the menu's entries one after another and checks that the system's buttons follow the app's
 * dark mode.
 */
import {openAndroid} from './support/openAndroid';

/** The demo event's own name for each entry of its menu. */
const ENTRIES = [
  ...['Programme', 'Workshops', 'Speakers', 'Exhibitors', 'Partners', 'Harbour wall', 'News', 'About', 'The venue'],
  ...['House rules', 'My trip', 'Tide table'],
];

it('opens every entry of the menu', async () => {
  const phone = await openAndroid();
  await phone.signIn('ana');
  for (const entry of ENTRIES) {
    // Choosing an entry leaves the menu, so each round opens it again.
    await phone.tap('kEventMenu');
    await phone.tap({text: entry});
    await phone.rest();
  }
});

it('colours the system’s navigation buttons for its own appearance, not for the system’s', async () => {
  const phone = await openAndroid();
  await phone.signIn('ana');
  // Fixes the starting point: dark buttons on a light app. Without it the later change to light
  // would prove little.
  expect(phone.device).toMatchObject({colorScheme: 'light', navigationButtons: 'dark'});
  await phone.tap('kEventMenu');
  await phone.tap({text: 'SETTINGS'});
  await phone.tap('kDarkModeSettings');
  await phone.tap('kDarkMode');
  await phone.until('light buttons', ({device}) => device.navigationButtons === 'light');
});
