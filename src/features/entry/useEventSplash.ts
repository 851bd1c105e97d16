/*
 * Tracks the two things an event's splash waits for: its own end and the tabs of the event's menu
 * in the store. A timer and the two video callbacks settle the first, and an effect removes the
 * splash when both are there, in whichever order they come. If the splash is over but the tabs are
 * missing, useLongWait watches the wait, and the caller can offer to retry or leave.
 */
import {useCallback, useEffect, useState} from 'react';

import {APP_CONFIGS} from '@/core/constants/appConstants';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {setShowSplash} from '@/state/appTemp/appTempSlice';
import {exitFromEvent} from '@/state/exit/exitFromEvent';
import {logGamification} from '@/state/gamification/logGamification';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {useLongWait} from './useLongWait';

/** Ends the splash once its time or video is over and the event's menu is there. */
export function useEventSplash() {
  const dispatch = useAppDispatch();
  const [isVideoBroken, setVideoBroken] = useState(false);
  const hasVideo = useAppSelector(state => Boolean(state.appEvent.eventInfo?.splashvideo)) && !isVideoBroken;
  const hasMenu = useAppSelector(state => state.appEvent.appTabs.length > 0);
  const [isTimeUp, setTimeUp] = useState(false);
  const [isVideoOver, setVideoOver] = useState(false);
  // When the video breaks, hasVideo turns false and the timer decides: the splash is over at once
  // if the time is already up, otherwise when it is.
  const isOver = hasVideo ? isVideoOver : isTimeUp;
  const [isStuck, setStuck] = useLongWait(isOver && !hasMenu);

  useEffect(() => {
    logGamification('openapp');
    // Runs beside a video as well, where it does not end the splash but lets canSkip become true.
    const timer = setTimeout(() => setTimeUp(true), APP_CONFIGS.splashTimeout);
    return () => clearTimeout(timer);
  }, []);

  useEffect(() => {
    if (!isOver || !hasMenu) return;
    // Prepared before the dispatch, so that the animation is in place for the layout change that
    // removes the splash.
    LayoutAnimationUtil.animateSplashRemove();
    dispatch(setShowSplash(false));
  }, [dispatch, hasMenu, isOver]);

  const retry = useCallback(() => {
    setStuck(false);
    Events.trigger(EventNames.UserStateChanged, true);
  }, [setStuck]);

  return {
    hasVideo,
    isOver,
    canSkip: hasVideo && isTimeUp && !isVideoOver,
    /** The menu does not come. */
    isStuck,
    endVideo: useCallback(() => setVideoOver(true), []),
    /** The splash then lasts as long as one without a video. */
    dropVideo: useCallback(() => setVideoBroken(true), []),
    retry,
    leave: useCallback(() => void dispatch(exitFromEvent()), [dispatch]),
  };
}
