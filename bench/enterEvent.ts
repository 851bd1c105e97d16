import {type Page} from 'playwright-core';

import {english} from '@/core/language/english';
import {signInLink} from '../e2e/support/openPhone';

/** Signs in at the demo event with a link, as from a mail, and waits until the dashboard stands. */
export async function enterEvent(page: Page, base: string, passcode: string): Promise<void> {
  const {kSearchText, kLoginText, kEventMenu} = english.dynamic;
  await page.goto(`${base}/app/`);
  await page.getByText(kSearchText).waitFor();
  const value = signInLink('ana', 2417, passcode);
  await page.evaluate(link => postMessage(link, location.origin), {type: 'morvella-device', action: 'link', value});
  await page.getByRole('checkbox').click();
  await page.getByRole('button', {name: kLoginText, exact: true}).last().click();
  await page.getByLabel(kEventMenu).waitFor({timeout: 60_000});
}
