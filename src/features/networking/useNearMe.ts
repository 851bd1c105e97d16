/*
 * Tracks the user's position while they want to see who is near. Calling start moves wish from
 * 'none' to 'asked' and, once the permission is granted, to 'allowed'; only then, and with the
 * screen in focus, does the effect locate at once and again every 40 seconds. Each position goes
 * into EVENT_CONSTANTS.currentLocation and into place. Losing focus ends the polling but keeps
 * wish and place, so that it resumes on return, whereas stop clears both.
 */
import {useCallback, useEffect, useRef, useState} from 'react';

import {updateUserInfo} from '@/app/setup/updateUserInfo';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {type Position} from '@/platform/location.types';
import {useAppDispatch} from '@/state/hooks';
import {MRVCustomModule} from '@/state/native/MRVCustomModule';
import {updateUserProfileInfo} from '@/state/operations/profileOperations';
import {showPermission} from '@/ui/permissions/showPermission';

const LOCATE_EVERY = 40_000;

/** Where the user is, for as long as they want to see who is near. The first position also goes into their profile. */
export function useNearMe() {
  const dispatch = useAppDispatch();
  const hasFocus = useScreenFocus();
  const [wish, setWish] = useState<'none' | 'asked' | 'allowed'>('none');
  const [place, setPlace] = useState<Position['coords']>();
  const isSaved = useRef(false);

  const save = useCallback(
    async (location: string) => {
      const user = await updateUserProfileInfo({location});
      if (user) void dispatch(updateUserInfo(user));
    },
    [dispatch],
  );

  useEffect(() => {
    if (wish !== 'allowed' || !hasFocus) return undefined;
    // Belongs to one run of the effect: a position still on its way at the cleanup is dropped by
    // it, and can't bring place back after stop has cleared it.
    let isWanted = true;
    const locate = async () => {
      // Without a position the list stays as it is until a later one comes.
      const position = await MRVCustomModule.getCurrentLocation().catch(() => undefined);
      if (!position || !isWanted) return;
      const {latitude, longitude} = position.coords;
      // Four decimals each: 52.520008 and 13.404954 become "52.5200,13.4050".
      const location = `${latitude.toFixed(4)},${longitude.toFixed(4)}`;
      EVENT_CONSTANTS.currentLocation = location;
      setPlace({latitude, longitude});
      if (isSaved.current) return;
      // Set before the await, so that the next round doesn't save as well while this one is still
      // under way. Only start resets it.
      isSaved.current = true;
      await save(location);
    };
    void locate();
    const timer = setInterval(() => void locate(), LOCATE_EVERY);
    return () => {
      isWanted = false;
      clearInterval(timer);
    };
  }, [wish, hasFocus, save]);

  const stop = useCallback(() => {
    setWish('none');
    setPlace(undefined);
  }, []);
  const start = useCallback(async () => {
    isSaved.current = false;
    setWish('asked');
    if (await showPermission('location', true)) {
      // The user may have chosen something else meanwhile.
      return setWish(held => (held === 'asked' ? 'allowed' : held));
    }
    // Without the permission wish must not stay at 'asked', or isNearby would go on being true
    // with no position to come.
    stop();
    const {kNearMe, kNeedPermissionGrandFromSettings} = LanguageText.dynamic;
    return SKToastMsg.showToast({title: kNearMe, subtitle: kNeedPermissionGrandFromSettings, type: 'error'});
  }, [stop]);

  return {isNearby: wish !== 'none', place, start, stop};
}
