import {type ComponentType} from 'react';

import {memo} from '@/core/theme/memo';

const drawn = new Map<ComponentType, ComponentType>();

/** A screen as the navigators draw it: anew with the colours and texts, so that nothing on it has to ask for that. */
export function screenOf(Screen: ComponentType): ComponentType {
  const known = drawn.get(Screen) ?? memo(Screen);
  drawn.set(Screen, known);
  return known;
}
