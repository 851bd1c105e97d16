/** A story's place among those that are played; `group` counts their posters. */
type StoryPlace = {id: number; group: number};

/** To the story beside this one, or to the poster beside this one. */
export type StoryMove = 'next' | 'back' | 'nextGroup' | 'backGroup';

export const storyOrder = (groups: {socialfeedid: number}[][]): StoryPlace[] =>
  groups.flatMap((posts, group) => posts.map(({socialfeedid: id}) => ({id, group})));

/**
 * Where a move leads. A poster's stories begin at the first, only a step back reaches the last of the poster before.
 * Past either end there is nothing. Stories that have gone meanwhile are passed over.
 */
export function storyAfter(
  order: StoryPlace[],
  at: number,
  move: StoryMove,
  isThere: (id: number) => boolean,
): number | undefined {
  const {group} = order[at];
  const places = order.flatMap(({id}, place) => (isThere(id) ? [place] : []));
  const groupOf = (place: number) => order[place].group;
  if (move === 'next') return places.find(place => place > at);
  if (move === 'nextGroup') return places.find(place => groupOf(place) > group);
  if (move === 'back') return places.findLast(place => place < at);
  const before = places.findLast(place => groupOf(place) < group);
  return before === undefined ? undefined : places.find(place => groupOf(place) === groupOf(before));
}
