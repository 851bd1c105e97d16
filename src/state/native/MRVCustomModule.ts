import {Image} from 'react-native';

import {Common} from '@/core/common/Common';
import {APP_CONFIGS} from '@/core/constants/appConstants';
import {localSource} from '@/platform/files';
import {loadFontFromFile} from '@/platform/fonts';
import {getImageSize} from '@/platform/imageSize';
import {removeNotifications, scheduleNotifications} from '@/platform/localNotifications';
import {type LocalNotification} from '@/platform/localNotifications.types';
import {getCurrentLocation} from '@/platform/location';
import {playSound} from '@/platform/sound';
import {type SoundName} from '@/platform/sound.types';
import {getState} from '@/state/storeAccess';

function playInteractionSound(name: SoundName): void {
  if (getState().appSettings.interactionSound) playSound(name);
}

/** With callbacks, since the browser's toolkit gives no promise. */
const measureAsDrawn = (url: string) =>
  new Promise<{width: number; height: number}>((resolve, reject) => {
    Image.getSize(localSource(url), (width, height) => resolve({width, height}), reject);
  });

/** The device services that the app's features use: sounds, reminders, position, picture sizes and fonts. */
export const MRVCustomModule = {
  playLikeSound: () => playInteractionSound('like'),
  playBonusSound: () => playInteractionSound('bonus'),
  configureLocalNotifications: (list: LocalNotification[]) => scheduleNotifications(list),
  removeLocalNotifications: (ids: number[]) => removeNotifications(ids),
  getCurrentLocation,
  loadFontFromFile,
  /** The size in the picture's own pixels, or with `skipNative` as the screen's toolkit measures it. */
  async getImageSize(url: string | undefined, skipNative = false): Promise<{width: number; height: number}> {
    if (!Common.isHavingContent(url)) return {width: 0, height: 0};
    const isNative = !skipNative && APP_CONFIGS.isAndroid && url?.startsWith('https://');
    return isNative ? getImageSize(url as string) : measureAsDrawn(url as string);
  },
};
