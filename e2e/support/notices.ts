import {type BrowserContext, type Page} from 'playwright-core';

declare global {
  interface Window {
    /** The texts of the notices that came since the last tap. */
    notices?: Set<string>;
  }
}

/** Notices go by themselves, on a slow machine before the journey looks for them: so the page remembers them. */
export function rememberNotices(context: BrowserContext): Promise<unknown> {
  return context.addInitScript(() => {
    const notices = (window.notices = new Set());
    new MutationObserver(() =>
      document.querySelectorAll('[role=alert] *').forEach(({textContent}) => notices.add(textContent ?? '')),
    ).observe(document, {childList: true, subtree: true, characterData: true});
  });
}

export const forgetNotices = (page: Page) => page.evaluate(() => window.notices?.clear()).catch(() => undefined);

export const wasNoticed = (page: Page, text: string) =>
  page.evaluate(wanted => window.notices?.has(wanted), text).catch(() => false);
