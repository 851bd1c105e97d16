import {combineReducers, configureStore, type ThunkDispatch, type UnknownAction} from '@reduxjs/toolkit';

import {keepEqual} from '@/core/common/keepEqual';
import {applyLook, consequences, keepCopies} from '@/state/consequences';
import {findExit} from '@/state/exit/openExit';
import {keepStateSaved, loadSavedState} from '@/state/savedState';
import {appAttendeesSlice, type AppAttendeesState} from './appAttendees/appAttendeesSlice';
import {appDraftsSlice, type AppDraftsState} from './appDrafts/appDraftsSlice';
import {appEventSlice, type AppEventState} from './appEvent/appEventSlice';
import {appNetworkingSlice, type AppNetworkingState} from './appNetworking/appNetworkingSlice';
import {withoutUnlisted} from './appNetworking/contentStore';
import {appOtherSlice, type AppOtherState} from './appOther/appOtherSlice';
import {appSettingsSlice, type AppSettingsState} from './appSettings/appSettingsSlice';
import {appTempSlice, type AppTempState} from './appTemp/appTempSlice';
import {appUserSlice, type AppUserState} from './appUser/appUserSlice';

export type RootState = {
  appSettings: AppSettingsState;
  appUser: AppUserState;
  appDrafts: AppDraftsState;
  appEvent: AppEventState;
  appNetworking: AppNetworkingState;
  appOther: AppOtherState;
  appTemp: AppTempState;
  appAttendees: AppAttendeesState;
};

export type AppDispatch = ThunkDispatch<RootState, undefined, UnknownAction>;

/** The event's content comes again and again, mostly as it was. */
const bringsContent = ({type}: UnknownAction) => /(Init|User)Info$|\/fetch\w+\/fulfilled$/.test(type);

/** Makes a store with the state of the last run. The app has exactly one, below. */
export function createStore() {
  const slices = combineReducers({
    appSettings: appSettingsSlice.reducer,
    appUser: appUserSlice.reducer,
    appDrafts: appDraftsSlice.reducer,
    appEvent: appEventSlice.reducer,
    appNetworking: appNetworkingSlice.reducer,
    appOther: appOtherSlice.reducer,
    appTemp: appTempSlice.reducer,
    appAttendees: appAttendeesSlice.reducer,
  });
  const reducer: typeof slices = (state, action) => {
    const next = slices(state, action);
    return bringsContent(action) ? keepEqual(state, next) : next;
  };
  const saved = loadSavedState(reducer(undefined, {type: 'start'}));
  const store = configureStore({
    reducer,
    preloadedState: {...saved, appNetworking: withoutUnlisted(saved.appNetworking)},
    // With a large event in the state, either check costs more than all reducers together.
    middleware: getDefault => getDefault({immutableCheck: false, serializableCheck: false}).concat(consequences),
  });
  /** Loading is over before the first frame, so a gate that waits for it opens at once. */
  const persistor = {bootstrapped: true, ...keepStateSaved(store)};
  const exit = findExit();
  if (exit) {
    store.dispatch({type: 'exitFromEvent/fulfilled', meta: {arg: exit}});
    persistor.flush();
  }
  keepCopies(store);
  applyLook(store.getState());
  return {store, persistor};
}

export const {store, persistor} = createStore();
