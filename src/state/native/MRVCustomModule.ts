import {Image} from 'react-native';

import {Common} from '@/core/common/Common';
import {localSource} from '@/platform/files';
import {loadFontFromFile} from '@/platform/fonts';
import {removeNotifications, scheduleNotifications} from '@/platform/localNotifications';
import {type LocalNotification} from '@/platform/localNotifications.types';
import {getCurrentLocation} from '@/platform/location';
import {playSound} from '@/platform/sound';
import {type SoundName} from '@/platform/sound.types';
import {store} from '@/state/store';

function playInteractionSound(name: SoundName): void {
  if (store.getState().appSettings.interactionSound) playSound(name);
}

/** The device services that the app's features use: sounds, reminders, position, picture sizes and fonts. */
export const MRVCustomModule = {
  playLikeSound: () => playInteractionSound('like'),
  playBonusSound: () => playInteractionSound('bonus'),
  configureLocalNotifications: (list: LocalNotification[]) => scheduleNotifications(list),
  removeLocalNotifications: (ids: number[]) => removeNotifications(ids),
  getCurrentLocation,
  loadFontFromFile,
  /** The size in the picture's own pixels, which stands at the head of its file. */
  async getImageSize(url: string | undefined): Promise<{width: number; height: number}> {
    if (!url || !Common.isHavingContent(url)) return {width: 0, height: 0};
    // With callbacks, since the browser's toolkit gives no promise.
    return new Promise((resolve, reject) => {
      Image.getSize(localSource(url), (width, height) => resolve({width, height}), reject);
    });
  },
};
