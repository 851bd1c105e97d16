import {NavigationContext} from '@react-navigation/native';
import {useContext, useEffect, useEffectEvent} from 'react';

import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {navigateWith, navigationRef} from '@/core/navigation/navigationRef';
import {files} from '@/platform/files';
import {takeLateMedia} from '@/platform/mediaPicker';
import {type PickedMedia} from '@/platform/mediaPicker.types';
import {selUserId} from '@/state/appUser/appUserSelectors';
import {store} from '@/state/store';

/*
 * The system may end the app while its camera is open. What it took then comes with the next start, when nobody waits
 * for it any more: it is brought back to the part of the screen that had asked.
 */

interface Step {
  name: string;
  params?: object;
  state?: {index?: number; routes: Step[]};
}

/** What a navigator takes to open a screen in it. */
interface Way {
  screen: string;
  params?: object;
}

let late: {place: string; part: string; media: PickedMedia} | undefined;
const listeners = new Set<() => void>();

function wayIn({index, routes}: NonNullable<Step['state']>): Way {
  const {name, params, state} = routes[index ?? routes.length - 1];
  return {screen: name, params: state ? wayIn(state) : params};
}

/** Who asks: the user in the event, the part of the screen, and the way to that. */
export function placeOf(part: string): string {
  const owner = `${selUserId(store.getState())}/${EVENT_CONSTANTS.eventid}`;
  const root = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  return JSON.stringify({owner, part, way: root && wayIn(root)});
}

/** Opens the screen for which the camera was taking something when the app ended. */
export async function returnLateMedia(): Promise<void> {
  const found = await takeLateMedia();
  if (!found) return;
  const {owner, part, way} = JSON.parse(found.place) as {owner: string; part: string; way?: Way};
  const here = JSON.parse(placeOf(part)) as {owner: string};
  if (owner !== here.owner) return files.remove(found.media.path);
  late = {...found, part};
  if (way && found.place !== placeOf(part)) navigateWith(navigationRef, way.screen, way.params);
  listeners.forEach(look => look());
}

/**
 * Takes what the camera has for this part of the screen from before the app's end. What stands in the part's name behind
 * "/" when it asks, such as an id, comes as the `detail`.
 */
export function useLateMedia(part: string, take: (media: PickedMedia, detail: string) => void): void {
  const receive = useEffectEvent(take);
  const screen = useContext(NavigationContext);
  useEffect(() => {
    const look = () => {
      // Screens below the one that is shown stay there.
      if (screen && !screen.isFocused()) return;
      if (!late || late.place !== placeOf(late.part) || !`${late.part}/`.startsWith(`${part}/`)) return;
      const {media, part: asked} = late;
      late = undefined;
      receive(media, asked.slice(part.length + 1));
    };
    look();
    listeners.add(look);
    return () => void listeners.delete(look);
  }, [part, screen]);
}
