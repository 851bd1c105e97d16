import {useEffect} from 'react';

import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {useAnswer} from '@/core/http/useAnswer';
import {LanguageText} from '@/core/language/LanguageText';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {type UserRecord} from '@/core/records/userRecords';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {hideKeyboard} from '@/platform/keyboard';
import {selAttendeeById} from '@/state/appAttendees/appAttendeesSelectors';
import {updateAttendee} from '@/state/appAttendees/appAttendeesSlice';
import {fetchAttendeesList} from '@/state/appAttendees/appAttendeesThunks';
import {selScannedEntry, selUserId} from '@/state/appUser/appUserSelectors';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {fetchUserProfile} from '@/state/operations/profileOperations';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {type KeptProfile, useUserExtraInfo} from './useUserExtraInfo';

/** Somebody's profile, for as long as the user may see it: a page of somebody who leaves or hides closes itself. */
export function useUserProfile(appuserid: number, userInfo?: UserRecord) {
  const dispatch = useAppDispatch();
  const {goBack} = useRootNavigation();
  const hasFocus = useScreenFocus();
  const isOwn = useAppSelector(selUserId) === appuserid;
  const attendee = useAppSelector(selAttendeeById(appuserid));
  const hasScan = Boolean(useAppSelector(selScannedEntry(appuserid)));
  const {info, saveData} = useUserExtraInfo(appuserid);

  const fetchUserDetails = async (id: number) => {
    const profile = await fetchUserProfile(id);
    if (profile === false) Events.trigger(EventNames.RefreshAttendees, true);
    if (!profile) return profile;
    if (!info) LayoutAnimationUtil.animateLinear();
    if (!isOwn) saveData(id, 'attendee', profile);
    // Who hides since a moment ago leaves the lists as well.
    if (profile.isinvisible && attendee && !attendee.isinvisible) void dispatch(fetchAttendeesList({}));
    dispatch(updateAttendee({appuserid: id, info: profile}));
    return profile;
  };
  // Asked for anew at every return: meanwhile the other one may have changed it, or begun to hide.
  const {value: answer, hasFailed, ask} = useAnswer(hasFocus && !!appuserid && fetchUserDetails, [appuserid]);
  const isAnswered = answer !== undefined || hasFailed;
  useEffect(() => {
    if (hasFocus) hideKeyboard();
  }, [hasFocus]);

  const isHiding = Boolean(attendee?.isinvisible || (answer && answer.isinvisible));
  const isDenied = !isOwn && !hasScan && isHiding;
  // Who has registered a moment ago comes into the directory with the answer.
  const isGone = !isOwn && (answer === false || (!attendee && isAnswered));
  const mustLeave = isDenied || isGone;
  useEffect(() => {
    // Below another screen it waits, so that its message is not taken for one of that.
    if (!mustLeave || !hasFocus) return;
    if (isDenied) SKToastMsg.showToast({title: LanguageText.dynamic.kAccessDenied, type: 'error'});
    goBack();
  }, [mustLeave, isDenied, hasFocus, goBack]);

  const fetched = answer || undefined;
  const profile: KeptProfile | undefined = isOwn ? (userInfo ?? fetched) : (fetched ?? info);
  return {
    isOwn,
    mayShow: isOwn || (!mustLeave && attendee !== undefined),
    attendee: attendee && {...attendee, isinvisible: attendee.isinvisible && !hasScan},
    profile,
    isLoading: !profile && !isAnswered,
    isMissing: !profile && hasFailed,
    ask,
  };
}
