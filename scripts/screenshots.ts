import {closeBrowser, openPhone, type Phone} from '../e2e/support/openPhone';

const entry = (name: string | number) => (phone: Phone) => phone.openMenu(name);

/** The row of pictures in the README: a screen, and whether it shows in the dark. */
const pictures: Record<string, {open?: (phone: Phone) => Promise<void>; isDark?: boolean}> = {
  dashboard: {},
  programme: {open: entry(201)},
  exhibitors: {
    open: async phone => {
      await phone.openMenu('exhibitor');
      // At the first time the ways to browse are open.
      await phone.see(phone.page.getByText('Browse By Categories'));
      await phone.tap('kBrowseByText');
    },
  },
  people: {open: entry('attendee')},
  feed: {open: entry('social'), isDark: true},
};

async function main(): Promise<void> {
  for (const [name, {open, isDark}] of Object.entries(pictures)) {
    const phone = await openPhone({context: {colorScheme: isDark ? 'dark' : 'light'}});
    await phone.signIn('ana');
    await open?.(phone);
    // Pictures arrive and movements end meanwhile.
    await phone.page.waitForTimeout(2000);
    await phone.page.screenshot({path: `docs/screenshots/${name}.jpg`, type: 'jpeg', quality: 82});
    await phone.close();
  }
  await closeBrowser();
}

void main();
