import {measureFirstChildLayout as measureShown} from '@shopify/flash-list/dist/recyclerview/utils/measureLayout.web';

export * from '@shopify/flash-list/dist/recyclerview/utils/measureLayout.web';

/**
 * Takes the place of the part of that name in the package of the long lists, which measures the rows' ground as it is
 * seen. While the page turns over to a list it is seen smaller than it is, and the rows would stay as narrow as that.
 */
export function measureFirstChildLayout(child: HTMLElement, parent: HTMLElement): ReturnType<typeof measureShown> {
  const shown = measureShown(child, parent);
  const isTurning = Math.abs(shown.width - child.offsetWidth) > 1 || Math.abs(shown.height - child.offsetHeight) > 1;
  if (!isTurning) return shown;
  let [x, y] = [0, 0];
  for (let part = child; part !== parent; part = part.offsetParent as HTMLElement) {
    if (!parent.contains(part)) break;
    x += part.offsetLeft;
    y += part.offsetTop;
  }
  return {x, y, width: child.offsetWidth, height: child.offsetHeight};
}
