import {useCallback} from 'react';

import {updateUserShowQR} from '@/state/appUser/appUserSlice';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {updateUserProfileInfo} from '@/state/operations/profileOperations';
import {fetchMyQrs} from '@/state/operations/qrOperations';

/** The user's own QR codes, and what can be done with codes. All actions stay the same. */
export function useQRInfo() {
  const dispatch = useAppDispatch();
  const qr = useAppSelector(state => state.appUser.allQrs);
  /** Lets others see the user's own code, or withholds it. Tells whether that was saved. */
  const updateShowQR = useCallback(
    async (show_qr: 0 | 1) => {
      const user = await updateUserProfileInfo({show_qr});
      if (!user) return false;
      dispatch(updateUserShowQR(show_qr));
      return true;
    },
    [dispatch],
  );
  return {qr, getUserQR: fetchMyQrs, updateShowQR};
}
