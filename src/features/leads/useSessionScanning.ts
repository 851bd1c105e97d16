/*
 * Lets staff pick a session and check people in or out of it, by code or by button. The chosen
 * session and the access mode make up a door, and scanned codes, buttons and the admin tool all
 * act through it. After a change the door asks for the attendance again, unless fast scanning is
 * on.
 */
import {useCallback, useMemo, useState} from 'react';

import {Common} from '@/core/common/Common';
import {pause} from '@/core/common/pause';
import {useAnswer} from '@/core/http/useAnswer';
import {LanguageText} from '@/core/language/LanguageText';
import {onePerKey} from '@/core/onePerKey';
import {type CheckinSessionRecord} from '@/core/records/checkinRecords';
import {SKIconType} from '@/core/theme/SKIconType';
import {useCheckinDoor} from '@/features/kiosk/useCheckinDoor';
import {useAppSelector} from '@/state/hooks';
import {sameEmptyList} from '@/state/keyedSelector';
import {fetchCheckinSessions, fetchSessionCheckinUsers} from '@/state/operations/sessionCheckinOperations';
import {showNoAnswer} from '@/state/operations/showError';
import {showPicker} from '@/ui/pickers/showPicker';
import {useCodeGate} from '@/ui/scanner/useCodeGate';
import {type EntryAction} from './entryActions';
import {sessionDoor} from './sessionDoor';

/** After "Check in", the same button checks out: a second tap in this time was still meant for the first. */
const DOUBLE_TAP_MS = 300;

/**
 * Made once for the module, so a person's key stays taken even when a render brings a new door.
 */
const runAlone = onePerKey<number>();

/** The session at whose door the staff stands, who comes and goes there, and what may be done. */
export function useSessionScanning() {
  const accessMode = useCheckinDoor('sessioncheckins');
  const isFast = useAppSelector(state => state.appSettings.sessionCheckin.fastcheckin);
  const {value: sessions, ask: loadSessions} = useAnswer(fetchCheckinSessions, []);
  const [selectedSession, setSelectedSession] = useState<CheckinSessionRecord>();
  // 0 stands for no session yet and keeps the attendance from being asked for.
  const sessionid = selectedSession?.sessionid ?? 0;
  const {
    value: attendance,
    isLoading,
    hasFailed,
    ask: refresh,
  } = useAnswer(!!sessionid && !isFast && fetchSessionCheckinUsers, [sessionid]);

  const door = useMemo(
    // Fast scanning shows no list, and asks for none.
    () => sessionDoor({sessionid, accessMode, onChange: async () => isFast || refresh()}),
    [sessionid, accessMode, isFast, refresh],
  );
  const gate = useCodeGate(door.admitCode);
  // The pause belongs to the run, so a person stays locked for 300 ms after the back end's answer.
  // Others have keys of their own and needn't wait.
  const act = useCallback(
    (userid: number, action: EntryAction) =>
      void runAlone(userid, async () => {
        await {checkin: door.admit, checkout: door.letOut, reset: door.reset}[action](userid);
        await pause(DOUBLE_TAP_MS);
      }),
    [door],
  );

  const chooseSession = async () => {
    // Asks again if the sessions haven't come yet, or failed to.
    const choices = sessions ?? (await loadSessions());
    if (!choices) return showNoAnswer();
    showPicker({
      title: LanguageText.dynamic.kSelectSessionForScan,
      data: choices.map(choice => ({
        id: choice.sessionid,
        title: Common.parseCurrentLanguageContent(choice.title ?? ''),
      })),
      selected: selectedSession?.sessionid,
      // Looks in `choices`, because `sessions` in this closure is still undefined when the list
      // was loaded just above.
      onSelect: id => setSelectedSession(choices.find(choice => choice.sessionid === id)),
    });
  };
  const showAdminTool = () => {
    const {kAdminTool, kClearUncheckedUsers, kCancel} = LanguageText.dynamic;
    showPicker({
      title: kAdminTool,
      data: [
        {id: 'clear', title: kClearUncheckedUsers, icon: SKIconType.users},
        {id: 'cancel', title: kCancel, icon: SKIconType.cross},
      ],
      // Clearing waits for the next frame, when the picker's own handler has returned. Cancelling
      // does nothing more.
      onSelect: id => requestAnimationFrame(() => id === 'clear' && void door.clearSeats()),
    });
  };

  // `admit` comes straight from the door, without the lock per person that `act` has.
  return {
    accessMode,
    isFast,
    selectedSession,
    /** Who has come to the session and who is still expected. */
    entries: sameEmptyList(attendance?.resource),
    counts: attendance?.meta,
    isLoading,
    hasFailed,
    refresh,
    chooseSession,
    showAdminTool,
    ...gate,
    admit: door.admit,
    act,
  };
}
