/*
 * Decides what happens at a session's door once somebody is scanned or picked. The reply goes to
 * `settle`, which reports success or passes the person to `letOut` or `letInAgain`; these warn or
 * ask, depending on the access mode. A confirmed return goes through `settle` again, so the steps
 * can follow one another until a reply needs no decision. `onChange` is started without being
 * awaited, so the door never waits for it.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {type SessionScanReplyRecord} from '@/core/records/checkinRecords';
import {type CheckinAccessMode} from '@/core/records/eventRecords';
import {askAlert} from '@/core/ui/askAlert';
import {SKToastMsg, type ToastType} from '@/core/ui/SKToastMsg';
import {
  clearUncheckedUsersFromRSVP,
  updateUserSessionCheckinStatus,
  validateAdminSessionQR,
} from '@/state/operations/sessionCheckinOperations';
import {isTaken, showError, showNoAnswer} from '@/state/operations/showError';
import {rowsOf} from '@/state/requests';

type SessionDoor = {
  sessionid: number;
  accessMode: CheckinAccessMode;
  /** Somebody came or went. */
  onChange: () => Promise<unknown>;
};

const tell = (title: string, type: ToastType) => SKToastMsg.showToast({title, type});

/** Lets people into a session and out of it. Each step ends when nothing is left to decide. */
export function sessionDoor({sessionid, accessMode, onChange}: SessionDoor) {
  async function letOut(userid: number): Promise<void> {
    const texts = LanguageText.dynamic;
    if (accessMode === 'checkin') return tell(texts.kAdminSessionCheckinError, 'warning');
    const question = {title: texts.kAdminSessionCheckinError, subtitle: texts.kWouldYouLikeToCheckout};
    const buttons = {primary: texts.kCheckOutText, secondary: texts.kCancel};
    if (!(await askAlert({...question, ...buttons}, true))) return;
    const reply = await updateUserSessionCheckinStatus({checkout: true, userid, sessionid});
    const rows = rowsOf(reply);
    // No rows at all means that there was no usable answer, while an empty list means that nothing
    // was changed. Only a list with rows is a check-out.
    if (!rows) showNoAnswer(reply);
    // Somebody else has undone the check-in since.
    else if (!rows.length) showError(texts.kNotCheckedInYet);
    else tell(texts.kAttendeeCheckout, 'success');
    // Runs after a failed request too, but not after a warning or a cancelled question, which
    // return earlier.
    void onChange();
  }

  async function letInAgain(userid: number): Promise<void> {
    const texts = LanguageText.dynamic;
    if (accessMode === 'checkout') return tell(texts.kUserAlreadyCheckedOut, 'warning');
    const question = {title: texts.kUserAlreadyCheckedOut, subtitle: texts.kWouldYouLikeToCheckInAgain};
    if (!(await askAlert({...question, primary: texts.kCheckIn, secondary: texts.kCancel}, true))) return;
    // The last `true` is passed only here, after the user has agreed to the return.
    return settle(await validateAdminSessionQR(sessionid, undefined, userid, true), userid);
  }

  async function settle(reply: SessionScanReplyRecord | undefined, userid: number): Promise<void> {
    // Whoever is already in or out may have come by another door, or with an answer that got lost.
    void onChange();
    if (!reply) return;
    // 0 leads to the way out, 2 to the way back in, and 1 is done. With 0 in 'checkin' mode the
    // user gets a warning and no question.
    if (reply.success === 0) return letOut(userid);
    if (reply.success === 2) return letInAgain(userid);
    if (reply.success !== 1) return;
    const {kAttendeeCheckout, kAdminSessionCheckinSuccess} = LanguageText.dynamic;
    tell(accessMode === 'checkout' ? kAttendeeCheckout : kAdminSessionCheckinSuccess, 'success');
  }

  return {
    letOut,
    async admitCode(code: string): Promise<void> {
      const reply = await validateAdminSessionQR(sessionid, code);
      // A code does not tell whose it is, so the id for a later question comes from the reply, and
      // is 0 if that names nobody.
      await settle(reply, reply?.user?.userid ?? 0);
    },
    async admit(userid: number): Promise<void> {
      await settle(await validateAdminSessionQR(sessionid, undefined, userid), userid);
    },
    async reset(userid: number): Promise<void> {
      const {kResetConfirmation, kReset, kCancel} = LanguageText.dynamic;
      if (!(await askAlert({subtitle: kResetConfirmation, primary: kReset, secondary: kCancel}, true))) return;
      isTaken(await updateUserSessionCheckinStatus({userid, sessionid, reset: true}));
      void onChange();
    },
    /** Frees the seats of those who have not come. */
    async clearSeats(): Promise<void> {
      const texts = LanguageText.dynamic;
      const question = {title: texts.kClearUncheckedUsers, subtitle: texts.kClearUncheckedUsersDesc};
      if (!(await askAlert({...question, primary: texts.kYesIConfirm, secondary: texts.kNoText}))) return;
      // Whatever is not 'success' is told as a failure, and `onChange` follows either way.
      const isDone = (await clearUncheckedUsersFromRSVP(sessionid)) === 'success';
      tell(isDone ? texts.kClearUncheckedUsersSuccess : texts.kClearUncheckedUsersFailed, isDone ? 'success' : 'error');
      void onChange();
    },
  };
}
