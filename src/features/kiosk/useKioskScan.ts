/*
 * Joins the badge desk, printer, search, sync and header into what one kiosk screen needs. Two
 * states steer it: `splash`, which halts the periodic refresh while it is set, and `isAtDoor`,
 * which matters only where the event offers registration. A search result, a registration just
 * made, a late photo and an edit all lead to the desk, through `lookUpCode` or `prepareBadge`.
 */
import {useRoute} from '@react-navigation/native';
import {useCallback, useEffect, useRef, useState} from 'react';

import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {useAwake} from '@/platform/useAwake';
import {useAppSelector} from '@/state/hooks';
import {fetchAttendeeById} from '@/state/operations/kioskOperations';
import {type SKTextInputRef} from '@/ui/input/SKTextInput';
import {useLateMedia} from '@/ui/media/lateMedia';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {type EditRequest} from './handleEditAttendee';
import {findKioskUserById} from './kioskUsers';
import {keepPortrait} from './takePortrait';
import {type FoundAttendee, useAttendeeSearch} from './useAttendeeSearch';
import {type DeskOptions, useBadgeDesk} from './useBadgeDesk';
import {useBadgePrinter} from './useBadgePrinter';
import {useFullScreen} from './useFullScreen';
import {useKioskDoor} from './useKioskDoor';
import {useKioskSync} from './useKioskSync';
import {useTurningScreen} from './useTurningScreen';

/** In what the two kinds of kiosk differ. */
export type KioskKind = Omit<DeskOptions, 'printer' | 'onReset'> & {
  /** Milliseconds between two looks for changed attendees. */
  attendeesEvery: number;
  /** Corrects what is known of an attendee on the device. */
  edit: (request: EditRequest) => unknown;
};

/** The badge desk: who comes, what is made and printed for them, and the way in and out. */
export function useKioskScan({attendeesEvery, edit: startEditing, ...kind}: KioskKind) {
  const {userid} = useRoute<ScreenRoute<'KioskScan'>>().params ?? {};
  const {navigate} = useRootNavigation();
  const settings = useAppSelector(state => state.appOther.kiosksettings);
  // With a `userid` in the route there is no splash from the first render on, so it doesn't flash
  // up before the effect below would close it.
  const [splash, setSplash] = useState<'usual' | 'full' | undefined>(userid ? undefined : 'usual');
  const [isAtDoor, setAtDoor] = useState(true);
  const field = useRef<SKTextInputRef>(null);

  const printer = useBadgePrinter();
  const clearSearch = useCallback(() => field.current?.ext_clear(), []);
  const desk = useBadgeDesk({...kind, printer, onReset: clearSearch});
  const {found, search} = useAttendeeSearch();
  const {isFull, toggle: toggleFullScreen} = useFullScreen();
  useTurningScreen();
  useAwake(true);

  const {resetToScanning, prepareBadge, lookUpCode} = desk;
  // Setting the splash also makes `isOpen` false for `useKioskSync`, so the timers stop until
  // `closeSplash` is called.
  const onFullSync = () => {
    resetToScanning();
    setSplash('full');
  };
  const {note, showSyncMenu} = useKioskSync({isOpen: !splash, every: attendeesEvery, onFullSync});

  const offersRegistration = Boolean(settings?.allow_registration && settings.registration_link);
  // Without registration the scanner is always shown. With it, the door has to be left first, by
  // `openScanner`, a new registration or a late photo.
  const scannerShown = !offersRegistration || !isAtDoor;
  useKioskDoor({
    splashShown: Boolean(splash),
    isFull,
    goBackInside() {
      // This holds only for a scanner reached from the registration choice. Otherwise, as with a
      // splash showing, the false answer lets the header go on to ask for the passcode.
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
    // The pending look-up itself is handed over, so the desk is called at once and not only when
    // the attendee has come.
    void lookUpCode(fetchAttendeeById(userid).then(rows => rows?.[0]?.userqrstring ?? ''));
  }, [userid, lookUpCode]);

  // The system has ended the app while somebody was photographed for their badge.
  useLateMedia('portrait', (photo, id) => {
    setSplash(undefined);
    setAtDoor(false);
    // The portrait is kept first and the attendee looked up afterwards, so the badge is prepared
    // from a record read after that step.
    void keepPortrait(Number(id), photo).then(() => {
      const attendee = findKioskUserById(Number(id));
      if (attendee) void prepareBadge(attendee);
    });
  });

  const choose = useCallback(
    (attendee: FoundAttendee) => {
      clearSearch();
      // A result from the device is read again by its id. One found online, or no longer on the
      // device, goes by its code instead.
      const here = attendee.isOnline ? undefined : findKioskUserById(attendee.appuserid);
      void (here ? prepareBadge(here) : lookUpCode(attendee.userqrstring ?? ''));
    },
    [clearSearch, prepareBadge, lookUpCode],
  );

  const edit = (appuserid: number) => {
    resetToScanning();
    startEditing({userid: appuserid, onGenerateHTML: prepareBadge});
  };

  const register = () =>
    navigate('KioskWebView', {link: settings?.registration_link ?? '', title: LanguageText.dynamic.KRegisterNow});

  return {
    ...desk,
    printerOnline: printer.printerOnline,
    field,
    found,
    search,
    choose,
    edit,
    splash,
    closeSplash: useCallback(() => setSplash(undefined), []),
    scannerShown,
    openScanner: () => setAtDoor(false),
    register,
    note,
    toggleFullScreen,
  };
}
