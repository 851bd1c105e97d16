/** What a page posts when the user pulls it. */
export const PULLED = 'pulled-down';

/**
 * Only a page itself knows whether it is at its top. A drag that the page answers itself, as maps do, is no pull: the
 * browser cancels the pointer only when it takes the drag for scrolling.
 */
export const pullScript = `(() => {
  const send = text => (window.ReactNativeWebView ? ReactNativeWebView.postMessage(text) : parent.postMessage(text, '*'));
  const isAtTop = node => !node || (!(node.scrollTop > 0) && isAtTop(node.parentNode));
  const listen = (type, listener) => addEventListener(type, listener, {passive: true, capture: true});
  let start;
  let isScrolling = false;
  listen('touchstart', ({touches, target}) => {
    start = touches.length === 1 && isAtTop(target) ? touches[0].clientY : undefined;
    isScrolling = false;
  });
  listen('pointercancel', () => (isScrolling = true));
  listen('touchend', ({changedTouches}) => {
    if (isScrolling && start !== undefined && changedTouches[0].clientY - start > 120) send('${PULLED}');
    start = undefined;
  });
})(); true;`;
