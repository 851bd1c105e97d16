/** Detached elements forget how far they were scrolled. */
function keepScroll(element: HTMLElement): () => void {
  const scrolled = [...element.querySelectorAll('*')].flatMap(part =>
    part.scrollTop || part.scrollLeft ? [{part, top: part.scrollTop, left: part.scrollLeft}] : [],
  );
  return () => scrolled.forEach(({part, top, left}) => part.scrollTo({top, left, behavior: 'instant'}));
}

/**
 * Call it while React is taking the element away. It stays in its place for one more motion, as a picture of itself:
 * `move` starts that once the screen has its new content, before the browser draws it.
 */
export function leaveGhost(element: HTMLElement, move: () => Animation | undefined): void {
  const frame = element.parentElement;
  if (!frame) return;
  const restoreScroll = keepScroll(element);
  queueMicrotask(() => {
    if (!frame.isConnected || element.isConnected) return;
    element.inert = true;
    frame.append(element);
    restoreScroll();
    const motion = move();
    const remove = () => element.remove();
    if (motion) motion.finished.then(remove, remove);
    else remove();
  });
}
