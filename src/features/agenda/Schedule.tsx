/*
 * Draws the programme of one menu tab: a bar of dates, the days stacked on top of each other, and
 * optionally the bookmarks over them. useSchedule supplies the data and the place, which is the
 * current day and track, and the header and the day views act on it through its functions. Days
 * are drawn when useDrawnDays admits them and stay in the stack while hidden, with Backstage
 * showing the current one. Each day has a pager ref that its view and the bottom bar share.
 */
import {useRoute} from '@react-navigation/native';
import {createRef, type RefObject, useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {BottomBar} from '@/app/menu/BottomBar';
import {FloatingButton} from '@/app/menu/FloatingButton';
import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {afterInteractions} from '@/core/ui/afterInteractions';
import {MenuScreen} from '@/features/common/components/MenuScreen';
import {Backstage} from '@/platform/Backstage';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {useDrawerNavigation} from '@/ui/navigation/useDrawerNavigation';
import {type HorizontalScrollRef} from '@/ui/tabs/HorizontalScrollView';
import {DateTab} from './components/DateTab';
import {ScheduleBookmark} from './components/ScheduleBookmark';
import {ScheduleDay} from './components/ScheduleDay';
import {noSessions} from './noSessions';
import {useDrawnDays} from './useDrawnDays';
import {useSchedule} from './useSchedule';
import {useScheduleHeader} from './useScheduleHeader';

/**
 * The value is null until the day's view has mounted and again after it has gone.
 */
type Pager = RefObject<HorizontalScrollRef | null>;

/** The pager of each day. */
function usePagers() {
  // The map is created once and changed in place. Filling it causes no redraw, which is right
  // because refs are not drawn.
  const [pagers] = useState(() => new Map<string, Pager>());
  // The number of days varies, so useRef cannot be called for each of them. Asking twice for the
  // same date gives the same ref, and that is how the view and the bottom bar come to hold one
  // pager.
  return (date: string): Pager => {
    const pager = pagers.get(date) ?? createRef<HorizontalScrollRef>();
    pagers.set(date, pager);
    return pager;
  };
}

/** The value as it was when there was last nothing else to do. */
function useSettled<Value>(value: Value): Value {
  // Starts out equal to the value, so on the first draw nothing is waiting to settle.
  const [settled, setSettled] = useState(value);
  // What afterInteractions returns becomes the effect's cleanup, run before the next value is
  // taken up. The value is compared by identity, so an object that is rebuilt on each draw would
  // start the effect each time.
  useEffect(() => afterInteractions(() => setSettled(value)), [value]);
  return settled;
}

/** Not drawn anew with each change of the day. */
const SearchButton = memo(function SearchButton() {
  const {navigate} = useDrawerNavigation();
  return (
    <FloatingButton
      icon={SKIconType.search}
      label={LanguageText.dynamic.kSearchText}
      onPress={() => navigate('GlobalSearch', {initiator: 'schedule'})}
    />
  );
});

/** The programme of a menu tab. */
export function Schedule() {
  const {navId, title = ''} = useRoute<ScreenRoute<'Schedule'>>().params;
  const schedule = useSchedule(navId);
  const {scheduleDates, scheduleList, filterCount, place, view, openedAt, openDetails, refreshSchedules, selectTrack} =
    schedule;
  // 0 shows the days. 1 lays the bookmarks over them, and the days stay mounted beneath, so coming
  // back finds them as they were.
  const [segment, setSegment] = useState(0);
  useScheduleHeader({navId, title, segment, setSegment, ...schedule});
  // The days ask by scheduledate and the bottom bar by date. The two strings have to be equal for
  // the same day, or the bar would get a ref that no view fills.
  const pagerOf = usePagers();
  // A day that has just gone returns to its first track once the one that came is there.
  const settled = useSettled(place);
  const isDrawn = useDrawnDays(place.day, scheduleDates.length);

  // Comes after all the hooks, so their order holds when the first dates arrive or the last ones
  // go.
  if (!scheduleDates.length) {
    return (
      <MenuScreen>
        <ListEmptyComponent {...noSessions(title)} />
      </MenuScreen>
    );
  }
  // Say the place moves from day 0, track 2 to day 1, track 0. Until that settles, day 0 is still
  // given track 2, so it does not jump while it leaves. Afterwards it gets 0, as does each day
  // that is neither current nor settled.
  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <View style={CommonStyles.flexOne}>
        <DateTab daysOfEvent={scheduleDates} selectedIndex={place.day} onSelect={schedule.selectDay} />
        <View style={CommonStyles.flexOne}>
          {scheduleList.map(
            (day, index) =>
              isDrawn(index) && (
                <Backstage key={day.scheduledate} isShown={index === place.day} style={StyleSheet.absoluteFill}>
                  <ScheduleDay
                    ref={pagerOf(day.scheduledate)}
                    day={day}
                    isSettled={index === settled.day}
                    track={index === place.day ? place.track : index === settled.day ? settled.track : 0}
                    view={view}
                    scheduleName={title}
                    filterCount={filterCount}
                    openedAt={openedAt}
                    openDetails={openDetails}
                    onRefresh={refreshSchedules}
                    onTrack={selectTrack}
                  />
                </Backstage>
              ),
          )}
        </View>
        {segment === 1 && (
          <ScheduleBookmark title={LanguageText.dynamic.kSessionsText} includeRSVP style={StyleSheet.absoluteFill} />
        )}
      </View>
      <SearchButton />
      <BottomBar refList={pagerOf(scheduleDates[place.day]?.date)} />
    </View>
  );
}
