import {createSelector} from '@reduxjs/toolkit';

import {type RootState} from '@/state/store';

export const isOnboarding = (state: RootState) => state.appSettings.showOnboaring;
export const selWindowWidth = (state: RootState) => state.appSettings.avaialbleWindowWidth;
export const selNavShimmer = (state: RootState) => state.appTemp.loading.navShimmer;

/** The check-ins of the present event that still have to reach the back end. */
export const selWaitingCheckins = createSelector(
  [
    (state: RootState) => state.appSettings.kioskCheckinUserQueue,
    (state: RootState) => state.appEvent.eventInfo?.eventid,
  ],
  (queue, eventid) => queue.filter(entry => entry.eventid === eventid),
);

/** The time zone in which times are shown; nothing means the device's own. */
export const selScheduleTimezone = ({appSettings, appEvent}: RootState) =>
  appSettings.scheduleTimezoneEvent ? appEvent.eventInfo?.eventtimezone : undefined;

/** How the user, or else the event, wants the schedule shown. */
export function selScheduleView({appSettings, appEvent}: RootState): 'grid' | 'time' | 'calendar' {
  const view = appSettings.scheduleview ?? appEvent.eventInfo?.settings?.scheduleview;
  return view === 'time' || view === 'calendar' ? view : 'grid';
}
