import {useCallback} from 'react';

import {dayjs} from '@/core/common/dayjs';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {useAppSelector} from '@/state/hooks';
import {fetchUserCheckinDeatilsByQR, updateUserCheckinDate} from '@/state/operations/checkinOperations';
import {useCodeGate} from '@/ui/scanner/useCodeGate';
import {showCheckinPopup} from './showCheckinPopup';
import {useCheckinDoor} from './useCheckinDoor';

/** Without a network nobody is let in by code alone, and the staff must know why. */
function tellUnanswered(): void {
  const {kInstantCheckinFailed, kNoInternet} = LanguageText.dynamic;
  const subtitle = NetworkAPI.userAccess.isConnected ? undefined : kNoInternet;
  SKToastMsg.showToast({title: kInstantCheckinFailed, subtitle, type: 'warning'});
}

/** What the staff at the event's door may do, and what a code does there. */
export function useAttendeeCheckin() {
  const accessMode = useCheckinDoor('manageattendees');
  const type = useAppSelector(state => state.appSettings.attendeeCheckin.type);
  /** What a code does at once. */
  const action = accessMode === 'all' ? type : accessMode;

  const openSheet = useCallback(
    (appuserid: number) =>
      new Promise<void>(resolve => showCheckinPopup({details: {appuserid}, accessMode}, () => resolve())),
    [accessMode],
  );
  const gate = useCodeGate(async code => {
    if (action === 'checkin' || action === 'checkout') {
      const today = dayjs().format('YYYY-MM-DD');
      const checkin = {appuserid: 0, type: 'both', actiontype: action, instantdate: today, qrtoken: code} as const;
      if (!(await updateUserCheckinDate(checkin))) tellUnanswered();
      return;
    }
    const person = await fetchUserCheckinDeatilsByQR(code);
    if (person) await openSheet(person.appuserid);
  });
  return {isAllowed: accessMode !== 'none', ...gate, openSheet};
}
