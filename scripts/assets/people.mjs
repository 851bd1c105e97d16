import {box, circle, group, ink, line, shape} from './kit.mjs';

const skins = ['#e9b995', '#c08a63', '#8d5d40', '#f0c9a8'];
// No darker than this, or they would sink into a dark ground.
const hairs = ['#52617e', '#7a5647', '#4d5a75', '#c07f47'];
const shoe = '#40506d';

const hairShapes = {
  short: paint =>
    shape(
      'M-7.6,-57.5C-9,-67,-2,-68.5,1.5,-67.5C7,-67,9,-62,7.6,-57C6.5,-60,4,-62,0,-62C-4,-62,-6.4,-60.5,-7.6,-57.5Z',
      paint,
    ),
  bob: paint =>
    shape(
      'M-8.2,-51C-11,-64,-6,-68.5,0,-68.5C6,-68.5,11,-64,8.2,-51L5.4,-51C6.6,-57,4.5,-61.5,-1,-62C-4.5,-61,-6,-58,-5.4,-51Z',
      paint,
    ),
  bun: paint => [
    circle(0, -69.5, 4, paint),
    shape(
      'M-7.6,-57C-9,-66,-4,-68,0,-68C4,-68,9,-66,7.6,-57C6,-61,3.5,-62.5,0,-62.5C-3.5,-62.5,-6,-61,-7.6,-57Z',
      paint,
    ),
  ],
  scarf: paint =>
    shape(
      'M0,-69C-8,-69,-10,-62,-9,-55C-8.5,-50,-11,-47,-10,-45L10,-45C11,-47,8.5,-50,9,-55C10,-62,8,-69,0,-69ZM0,-64.5C4.5,-64.5,6,-61,6,-58C6,-54,3,-51,0,-51C-3,-51,-6,-54,-6,-58C-6,-61,-4.5,-64.5,0,-64.5Z',
      paint,
    ),
};

const arm = ([x, y, bend = 0], side, shirt, skin) => {
  const [fromX, fromY] = [side * 7.6, -44.5];
  // The elbow lies beside the straight way from the shoulder to the hand.
  const [elbowX, elbowY] = [(fromX + x) / 2 - ((y - fromY) * bend) / 2, (fromY + y) / 2 + ((x - fromX) * bend) / 2];
  return [line(`M${fromX},${fromY}Q${elbowX},${elbowY},${x},${y}`, shirt, 5.6), circle(x, y, 2.9, skin)];
};

const legs = {
  stand: paint => [
    line('M-3.6,-25L-4.6,-4M3.6,-25L4.6,-4', paint, 7.4),
    box(-10, -4, 9.4, 4, 2, shoe),
    box(0.6, -4, 9.4, 4, 2, shoe),
  ],
  step: paint => [
    line('M-3,-25L-10,-4M3,-25L7,-4', paint, 7.4),
    box(-14, -4, 9.4, 4, 2, shoe),
    box(4, -4, 9.4, 4, 2, shoe),
  ],
  sit: paint => [
    line('M-3.6,-25L-7,-15L-7,-4M3.6,-25L7,-15L7,-4', paint, 7.4),
    box(-12, -4, 9.4, 4, 2, shoe),
    box(2.6, -4, 9.4, 4, 2, shoe),
  ],
  // Seated on the ground with the legs stretched forward.
  floor: paint => [
    line('M0,-27L14,-27M0,-27L13,-27', paint, 8),
    line('M13,-27L25,-26.5', paint, 7),
    box(25, -33, 4, 9.4, 2, shoe),
  ],
};

/**
 * A person of 70 points in height whose feet stand at x, y. The hands are points beside the feet's
 * centre: [x, y, how far the elbow bends].
 */
export function person({
  x,
  y,
  size = 1,
  shirt = ink.cool,
  trousers = '#5f7495',
  look = 0,
  hair = 'short',
  left,
  right,
  pose = 'stand',
}) {
  const [skin, hairColor] = [skins[look], hairs[look]];
  const scarf = hair === 'scarf';
  return group(
    `translate(${x} ${y}) scale(${size})`,
    legs[pose](trousers),
    right ? arm(right, 1, shirt, skin) : '',
    box(-2.6, -54, 5.2, 9, 2.4, skin),
    shape(
      'M-9.6,-43C-9.6,-47,-7,-49,-3.5,-49.4Q0,-46.5,3.5,-49.4C7,-49,9.6,-47,9.6,-43L8.2,-25.5Q8,-22,4.6,-22H-4.6Q-8,-22,-8.2,-25.5Z',
      shirt,
    ),
    circle(0, -58, 7.2, skin),
    hairShapes[hair](scarf ? ink.warmSoft : hairColor),
    left ? arm(left, -1, shirt, skin) : '',
  );
}
