import {useRoute} from '@react-navigation/native';
import {useContext, useEffect, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {BottomBar} from '@/app/menu/BottomBar';
import {FloatingButton} from '@/app/menu/FloatingButton';
import {APP_CONFIGS} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {hasScreen, type ScreenRoute} from '@/core/navigation/routes';
import {type SessionRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {afterInteractions} from '@/core/ui/afterInteractions';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {useDrawerNavigation} from '@/ui/navigation/useDrawerNavigation';
import {type HorizontalScrollRef} from '@/ui/tabs/HorizontalScrollView';
import {ScrollableSegment} from '@/ui/tabs/ScrollableSegment';
import {DateTab} from './components/DateTab';
import {ScheduleBookmark} from './components/ScheduleBookmark';
import {ScheduleCalendar} from './components/ScheduleCalendar';
import {ScheduleList} from './components/ScheduleList';
import {ScheduleSettings} from './components/ScheduleSettings';
import {noSessions} from './noSessions';
import {useSchedule} from './useSchedule';
import {useScheduleHeader} from './useScheduleHeader';

const NO_SESSIONS: SessionRecord[] = [];

/** The programme of a menu tab. */
export function Schedule() {
  useContext(ThemeContext);
  const {navId, title = ''} = useRoute<ScreenRoute<'Schedule'>>().params;
  const {navigate} = useDrawerNavigation();
  const schedule = useSchedule(navId);
  const {scheduleDates, view, date, showLive, tracks, trackIndex, openDetails, refreshSchedules} = schedule;
  const [segment, setSegment] = useState(0);
  useScheduleHeader({navId, title, segment, setSegment, ...schedule});

  // The strips show at once, and the sessions follow.
  const [isReady, setReady] = useState(false);
  useEffect(() => afterInteractions(() => setReady(true)), []);
  const pager = useRef<HorizontalScrollRef>(null);

  if (!scheduleDates.length) {
    return (
      <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
        <ListEmptyComponent {...noSessions(title)} />
        <FloatingButton />
        <BottomBar />
      </View>
    );
  }
  const names = tracks.map(({trackname}) => trackname);
  const shared = {scheduleName: title, showLive, openDetails, onRefresh: refreshSchedules};
  const hasStrip = view !== 'time' && names.some(name => name !== APP_CONFIGS.noTrack);
  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <View style={CommonStyles.flexOne}>
        <DateTab daysOfEvent={scheduleDates} selectedIndex={schedule.dayIndex} onSelect={schedule.selectDay} />
        {hasStrip && <ScrollableSegment data={names} selectedIndex={trackIndex} onPress={schedule.selectTrack} />}
        <ScheduleSettings canHidePast={view === 'time' && showLive} />
        {isReady && date !== undefined && view === 'calendar' && (
          <ScheduleCalendar
            data={tracks[trackIndex]?.sessions ?? NO_SESSIONS}
            trackid={tracks[trackIndex]?.scheduletrackid ?? 0}
            scheduleDate={date}
            {...shared}
          />
        )}
        {isReady && date !== undefined && view !== 'calendar' && (
          <ScheduleList
            ref={pager}
            data={tracks}
            page={trackIndex}
            viewby={view}
            scheduleDate={date}
            onPage={schedule.selectTrack}
            {...shared}
          />
        )}
        {segment === 1 && (
          <ScheduleBookmark title={LanguageText.dynamic.kSessionsText} includeRSVP style={StyleSheet.absoluteFill} />
        )}
      </View>
      {hasScreen('GlobalSearch') && (
        <FloatingButton
          icon={SKIconType.search}
          label={LanguageText.dynamic.kSearchText}
          onPress={() => navigate('GlobalSearch', {initiator: 'schedule'})}
        />
      )}
      <BottomBar refList={pager} />
    </View>
  );
}
