import {useCallback, useMemo, useState} from 'react';

import {Common} from '@/core/common/Common';
import {useAnswer} from '@/core/http/useAnswer';
import {LanguageText} from '@/core/language/LanguageText';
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

/** The session at whose door the staff stands, who comes and goes there, and what may be done. */
export function useSessionScanning() {
  const accessMode = useCheckinDoor('sessioncheckins');
  const isFast = useAppSelector(state => state.appSettings.sessionCheckin.fastcheckin);
  const {value: sessions, ask: loadSessions} = useAnswer(fetchCheckinSessions, []);
  const [selectedSession, setSelectedSession] = useState<CheckinSessionRecord>();
  const sessionid = selectedSession?.sessionid ?? 0;
  const {
    value: attendance,
    isLoading,
    hasFailed,
    ask: refresh,
  } = useAnswer(!!sessionid && !isFast && fetchSessionCheckinUsers, [sessionid]);

  const door = useMemo(() => sessionDoor({sessionid, accessMode, onChange: refresh}), [sessionid, accessMode, refresh]);
  const gate = useCodeGate(door.admitCode);
  const act = useCallback(
    (userid: number, action: EntryAction) =>
      void {checkin: door.admit, checkout: door.letOut, reset: door.reset}[action](userid),
    [door],
  );

  const chooseSession = async () => {
    const choices = sessions ?? (await loadSessions());
    if (!choices) return showNoAnswer();
    showPicker({
      title: LanguageText.dynamic.kSelectSessionForScan,
      data: choices.map(choice => ({
        id: choice.sessionid,
        title: Common.parseCurrentLanguageContent(choice.title ?? ''),
      })),
      selected: selectedSession?.sessionid,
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
      onSelect: id => requestAnimationFrame(() => id === 'clear' && void door.clearSeats()),
    });
  };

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
