import {useCallback, useEffect, useMemo, useRef, useState} from 'react';

import {devLog} from '@/core/devLog';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText, type TextKey} from '@/core/language/LanguageText';
import {type BadgePageSize} from '@/core/records/badgeRecords';
import {type KioskUser} from '@/core/records/kioskRecords';
import {askAlert} from '@/core/ui/askAlert';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {badgeFile} from '@/platform/badgeFile';
import {files} from '@/platform/files';
import {attendeeCheckinStatusUpdate, checkBadgePrintLog} from '@/state/operations/checkinOperations';
import {store} from '@/state/store';
import {findScannedAttendee} from './findScannedAttendee';
import {KioskPrintState} from './KioskPrintState';
import {findKioskUserById, hasLeft} from './kioskUsers';
import {recordBadgePrint} from './recordBadgePrint';
import {askForKioskPasscode} from './showPasscodePopup';
import {takePortrait} from './takePortrait';
import {type useBadgePrinter} from './useBadgePrinter';

/**
 * Writes the pictures of a badge; the two kinds of kiosk do that in their own ways. Gives the badge's size, or the text that
 * says why there is none.
 */
export type MakeBadge = (attendee: KioskUser) => Promise<BadgePageSize | TextKey>;

/** A badge whose pictures are written. It stays with its attendee, whoever comes next. */
export type PreparedBadge = {
  /** Goes up with each preparation. */
  preparation: number;
  appuserid: number;
  pageSize: BadgePageSize;
};

type Desk = {
  printState: KioskPrintState;
  /** A badge is on its way. */
  preparingBadge: boolean;
  badge?: PreparedBadge;
};

const idle: Desk = {printState: KioskPrintState.Scanning, preparingBadge: false};

/** Time to take the code away before it is read again. */
const REARM_AFTER = 500;
const AUTOPRINT_AFTER = 100;

export type DeskOptions = {
  printer: ReturnType<typeof useBadgePrinter>;
  makeBadge: MakeBadge;
  /** Prints each badge as soon as it can be seen. */
  isAutomatic: boolean;
  /** Milliseconds for which it is seen before. */
  autoprintAfter?: number;
  /** Without a passcode everybody may have another badge. */
  isReprintOpen?: boolean;
  /** The desk is free for the next person. */
  onReset?: () => void;
};

/** Makes a badge in the place of the one before, which nobody else may get should this one fail. */
async function makeAnew(makeBadge: MakeBadge, attendee: KioskUser): Promise<BadgePageSize | TextKey> {
  try {
    await Promise.all([files.remove(badgeFile('front')), files.remove(badgeFile('back'))]);
    return await makeBadge(attendee);
  } catch (error) {
    devLog('A badge could not be made', error);
    return 'kSomethingWentWrongMsg';
  }
}

/** Without a network it counts as not printed: nobody has to wait for it. */
async function wasPrintedBefore(appuserid: number): Promise<boolean> {
  const {kiosksettings} = store.getState().appOther;
  if (!kiosksettings || kiosksettings.allow_multiple_print || !NetworkAPI.userAccess.isConnected) return false;
  return checkBadgePrintLog(appuserid, kiosksettings.allowed_reprint ?? 0);
}

/** Tells also those whose check-in waits for the network. */
async function checkIn(appuserid: number): Promise<void> {
  const isSent = await attendeeCheckinStatusUpdate(appuserid);
  if (!isSent) SKToastMsg.showToast({title: LanguageText.dynamic.kAttendeeCheckin, type: 'success'});
}

/** Gives whether the badge may be printed once more: staff can allow it by the kiosk's passcode. */
async function askForReprint(isOpen = false): Promise<boolean> {
  const {kBadgeAlreadyPrinted, kPrintAgain, kYesText, kNoText, kOk} = LanguageText.dynamic;
  const canAllow = isOpen || Boolean(store.getState().appOther.kiosksettings?.passcode);
  const buttons = canAllow ? {desc: kPrintAgain, primary: kYesText, secondary: kNoText} : {primary: kOk};
  const isWanted = await askAlert({title: kBadgeAlreadyPrinted, ...buttons}, true, {blocking: false});
  return isWanted && canAllow && askForKioskPasscode('kEnterKioskPasscodeToPrint');
}

/**
 * One person after the other at the badge desk. Each preparation has a number: only the newest may show something, and
 * what was printed is booked to the attendee of its own preparation, whoever stands there by then.
 */
