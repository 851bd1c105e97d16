/*
 * Holds back a restricted video until its session starts, then supplies the still picture and
 * opens the video in the app or as a meeting page.
 */
import {useState} from 'react';
import {useStore} from 'react-redux';

import {Common} from '@/core/common/Common';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {useAnswer} from '@/core/http/useAnswer';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type SessionRecord, type SessionVideoLinkRecord} from '@/core/records/contentRecords';
import {type RootState} from '@/state/store';
import {meetingPageOf} from './sessionVideo';

/** A video on a session's page: whether it can be watched yet, its still picture, and the way to it. */
export function useSessionVideo(session: SessionRecord, {videourl, restrictstarttime}: SessionVideoLinkRecord) {
  const store = useStore<RootState>();
  const {sessionid, starttime_gmt} = session;
  const [hasBegun, setBegun] = useState(false);
  // All three conditions must hold to wait. The clock is only read during a render, so the start
  // time passing changes nothing by itself; begin sets state, which both causes the render and
  // ends the wait.
  const isWaiting = Boolean(restrictstarttime) && !hasBegun && Common.isDateInFuture(starttime_gmt);

  // While the video waits, false goes in place of the function, so that no picture is asked for.
  const {value: thumbnail} = useAnswer(!isWaiting && Common.getWebVideoThumbnail, [videourl]);

  const watch = () => {
    // Taken from the store at the press, which spares the component a render whenever the user or
    // the event changes.
    const {appUser, appEvent} = store.getState();
    const user = appUser.userInfo;
    if (!user) return Events.trigger(EventNames.OpenSignIn);
    if (!Common.isZoomLinkWithURL(videourl)) return NavigationUtil.navigate('SessionVideoPlayer', {session, videourl});
    const seocode = appEvent.eventInfo?.seocode ?? '';
    return void NavigationUtil.openURL(meetingPageOf({link: videourl, seocode, sessionid, user}));
  };
  return {isWaiting, thumbnail, watch, begin: () => setBegun(true)};
}
