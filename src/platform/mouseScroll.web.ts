import {ignoreClickOfDrag} from './dragClick';

const CLAIMED_DRAG = 8;
/** A page this far out of its place gives way to the next one. */
const TURNING_DRAG = 40;

/** The left edges at which a view with pages stops; none when it stops anywhere. */
function stopsOf(element: HTMLElement): number[] {
  const pages = [...(element.firstElementChild?.children ?? [])] as HTMLElement[];
  const edge = element.getBoundingClientRect().left - element.scrollLeft;
  return pages
    .filter(page => getComputedStyle(page).scrollSnapAlign !== 'none')
    .map(page => page.getBoundingClientRect().left - edge);
}

function restingPlace(stops: number[], from: number, to: number): number {
  const ahead = stops.filter(stop => (to > from ? stop > from + 1 : stop < from - 1));
  const isTurned = Math.abs(to - from) > TURNING_DRAG && ahead.length > 0;
  const near = (place: number) => stops.reduce((a, b) => (Math.abs(b - place) < Math.abs(a - place) ? b : a));
  if (!isTurned) return near(from);
  const next = to > from ? Math.min(...ahead) : Math.max(...ahead);
  return Math.abs(to - from) > Math.abs(next - from) ? near(to) : next;
}

/** Lets a mouse drag a view sideways, as a finger does by itself. */
export function scrollByMouse(element: HTMLElement): () => void {
  let end: (() => void) | undefined;

  const press = (down: PointerEvent) => {
    const canScroll = element.scrollWidth > element.clientWidth && getComputedStyle(element).overflowX !== 'hidden';
    const isTaken = (down.target as Element).closest('input, textarea, select, video[controls]');
    if (down.pointerType !== 'mouse' || down.button !== 0 || !canScroll || isTaken) return;
    const from = element.scrollLeft;
    let isDragging = false;

    const move = ({clientX, clientY}: PointerEvent) => {
      const [x, y] = [clientX - down.clientX, clientY - down.clientY];
      if (!isDragging) {
        if (Math.abs(y) > CLAIMED_DRAG && Math.abs(y) > Math.abs(x)) return end?.();
        if (Math.abs(x) < CLAIMED_DRAG) return;
        isDragging = true;
        // Stopping at pages would pull the view back at every move.
        element.style.scrollSnapType = 'none';
        ignoreClickOfDrag();
      }
      element.scrollLeft = from - x;
    };
    const release = () => {
      end?.();
      if (!isDragging) return;
      const stops = stopsOf(element);
      const target = stops.length ? restingPlace(stops, from, element.scrollLeft) : element.scrollLeft;
      // The end of the drag itself is reported as well, before the view has come to its place.
      const finish = () => {
        if (Math.abs(target - element.scrollLeft) > 1) return;
        element.style.scrollSnapType = '';
        element.removeEventListener('scrollend', finish);
      };
      element.addEventListener('scrollend', finish);
      // Not "scrollTo", which belongs to the component that drew the view.
      element.scroll({left: target, behavior: 'smooth'});
      finish();
    };
    const pressing = new AbortController();
    const {signal} = pressing;
    end = () => pressing.abort();
    window.addEventListener('pointermove', move, {signal});
    window.addEventListener('pointerup', release, {signal});
    window.addEventListener('pointercancel', release, {signal});
  };

  element.addEventListener('pointerdown', press);
  return () => {
    end?.();
    element.removeEventListener('pointerdown', press);
  };
}
