import {useEffect, useEffectEvent, useState} from 'react';

import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {useConnected} from '@/core/http/useConnected';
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

/** What the back end has said of the user with the id: false when there is none, nothing when it could not be asked. */
type Answer = {id: number; profile?: UserRecord | false};

/** Somebody's profile, for as long as the user may see it: a page of somebody who leaves or hides closes itself. */
export function useUserProfile(appuserid: number, userInfo?: UserRecord) {
  const dispatch = useAppDispatch();
  const {goBack} = useRootNavigation();
  const hasFocus = useScreenFocus();
  const isConnected = useConnected();
  const isOwn = useAppSelector(selUserId) === appuserid;
  const attendee = useAppSelector(selAttendeeById(appuserid));
  const hasScan = Boolean(useAppSelector(selScannedEntry(appuserid)));
  const {info, saveData} = useUserExtraInfo(appuserid);
  const [latest, setLatest] = useState<Answer>();
  const answer = latest?.id === appuserid ? latest : undefined;

  const take = useEffectEvent((profile: Answer['profile']) => {
    if (profile && !info) LayoutAnimationUtil.animateLinear();
    // What is known stays in sight when it can't be asked for again.
    setLatest(held => (profile === undefined && held?.id === appuserid ? held : {id: appuserid, profile}));
    if (profile === false) Events.trigger(EventNames.RefreshAttendees, true);
    if (!profile) return;
    if (!isOwn) saveData(appuserid, 'attendee', profile);
    // Who hides since a moment ago leaves the lists as well.
    if (profile.isinvisible && attendee && !attendee.isinvisible) void dispatch(fetchAttendeesList({}));
    dispatch(updateAttendee({appuserid, info: profile}));
  });
  // Asked for anew at every return: meanwhile the other one may have changed it, or begun to hide.
  useEffect(() => {
    if (!hasFocus) return undefined;
    hideKeyboard();
    if (!appuserid) return undefined;
    let isShown = true;
    void fetchUserProfile(appuserid).then(profile => {
      if (isShown) take(profile);
    });
    return () => {
      isShown = false;
    };
  }, [appuserid, hasFocus, isConnected]);

  const isHiding = Boolean(attendee?.isinvisible || (answer?.profile && answer.profile.isinvisible));
  const isDenied = !isOwn && !hasScan && isHiding;
  // Who has registered a moment ago comes into the directory with the answer.
  const isGone = !isOwn && (answer?.profile === false || (!attendee && answer !== undefined));
  const mustLeave = isDenied || isGone;
  useEffect(() => {
    // Below another screen it waits, so that its message is not taken for one of that.
    if (!mustLeave || !hasFocus) return;
    if (isDenied) SKToastMsg.showToast({title: LanguageText.dynamic.kAccessDenied, type: 'error'});
    goBack();
  }, [mustLeave, isDenied, hasFocus, goBack]);

  const fetched = answer?.profile || undefined;
  const profile: KeptProfile | undefined = isOwn ? (userInfo ?? fetched) : (fetched ?? info);
  return {
    isOwn,
    mayShow: isOwn || (!mustLeave && attendee !== undefined),
    attendee: attendee && {...attendee, isinvisible: attendee.isinvisible && !hasScan},
    profile,
    isLoading: !profile && !answer,
  };
}
