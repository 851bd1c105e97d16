/**
 * Shows notices as a banner in the page or as a browser notification, and keeps a remover for each
 * open one in `shown`. A press, the timeout and `clearNotices` all end a notice through that same
 * remover.
 */
const shown = new Set<() => void>();

export function clearNotices(): void {
  shown.forEach(remove => remove());
}

function showBanner(title: string, text: string, onPress: () => void): () => void {
  const banner = document.createElement('div');
  banner.setAttribute('role', 'alert');
  banner.dir = 'auto';
  banner.style.cssText =
    'position:fixed;top:12px;left:12px;right:12px;max-width:480px;margin:auto;padding:14px 18px;border-radius:20px;' +
    'font:14px/1.4 system-ui;color:#202124;background:#fff;box-shadow:0 4px 16px #0005;z-index:2147483647;cursor:pointer';
  const heading = document.createElement('strong');
  heading.textContent = title;
  const body = document.createElement('div');
  // Set as text, so markup in a notice is shown and not interpreted.
  body.textContent = text;
  banner.append(heading, body);
  banner.addEventListener('click', onPress);
  document.body.append(banner);
  return () => banner.remove();
}

/** A notice of the system: in the page while it is seen, else by the browser when the user allowed that. */
export function showNotice(title: string, text: string, onPress?: () => void): void {
  let hide: () => void;
  // Uses `remove` before its declaration below, which works because a press can only come after
  // this function has run through.
  const open = () => {
    remove();
    onPress?.();
  };
  if (
    document.visibilityState === 'hidden' &&
    typeof Notification !== 'undefined' &&
    Notification.permission === 'granted'
  ) {
    const notice = new Notification(title, {body: text});
    notice.onclick = open;
    hide = () => notice.close();
  } else hide = showBanner(title, text, open);
  const remove = () => {
    shown.delete(remove);
    hide();
  };
  shown.add(remove);
  // May fire after the notice has already gone; removing it a second time changes nothing.
  setTimeout(remove, 8000);
}
