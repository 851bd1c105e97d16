import axe from 'axe-core';
import {type Page} from 'playwright-core';

declare global {
  interface Window {
    axe?: typeof axe;
  }
}

/** What screen readers need of every control, and of what is shown beside it. */
const kinds = ['cat.name-role-value', 'cat.aria', 'cat.forms', 'cat.text-alternatives'];

/** Names each control on the screen that has no name, role or state, or a wrong one. */
export async function findFaults(page: Page): Promise<string[]> {
  if (await page.evaluate(() => !window.axe)) await page.evaluate(axe.source);
  const violations = await page.evaluate(
    async values => (await window.axe?.run({runOnly: {type: 'tag', values}, resultTypes: ['violations']}))?.violations,
    kinds,
  );
  return (violations ?? []).flatMap(({help, nodes}) => nodes.map(({html}) => `${help}: ${html.slice(0, 200)}`));
}
