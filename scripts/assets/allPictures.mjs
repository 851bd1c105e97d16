import {badges} from './pictures/badges.mjs';
import {brand} from './pictures/brand.mjs';
import {cards} from './pictures/cards.mjs';
import {dashboard} from './pictures/dashboard.mjs';
import {devices} from './pictures/devices.mjs';
import {game} from './pictures/game.mjs';
import {lists} from './pictures/lists.mjs';
import {profile} from './pictures/profile.mjs';
import {scenes} from './pictures/scenes.mjs';
import {tiles} from './pictures/tiles.mjs';

/** Every picture that the project draws, by the name of its file. */
export const allPictures = {
  ...brand,
  ...tiles,
  ...badges,
  ...game,
  ...scenes,
  ...dashboard,
  ...profile,
  ...lists,
  ...devices,
  ...cards,
};
