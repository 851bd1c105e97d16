/*
 * Writes the downloaded content that all users share into row storage and the store's slices.
 * Language, media and rows come first, then the general lists, the settings and tabs, and finally
 * the event record. Sign-in, access and the former pictures are read from the state captured when
 * the set-up began, so the dispatches made on the way don't influence these decisions.
 */
import {IS_DEV} from '@/core/constants/appConstants';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {type EventRecord} from '@/core/records/eventRecords';
import {deleteRows} from '@/core/storage/liveRows';
import {noteLoadedRows} from '@/core/storage/lostRows';
import {UserExtraInfoModel} from '@/core/storage/schemas/UserExtraInfoModel';
import {type EventInitInfo, updateEventInitInfo} from '@/state/appEvent/appEventSlice';
import {updateOtherInitInfo} from '@/state/appOther/appOtherSlice';
import {setScheduleTimezoneEvent, updateSettingsInitInfo} from '@/state/appSettings/appSettingsSlice';
import {pickColumns} from '@/state/dictionaries/pickColumns';
import {storeCompanies} from '@/state/operations/storeCompanies';
import {type AppDispatch, type RootState} from '@/state/store';
import {downloadEventMedia} from './downloadEventMedia';
import {getModifiedTabs} from './getModifiedTabs';
import {isNewerVersionAvailable} from './isNewerVersionAvailable';
import {type MyContentRecord, type PreviewContentRecord} from './setupRecords';

type Context = {
  event: EventRecord;
  /** The language of the file's texts. */
  language: string;
  /**
   * True drops the UserExtraInfoModel rows and blanks the companies' `responses`.
   */
  refresh: boolean;
  /** The state when the set-up began. */
  state: RootState;
  dispatch: AppDispatch;
};

/** The cached answers of exhibitors and sponsors go with a full refresh. */
const WITHOUT_ANSWERS = {responses: ''};

function storeRows(file: PreviewContentRecord, refresh: boolean): void {
  if (refresh) deleteRows(UserExtraInfoModel);
  storeCompanies(file, {deleteMissing: true, extraFields: refresh ? WITHOUT_ANSWERS : undefined});
  // Called once the rows above have been handed to storage.
  noteLoadedRows();
}

/**
 * Returns the part for the event slice but also dispatches settings on the way, because the
 * floating options come out of the same call as the tabs.
 */
function eventPartOf(
  file: PreviewContentRecord,
  content: MyContentRecord,
  {event, state, dispatch}: Context,
): EventInitInfo {
  const {isLoggedIn, userAccess} = state.appUser;
  // The answer's access counts only for a signed-in user; a guest keeps the one in the state. Null
  // becomes undefined.
  const access = (isLoggedIn ? content.user_access : userAccess) ?? undefined;
  const {tabs, floatingOptions} = getModifiedTabs(file.tabs, access, event.settings?.custom_settings.user_feature);
  dispatch(
    updateSettingsInitInfo({
      floatingOptions: [...floatingOptions],
      languages: file.languages ?? [],
      version: content.version,
    }),
  );
  const part: EventInitInfo = {
    ...pickColumns(file, ['usercategories', 'interests', 'ads', 'eventguide']),
    eventinfo: event,
  };
  // For everyone but a signed-in admin, a file without categories gives an empty list instead of
  // leaving the column to `pickColumns`.
  if (!(isLoggedIn && content.user_info?.isadmin)) part.usercategories = file.usercategories ?? [];
  // Without tabs the key stays out of the part altogether.
  if (tabs) part.tabs = tabs;
  return part;
}

/** Takes over what is the same for everybody. The event's record comes last: its stamp says that all of it is stored. */
export function applyContent(file: PreviewContentRecord, content: MyContentRecord, context: Context): void {
  const {event, language, refresh, state, dispatch} = context;
  dispatch(
    updateSettingsInitInfo({currentLanguage: language, appearance: event.settings?.overview_settings.appearance}),
  );
  Events.trigger(EventNames.RefreshAttendees, refresh);
  // Only places whose path differs from the former event's are fetched, and nothing here waits for
  // them.
  downloadEventMedia(event, state.appEvent.eventInfo);
  storeRows(file, refresh);

  // For a signed-in user the spread of `false` adds no key, so the file's schedules are not
  // written over personal ones. A guest gets the file's, or an empty map.
  dispatch(
    updateOtherInitInfo({
      ...pickColumns(file, ['news', 'speakers', 'webview', 'maps', 'gamification']),
      ...(!state.appUser.isLoggedIn && {schedules: file.schedules ?? {}}),
    }),
  );
  const eventPart = eventPartOf(file, content, context);
  // Switches the setting on only; an event that does show converted times leaves it untouched.
  if (!event.showconvertedtimezone && !state.appSettings.scheduleTimezoneEvent) {
    dispatch(setScheduleTimezoneEvent(true));
  }
  dispatch(updateEventInitInfo(eventPart));
  if (!IS_DEV) isNewerVersionAvailable(content.version ?? '0/0');
}
