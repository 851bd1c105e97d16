/*
 * Draws a toast as a label in the page, one at a time: a new text replaces the one before it.
 */
import {type SystemToastModule} from './systemToast.types';

let shown: HTMLElement | undefined;

export const showSystemToast: SystemToastModule['showSystemToast'] = text => {
  shown?.remove();
  const label = document.createElement('div');
  label.setAttribute('role', 'status');
  label.dir = 'auto';
  label.textContent = text;
  label.style.cssText =
    'position:fixed;bottom:64px;left:50%;transform:translateX(-50%);max-width:80%;padding:12px 20px;' +
    'border-radius:24px;font:14px system-ui;color:#fff;background:#323232;z-index:2147483647;pointer-events:none;' +
    'overflow-wrap:anywhere;box-sizing:border-box;width:max-content;';
  document.body.append(label);
  shown = label;
  // Bound to its own label, not to `shown`, so the timer of a replaced toast can't cut the next
  // one short.
  setTimeout(() => label.remove(), 2000);
};
