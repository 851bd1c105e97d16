import {useRoute} from '@react-navigation/native';
import {useCallback, useEffect, useRef, useState} from 'react';

import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {useAwake} from '@/platform/useAwake';
import {useAppSelector} from '@/state/hooks';
import {type SKTextInputRef} from '@/ui/input/SKTextInput';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {findKioskUserById} from './kioskUsers';
import {type FoundAttendee, useAttendeeSearch} from './useAttendeeSearch';
import {useBadgeDesk} from './useBadgeDesk';
import {useBadgePrinter} from './useBadgePrinter';
import {useDrawnBadge} from './useDrawnBadge';
import {useFullScreen} from './useFullScreen';
import {useKiosk} from './useKiosk';
import {useKioskDoor} from './useKioskDoor';
import {useKioskSync} from './useKioskSync';
import {useTurningScreen} from './useTurningScreen';

const ATTENDEES_EVERY = 15_000;

/** The badge desk: who comes, what is drawn and printed for them, and the way in and out. */
export function useKioskScan() {
  const {userid} = useRoute<ScreenRoute<'KioskScan'>>().params ?? {};
  const {navigate} = useRootNavigation();
  const settings = useAppSelector(state => state.appOther.kiosksettings);
  const isAutomatic = useAppSelector(state => state.appSettings.printerSettings.autoprint);
  const [splash, setSplash] = useState<'usual' | 'full' | undefined>(userid ? undefined : 'usual');
  const [isAtDoor, setAtDoor] = useState(true);
  const field = useRef<SKTextInputRef>(null);

  const kiosk = useKiosk();
  const printer = useBadgePrinter();
  const {drawing, makeBadge} = useDrawnBadge();
  const clearSearch = useCallback(() => field.current?.ext_clear(), []);
  const desk = useBadgeDesk({printer, makeBadge, isAutomatic, onReset: clearSearch});
  const {found, search} = useAttendeeSearch(kiosk.searchAttendee);
  const {isFull, toggle: toggleFullScreen} = useFullScreen();
  useTurningScreen();
  useAwake(true);

  const {resetToScanning, prepareBadge, lookUpCode} = desk;
  const {fetchAttendeeById} = kiosk;
  const startFullSync = useCallback(() => {
    resetToScanning();
    setSplash('full');
  }, [resetToScanning]);
  const {note, showSyncMenu} = useKioskSync(kiosk, {
    isOpen: !splash,
    every: ATTENDEES_EVERY,
    onFullSync: startFullSync,
  });

  const offersRegistration = Boolean(settings?.allow_registration && settings.registration_link);
  const isScannerShown = !offersRegistration || !isAtDoor;
  useKioskDoor({
    isSplashShown: Boolean(splash),
    isFull,
    goBackInside() {
      const isInside = offersRegistration && !isAtDoor && !splash;
      if (isInside) {
        resetToScanning();
        setAtDoor(true);
      }
      return isInside;
    },
    showSyncMenu,
  });

  // Somebody who has just registered gets their badge without showing a code.
  useEffect(() => {
    if (!userid) return;
    setSplash(undefined);
    setAtDoor(false);
    void fetchAttendeeById(userid).then(([row]) => lookUpCode(row?.userqrstring ?? ''));
  }, [userid, fetchAttendeeById, lookUpCode]);

  const choose = useCallback(
    (attendee: FoundAttendee) => {
      clearSearch();
      const here = attendee.isOnline ? undefined : findKioskUserById(attendee.appuserid);
      void (here ? prepareBadge(here) : lookUpCode(attendee.userqrstring ?? ''));
    },
    [clearSearch, prepareBadge, lookUpCode],
  );

  const register = () =>
    navigate('KioskWebView', {link: settings?.registration_link ?? '', title: LanguageText.dynamic.KRegisterNow});

  return {
    ...desk,
    isAutomatic,
    isOnline: printer.isOnline,
    drawing,
    field,
    found,
    search,
    choose,
    splash,
    closeSplash: useCallback(() => setSplash(undefined), []),
    isScannerShown,
    openScanner: () => setAtDoor(false),
    register,
    note,
    toggleFullScreen,
  };
}