export function useBadgeDesk(given: DeskOptions) {
  const [desk, setDesk] = useState(idle);
  const printState = useRef(desk.printState);
  printState.current = desk.printState;
  const newest = useRef(0);
  const scanArmed = useRef(true);
  const rearming = useRef<ReturnType<typeof setTimeout>>(undefined);
  const cancelPrint = useRef<AbortController>(undefined);
  const isPrinting = useRef(false);
  /** All badges have the same files: they are written, read by the printer, and only then written anew. */
  const filesInUse = useRef<Promise<unknown>>(Promise.resolve());
  /** Who was last booked, and until when: the back end must know of a badge before it is asked about the next one. */
  const booking = useRef<{appuserid: number; done: Promise<void>}>(undefined);
  const options = useRef(given);
  options.current = given;

  const actions = useMemo(() => {
    const rearm = (after = REARM_AFTER) => {
      clearTimeout(rearming.current);
      rearming.current = setTimeout(() => (scanArmed.current = true), after);
    };
    const begin = (printState = KioskPrintState.Scanning) => {
      newest.current += 1;
      setDesk({printState, preparingBadge: true});
      return newest.current;
    };
    const isNewest = (preparation: number) => preparation === newest.current;

    /** Back to the start, for the next person. */
    const resetToScanning = () => {
      newest.current += 1;
      cancelPrint.current?.abort();
      setDesk(idle);
      options.current.onReset?.();
      rearm(0);
    };
    const giveUp = (message?: TextKey, subtitle?: string) => {
      if (message) SKToastMsg.showToast({title: LanguageText.dynamic[message], subtitle});
      setDesk(idle);
      rearm();
    };
    const writeBadge = (preparation: number, attendee: KioskUser) => {
      const writing = filesInUse.current.then(() =>
        // What the desk was given may be older than the photo or a new name.
        isNewest(preparation)
          ? makeAnew(options.current.makeBadge, findKioskUserById(attendee.appuserid) ?? attendee)
          : undefined,
      );
      filesInUse.current = writing;
      return writing;
    };

    const printBadge = async (badge: PreparedBadge) => {
      // A second press, or a badge that was replaced, prints nothing.
      if (isPrinting.current || !isNewest(badge.preparation)) return;
      isPrinting.current = true;
      setDesk({printState: KioskPrintState.Printing, preparingBadge: false, badge});
      const own = new AbortController();
      cancelPrint.current = own;
      const printing = options.current.printer.print(badge.pageSize, own.signal);
      filesInUse.current = printing;
      const answer = await printing;
      isPrinting.current = false;
      if (answer === 'YES') booking.current = {appuserid: badge.appuserid, done: recordBadgePrint(badge.appuserid)};
      if (!isNewest(badge.preparation)) return;
      if (answer === 'YES') return setDesk({printState: KioskPrintState.Printed, preparingBadge: false, badge});
      SKToastMsg.showToast({title: answer ?? LanguageText.dynamic.kSomethingWentWrongMsg});
      resetToScanning();
    };

    const prepareBadge = async (attendee: KioskUser, skipReprintCheck = false): Promise<void> => {
      const {appuserid} = attendee;
      const preparation = begin();
      const {checkin_only, profile_pic_required} = store.getState().appOther.kiosksettings ?? {};
      if (checkin_only) {
        setDesk(idle);
        await checkIn(appuserid);
        return rearm();
      }
      if (booking.current?.appuserid === appuserid) await booking.current.done;
      void hasLeft(appuserid).then(isGone => {
        // On a bad network the badge can already be at the printer.
        if (!isGone || !isNewest(preparation) || printState.current > KioskPrintState.Preview) return;
        newest.current += 1;
        giveUp('kInActiveUser');
      });
      const wasPrinted = !skipReprintCheck && (await wasPrintedBefore(appuserid));
      if (!isNewest(preparation)) return;
      if (wasPrinted) {
        setDesk(idle);
        scanArmed.current = false;
        if (await askForReprint(options.current.isReprintOpen)) return prepareBadge(attendee, true);
        return rearm();
      }
      options.current.printer.lookAtPrinter();
      if (profile_pic_required && !attendee.profileurl && !(await takePortrait(appuserid))) {
        return isNewest(preparation) ? giveUp() : undefined;
      }
      const made = await writeBadge(preparation, attendee);
      if (!made || !isNewest(preparation)) return;
      if (typeof made === 'string') return giveUp(made);
      const badge = {preparation, appuserid, pageSize: made};
      setDesk({printState: KioskPrintState.Preview, preparingBadge: false, badge});
      const {isAutomatic, autoprintAfter = AUTOPRINT_AFTER} = options.current;
      if (isAutomatic) setTimeout(() => void printBadge(badge), autoprintAfter);
    };

    /** Somebody's badge by their code, wherever that comes from, and also while it is still on its way. */
    const lookUpCode = async (code: string | Promise<string>): Promise<void> => {
      scanArmed.current = false;
      clearTimeout(rearming.current);
      const preparation = begin();
      const attendee = await findScannedAttendee(await code);
      if (!isNewest(preparation)) return;
      if (attendee) return prepareBadge(attendee);
      giveUp('kQRCodeInvalid', NetworkAPI.userAccess.isConnected ? undefined : LanguageText.dynamic.kNoInternet);
    };
    return {resetToScanning, printBadge, prepareBadge, lookUpCode};
  }, []);

  // Nothing that is still on its way may do anything after the screen has gone.
  useEffect(
    () => () => {
      newest.current += 1;
      clearTimeout(rearming.current);
      cancelPrint.current?.abort();
    },
    [],
  );

  const {lookUpCode} = actions;
  const isFree = desk.printState === KioskPrintState.Scanning && !desk.preparingBadge;
  /**
   * The camera reports a code with every picture in which it sees one: only the first counts. None does while somebody
   * who was found by name waits for the badge, nor while the staff answers a question or corrects a name.
   */
  const handleScannedCode = useCallback(
    (code: string) => {
      if (isFree && scanArmed.current && !ScreenOverlayManager.isOpen()) void lookUpCode(code);
    },
    [isFree, lookUpCode],
  );
  return {...desk, ...actions, handleScannedCode};
}
