import {useCallback} from 'react';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {updateUserShowQR} from '@/state/appUser/appUserSlice';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {exportInformations, updateUserProfileInfo} from '@/state/operations/profileOperations';
import {fetchMyQrs, validateQR} from '@/state/operations/qrOperations';
import {currentStay, isCurrentStay} from '@/state/stay';

/** Hands the user's scans to another app, or has them sent by e-mail. */
async function exportScan(byEmail: boolean, file = 'userscans.csv'): Promise<void> {
  const table = await exportInformations('myscan', byEmail ? 'email' : 'export');
  const {kExportFailed, kContactsEmailed} = LanguageText.dynamic;
  if (table) await Common.writeToFileWithShare(table, file);
  else if (byEmail && table === '') SKToastMsg.showToast({title: kContactsEmailed, type: 'success'});
  else SKToastMsg.showToast({title: kExportFailed, type: 'error'});
}

/** The user's own QR codes, and what can be done with codes. All actions stay the same. */
export function useQRInfo() {
  const dispatch = useAppDispatch();
  const qr = useAppSelector(state => state.appUser.allQrs);
  /** Lets others see the user's own code, or withholds it. Tells whether that was saved. */
  const updateShowQR = useCallback(
    async (show_qr: 0 | 1) => {
      const stay = currentStay();
      const user = await updateUserProfileInfo({show_qr});
      if (!user || !isCurrentStay(stay)) return false;
      dispatch(updateUserShowQR(show_qr));
      return true;
    },
    [dispatch],
  );
  return {qr, getUserQR: fetchMyQrs, updateShowQR, validateQR, exportScan};
}
