/*
 * Keeps the day and track in view for a schedule tab and decides when to jump to today. Two refs
 * steer this: one says that the jump is due, the other that the user left only to open a session.
 * Gaining focus, or coming back to the app after a minute or more, renews the time that lists are
 * cut by and makes the jump if it is due.
 */
import {useCallback, useEffect, useEffectEvent, useRef, useState} from 'react';

import {useFocusAnalytics} from '@/core/analytics/useFocusAnalytics';
import {dayjs} from '@/core/common/dayjs';
import {useAppActive} from '@/core/navigation/useAppActive';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {type SessionRecord} from '@/core/records/contentRecords';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {selScheduleView} from '@/state/appSettings/appSettingsSelectors';
import {setScheduleView} from '@/state/appSettings/appSettingsSlice';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {enterSession} from '@/ui/navigation/sessionOpener';
import {useFetchOnFocus} from '@/ui/navigation/useFetchOnFocus';
import {placeOfToday, scheduleViews, trackAfterChange} from './scheduleTracks';
import {useScheduleInfo} from './useScheduleInfo';

/** The app can lie in the background for hours with the schedule in front. */
const CATCH_UP_AFTER = 60_000;

/** A schedule tab with the day, the track and the view that the user looks at. */
export function useSchedule(navId: string) {
  const dispatch = useAppDispatch();
  useFocusAnalytics('schedules');
  const {scheduleDates, scheduleList, filterCount, refreshSchedules} = useScheduleInfo(navId);
  const view = useAppSelector(selScheduleView);
  // Both are indexes: the day into the schedule list, the track into that day's tracks as the
  // current view shows them.
  const [place, setPlace] = useState({day: 0, track: 0});
  // What has ended goes when the user comes back to the screen, never while the list is being read.
  const [openedAt, setOpenedAt] = useState(Date.now);

  // Refs, since neither value is drawn.
  const isTodayDue = useRef(true);
  const isLeftForSession = useRef(false);
  const hasDays = scheduleDates.length > 0;
  const selectToday = useEffectEvent(() => {
    // Before the days have loaded the jump stays due, and the effect on hasDays makes up for it.
    if (!isTodayDue.current || !hasDays) return;
    isTodayDue.current = false;
    const today = placeOfToday(scheduleList, view);
    if (!today) return;
    // Without a running track the held one stays if the day is the same: day 1, track 2 remains
    // when today is day 1, but becomes track 0 when today is day 3.
    setPlace(held => ({day: today.day, track: today.track ?? (held.day === today.day ? held.track : 0)}));
  });
  useEffect(() => selectToday(), [hasDays]);
  const show = useEffectEvent(() => {
    isLeftForSession.current = false;
    setOpenedAt(Date.now());
    selectToday();
  });
  const isFocused = useScreenFocus();
  useEffect(() => {
    if (!isFocused) return undefined;
    show();
    return () => {
      // Coming back from a session keeps the user's place; after leaving for anything else, the
      // next visit starts at today.
      if (!isLeftForSession.current) isTodayDue.current = true;
    };
  }, [isFocused]);
  const isActive = useAppActive();
  const catchUp = useEffectEvent(() => {
    // Counted from the last time the schedule was shown, so a short switch between apps changes
    // nothing.
    if (Date.now() - openedAt < CATCH_UP_AFTER) return;
    // Who has slept over it wants to see the new day.
    if (!dayjs().isSame(openedAt, 'day')) isTodayDue.current = true;
    show();
  });
  useEffect(() => {
    if (isActive) catchUp();
  }, [isActive]);
  useFetchOnFocus(refreshSchedules);

  const openDetails = useCallback(({sessionid}: SessionRecord) => {
    // Must be set before the screen loses focus, as the cleanup above reads it then.
    isLeftForSession.current = true;
    enterSession(sessionid);
  }, []);
  // Track indexes belong to one day, so another day starts at its first.
  const selectDay = useCallback((day: number) => setPlace({day, track: 0}), []);
  const selectTrack = useCallback((track: number) => setPlace(held => ({...held, track})), []);
  const changeView = (id: number) => {
    LayoutAnimationUtil.animateFlip();
    dispatch(setScheduleView(id));
    const day = scheduleList[place.day];
    // Here view is still the one before the dispatch, as this render captured it, which makes it
    // the view to convert from.
    if (day) selectTrack(trackAfterChange(place.track, day, view, scheduleViews[id]));
  };

  return {
    scheduleDates,
    scheduleList,
    filterCount,
    refreshSchedules,
    view,
    openedAt,
    place,
    openDetails,
    selectDay,
    selectTrack,
    changeView,
  };
}
