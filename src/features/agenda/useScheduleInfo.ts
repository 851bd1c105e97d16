import {useCallback, useEffect, useMemo} from 'react';
import {useStore} from 'react-redux';

import {dayjs} from '@/core/common/dayjs';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {type DateTabItemRecord, type ScheduleDayRecord} from '@/core/records/contentRecords';
import {afterInteractions} from '@/core/ui/afterInteractions';
import {selEventTags} from '@/state/appEvent/appEventSelectors';
import {selScheduleList} from '@/state/appOther/appOtherSelectors';
import {fetchSchedules} from '@/state/appOther/appOtherThunks';
import {updateFilter} from '@/state/appTemp/appTempSlice';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {type RootState} from '@/state/store';
import {filterSchedule, scheduleFilterGroups} from './scheduleFilter';

function dateTabItem({scheduledate}: ScheduleDayRecord, locale: string): DateTabItemRecord {
  const date = dayjs(scheduledate).locale(locale);
  return {date: scheduledate, D: date.format('D') || '–', dd: date.format('dd'), mm: date.format('MMM')};
}

/** The schedule of a menu tab as the user has filtered it. */
export function useScheduleInfo(id: string) {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const schedule = useAppSelector(state => selScheduleList(state, {id}));
  const filterList = useAppSelector(state => state.appTemp.filterList[id]);
  const filtered = useMemo(
    () => filterSchedule(schedule, filterList, selEventTags(store.getState())),
    [schedule, filterList, store],
  );

  // A walk over every session, which no transition should wait for.
  useEffect(
    () =>
      afterInteractions(() => {
        const isMeetings = id === EVENT_CONSTANTS.meetingTabId;
        const groups = scheduleFilterGroups(schedule, selEventTags(store.getState()), isMeetings);
        if (groups.length) dispatch(updateFilter({key: id, value: groups}));
      }),
    [id, schedule, store, dispatch],
  );

  // The names of the days change with the language.
  const locale = dayjs.locale();
  const scheduleDates = useMemo(() => schedule.map(day => dateTabItem(day, locale)), [schedule, locale]);
  const refreshSchedules = useCallback(() => void dispatch(fetchSchedules({apptabid: Number(id)})), [dispatch, id]);
  return {
    /** The tab's days, also those without a match. */
    scheduleDates,
    scheduleList: filtered.days,
    /** How many options are chosen. */
    filterCount: filtered.count,
    filterList,
    refreshSchedules,
  };
}
