import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {type BookmarkType} from '@/core/records/userRecords';
import {onStayEnd} from '@/core/stay';
import {fetchBookmarks} from '@/state/appUser/appUserThunks';
import {logGamification} from '@/state/gamification/logGamification';
import {hasSession, writeTable} from '@/state/requests';
import {store} from '@/state/store';

let reload: Promise<unknown> | undefined;
onStayEnd(() => (reload = undefined));

export const isReloadingBookmarks = () => reload !== undefined;

/** A list that is on its way already may lack the last change. */
function reloadAfterChange(): Promise<unknown> {
  const own = store.dispatch(fetchBookmarks()).finally(() => {
    if (reload === own) reload = undefined;
  });
  reload = own;
  return own;
}

/** Fetches the list of bookmarks. Whoever asks meanwhile waits for the same answer. */
export const reloadBookmarks = () => reload ?? reloadAfterChange();

// Both tell whether the back end took the change. The list of bookmarks is fetched again in any case: the change can have
// been made though its answer got lost.

export async function addToBookmark(typeid: number, type: BookmarkType): Promise<boolean> {
  if (!hasSession()) {
    Events.trigger(EventNames.OpenSignIn);
    return false;
  }
  const row = {eventid: EVENT_CONSTANTS.eventid, appuserid: NetworkAPI.userAccess.userId, type, typeid};
  const reply = await writeTable(kHttpMethod.POST, ApiResourcesT.bookmarks, {resource: row}, 'none');
  const isAdded = NetworkAPI.isValidResponse(reply);
  if (isAdded) logGamification('bookmarkitem');
  void reloadAfterChange();
  return isAdded;
}

export async function deleteFromBookmark(bookmarkid: number): Promise<boolean> {
  const reply = await writeTable(kHttpMethod.DELETE, ApiResourcesT.bookmarks, {}, 'none', bookmarkid);
  void reloadAfterChange();
  return NetworkAPI.isValidResponse(reply, 'bookmarkid');
}
