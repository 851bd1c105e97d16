import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod, kRequestType} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {type BookmarkType} from '@/core/records/userRecords';
import {fetchBookmarks} from '@/state/appUser/appUserThunks';
import {logGamification} from '@/state/gamification/logGamification';
import {hasSession} from '@/state/requests';
import {store} from '@/state/store';

async function addToBookmark(typeid: number, type: BookmarkType): Promise<boolean> {
  if (!hasSession()) {
    Events.trigger(EventNames.OpenSignIn);
    return false;
  }
  const reply = await NetworkAPI.request<{resource: unknown}>(
    kHttpMethod.POST,
    kRequestType.TABLE,
    {[ApiResourcesT.bookmarks]: null},
    {resource: {eventid: EVENT_CONSTANTS.eventid, appuserid: NetworkAPI.userAccess.userId, type, typeid}},
    'none',
  );
  if (!NetworkAPI.isValidResponse(reply)) return false;
  logGamification('bookmarkitem');
  void store.dispatch(fetchBookmarks());
  return true;
}

async function deleteFromBookmark(bookmarkid: number): Promise<boolean> {
  const reply = await NetworkAPI.request<{bookmarkid: number}>(
    kHttpMethod.DELETE,
    kRequestType.TABLE,
    {[ApiResourcesT.bookmarks]: bookmarkid},
    {},
    'none',
  );
  if (!NetworkAPI.isValidResponse(reply, 'bookmarkid')) return false;
  void store.dispatch(fetchBookmarks());
  return true;
}

const operations = {addToBookmark, deleteFromBookmark};

/** Both tell whether the back end took the change; the list of bookmarks is then fetched again. */
export function useBookmark() {
  return operations;
}
