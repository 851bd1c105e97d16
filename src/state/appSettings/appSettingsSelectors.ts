import {type RootState} from '@/state/store';

export const isOnboarding = (state: RootState) => state.appSettings.showOnboaring;
export const selWindowWidth = (state: RootState) => state.appSettings.avaialbleWindowWidth;
export const selNavShimmer = (state: RootState) => state.appTemp.loading.navShimmer;

/** The time zone in which times are shown; nothing means the device's own. */
export const selScheduleTimezone = ({appSettings, appEvent}: RootState) =>
  appSettings.scheduleTimezoneEvent ? appEvent.eventInfo?.eventtimezone : undefined;

/** How the user, or else the event, wants the schedule shown. */
export function selScheduleView({appSettings, appEvent}: RootState): 'grid' | 'time' | 'calendar' {
  const view = appSettings.scheduleview ?? appEvent.eventInfo?.settings?.scheduleview;
  return view === 'time' || view === 'calendar' ? view : 'grid';
}
