/*
 * Builds the complete HTML document around a piece of content: head, styles, a heading and the
 * `post` helper for talking to the surrounding app. The title is looked up once for the tab and
 * once for the heading, while the content is put in as it comes, so its texts must already be in
 * the right language. Nothing is kept between calls; the result depends on the arguments alone.
 */
import {html, raw} from 'hono/html';

import {type Language, say} from './words';

/**
 * Taken from `html` itself, since that returns either an escaped string or a promise of one when
 * something inside is asynchronous.
 */
type Content = ReturnType<typeof html>;

/** In the app's own typeface and greys. */
const style = `
  @font-face{font-family:'DM Sans';src:url('/store/morvella/2417/files/dm_sans-normal.ttf')}
  @font-face{font-family:'DM Sans';font-weight:600 700;src:url('/store/morvella/2417/files/dm_sans-bold.ttf')}
  :root{color-scheme:light dark;--ink:#0b1322;--soft:#344054;--paper:#f2f4f7;--card:#fff;--sea:#0b6e8a;--on-sea:#fff}
  @media (prefers-color-scheme:dark){:root{--ink:#f9fafb;--soft:#d0d5dd;--paper:#0b1322;--card:#1d2939;--sea:#3fb6d3;--on-sea:#0b1322}}
  *{box-sizing:border-box}body{margin:0;padding:28px 20px 48px;background:var(--paper);color:var(--ink);font:16px/1.55 'DM Sans',system-ui,sans-serif}
  main{max-width:560px;margin:0 auto}h1{font-size:26px;line-height:1.2;margin:0 0 12px}p,li,dd{color:var(--soft)}
  .card{background:var(--card);border-radius:16px;padding:18px 20px;margin:16px 0;box-shadow:0 1px 3px #0002}
  a{color:var(--sea)}ul{padding-inline-start:18px;margin:0}li+li{margin-top:8px}
  .button,button,input{display:block;font:inherit;border-radius:12px;padding:12px 16px;width:100%;margin:12px 0;text-align:center}
  input{text-align:start}.button{text-decoration:none}
  .button,button{border:0;background:var(--sea);color:var(--on-sea);font-weight:600;cursor:pointer}
  input{border:1px solid #8aa4;background:transparent;color:inherit}
  dl{display:grid;grid-template-columns:auto 1fr;gap:6px 16px;margin:0}dt{font-weight:600}dd{margin:0;overflow-wrap:anywhere}
  .figures{display:grid;grid-template-columns:1fr 1fr;gap:12px}.figures div{background:var(--card);border-radius:14px;padding:14px}
  .figures b{display:block;font-size:28px}
  .bar{display:block;height:8px;border-radius:4px;background:var(--sea);transition:width .5s}`;

/** Hands a text to the app in whose web view the page stands. */
const post = `function post(value){
  const text=JSON.stringify(value);
  if(window.ReactNativeWebView)window.ReactNativeWebView.postMessage(text);else window.parent.postMessage(text,'*');
}`;

/** A small page for the app's web views. Values put into `content` are escaped. */
export function page(title: string, content: Content, language: Language = 'en'): Content {
  // The styles and the helper are constants of this module and go in raw, as escaping would break
  // their quotes. The helper stands in the head so that scripts within the content can call `post`
  // as soon as they run. Arabic turns the whole page right to left, which is why the styles use
  // `start` rather than `left` for list padding and input text.
  return html`<!doctype html>
    <html lang="${language}" dir="${language === 'ar' ? 'rtl' : 'ltr'}">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <title>${say(language, title)}</title>
        <style>
          ${raw(style)}
        </style>
        <script>
          ${raw(post)};
        </script>
      </head>
      <body>
        <main>
          <h1>${say(language, title)}</h1>
          ${content}
        </main>
      </body>
    </html>`;
}
