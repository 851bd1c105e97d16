import {createSelector, isAction, type Middleware, type Store, type UnknownAction} from '@reduxjs/toolkit';

import {shiftKey} from '@/core/common/letterShift';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {later} from '@/core/stay';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {type fetchAttendeesList} from '@/state/appAttendees/appAttendeesThunks';
import {selHasUserFeature, selMeetingTabId} from '@/state/appEvent/appEventSelectors';
import {toggleShowOnboarding} from '@/state/appSettings/appSettingsSlice';
import {type fetchAIChatLogs} from '@/state/appTemp/appTempThunks';
import {logout, signInAnswers} from '@/state/appUser/appUserSlice';
import {type fetchMyMeetings} from '@/state/appUser/appUserThunks';
import {registerDevice} from '@/state/appUser/deviceRegistration';
import {type switchUserToEvent, type updateEventInfo} from '@/state/appUser/signInOperations';
import {eventBasedAppSetup} from '@/state/dictionaries/eventBasedAppSetup';
import {fulfilled} from '@/state/outcomes';
import {type RootState} from '@/state/store';

// What follows from a change of the state. Reducers only compute; everything that a change does outside the state
// stands here, and happens within the dispatch that made it.

// Values that are read outside the components

const selEventId = ({appEvent}: RootState) => (appEvent.insideEvent && appEvent.eventInfo?.eventid) || 0;
const selSignedInId = ({appUser}: RootState) => (appUser.isLoggedIn && appUser.userInfo?.appuserid) || 0;
const selLetterKey = createSelector([selEventId, selSignedInId], (eventid, userid) =>
  eventid && userid ? shiftKey(eventid, userid) : undefined,
);

type Copy<Value> = {select: (state: RootState) => Value; write: (value: Value) => void};

const copy = <Value>(select: Copy<Value>['select'], write: Copy<Value>['write']) => ({select, write}) as Copy<unknown>;

/** Each is written at the start and whenever it changes. A sign-in may set the id of an event that nobody is inside yet. */
const copies = [
  copy(selEventId, eventid => (EVENT_CONSTANTS.eventid = eventid)),
  copy(selHasUserFeature, features => (EVENT_CONSTANTS.hasUserFeature = features)),
  copy(selMeetingTabId, tabid => (EVENT_CONSTANTS.meetingTabId = `${tabid ?? ''}`)),
  copy(selLetterKey, key => (EVENT_CONSTANTS.ecik = key ?? EVENT_CONSTANTS.ecik)),
  copy(
    state => state.appUser.userInfo,
    user =>
      Object.assign(NetworkAPI.userAccess, {
        sessionToken: user?.session_token,
        userId: user?.appuserid,
        userIsAdmin: user?.isadmin,
      }),
  ),
  copy(
    state => state.appUser.userAccess,
    access => (NetworkAPI.userAccess.userAccess = access),
  ),
];

/** Listens before any screen does, so that whatever is drawn after a change finds the new values. */
export function keepCopies({getState, subscribe}: Pick<Store<RootState>, 'getState' | 'subscribe'>): void {
  const written = copies.map(({select, write}) => {
    const value = select(getState());
    write(value);
    return value;
  });
  subscribe(() => {
    const state = getState();
    copies.forEach(({select, write}, index) => {
      const value = select(state);
      if (value === written[index]) return;
      written[index] = value;
      write(value);
    });
  });
}

// What the app does after an action

/** The lists show the new directory by then. */
const REFRESHED_DELAY = 500;

const entersEvent = fulfilled<typeof updateEventInfo>('updateEventInfo');
const switchesEvent = fulfilled<typeof switchUserToEvent>('appUser/switchUserToEvent');
const fetchesMeetings = fulfilled<typeof fetchMyMeetings>('appUser/fetchMyMeetings');
const fetchesDirectory = fulfilled<typeof fetchAttendeesList>('appAttendees/fetchAttendeesList');
const fetchesAILogs = fulfilled<typeof fetchAIChatLogs>('appTemp/fetchAIChatLogs');

/** The event's colours, texts and reading direction. */
export function applyLook({appEvent, appSettings}: RootState): void {
  const {insideEvent, eventInfo} = appEvent;
  if (insideEvent) void eventBasedAppSetup({eventInfo, language: appSettings.currentLanguage});
}

/** Gives the coming change of the layout its motion. */
function animate(action: UnknownAction, {appSettings}: RootState): void {
  if (logout.match(action) || fetchesAILogs(action)) LayoutAnimationUtil.animateEaseInOut();
  else if (entersEvent(action)) LayoutAnimationUtil.animateDeletingContent();
  else if (toggleShowOnboarding.match(action) && appSettings.showOnboaring) LayoutAnimationUtil.animateLinear();
}

function react(action: UnknownAction, state: RootState): void {
  if (entersEvent(action) && action.payload.splash) applyLook(state);
  if (fetchesMeetings(action)) Events.trigger(EventNames.MeetingsListFetched);
  if (fetchesDirectory(action) && action.payload.force) {
    later(REFRESHED_DELAY, () => Events.trigger(EventNames.AttendeesRefreshed));
  }
  if (switchesEvent(action)) void registerDevice(action.payload.appuserid, action.payload.email);
  if (signInAnswers(action) && !('emailToken' in action.payload)) Events.trigger(EventNames.UserStateChanged, true);
}

export const consequences: Middleware<object, RootState> =
  ({getState}) =>
  next =>
  action => {
    if (!isAction(action)) return next(action);
    const before = getState();
    animate(action, before);
    const result = next(action);
    const after = getState();
    react(action, after);
    if (after.appOther.schedules !== before.appOther.schedules) Events.trigger(EventNames.SchedulesChanged);
    return result;
  };
