/*
 * Distributes the answer for a signed-in user over the user, settings, event, networking and other
 * slices, then starts the requests that follow from it. It works with two states: `before`, from
 * when the content was asked for, and a fresh `getState()`, so that changes made while the answer
 * was under way are taken into account. The function returns without waiting for the requests it
 * starts.
 */
import {type EventRecord} from '@/core/records/eventRecords';
import {updateEventInitInfo} from '@/state/appEvent/appEventSlice';
import {updateNetworkingInitInfo} from '@/state/appNetworking/appNetworkingSlice';
import {refreshPosts} from '@/state/appNetworking/appNetworkingThunks';
import {listKey, relationTo} from '@/state/appNetworking/contentStore';
import {updateOtherInitInfo} from '@/state/appOther/appOtherSlice';
import {updateSettingsInitInfo} from '@/state/appSettings/appSettingsSlice';
import {updateUserInitInfo} from '@/state/appUser/appUserSlice';
import {fetchMyMeetings, fetchSuggestedContacts} from '@/state/appUser/appUserThunks';
import {withLaterScans} from '@/state/appUser/withLaterScans';
import {appuserDictionary} from '@/state/dictionaries/appuserDictionary';
import {type AppDispatch, type RootState} from '@/state/store';
import {getModifiedTabs} from './getModifiedTabs';
import {type MyContentRecord} from './setupRecords';
import {untilAnswered} from './untilAnswered';

/** Takes over what belongs to the signed-in user. */
export function applyPersonalContent(
  content: MyContentRecord,
  event: EventRecord,
  {getState, dispatch}: {getState: () => RootState; dispatch: AppDispatch},
  /** The state when the content was asked for. */
  before: RootState,
): void {
  const {user_info: user, user_access: access, schedules, surveys, version} = content;
  // Thrown ahead of the first dispatch, so such an answer leaves the store unchanged.
  if (!user) throw new Error('The answer lacks the user');

  // Takes the scans of the answer, of the moment of asking and of now: storing the answer's list
  // alone would lose scans made in between.
  const myscans = withLaterScans(
    content.myscans ?? [],
    before.appUser.scanData.scans,
    getState().appUser.scanData.scans,
  );
  // Without a map the user may do everything, also who was limited before.
  dispatch(updateUserInitInfo({...content, user_access: access, myscans, user_info: appuserDictionary(user)}));
  // A missing value keeps what is stored, but an empty one is truthy and replaces it. The same
  // holds for the surveys.
  if (schedules) dispatch(updateOtherInitInfo({schedules}));
  if (surveys) dispatch(updateOtherInitInfo({surveys}));

  const features = event.settings?.custom_settings.user_feature;
  // Works on the tabs in the store, so the event's tabs must have been stored before. Only the
  // floating options of the result are used.
  const {floatingOptions} = getModifiedTabs(getState().appEvent.appTabs, access, features);
  dispatch(updateSettingsInitInfo({floatingOptions: [...floatingOptions]}));
  // Tests for the key and not the value, so an email of null is taken over too.
  if ('email' in user) dispatch(updateSettingsInitInfo({email: user.email as string | null, version}));
  if ('usercategories' in content) dispatch(updateEventInitInfo({usercategories: content.usercategories}));
  const social = content.social ?? [];
  const feed = {type: 'social'} as const;
  // One page is not all that is new: the feed catches up by itself then, and keeps the place of whoever reads it.
  const isApart = relationTo(getState().appNetworking.lists[listKey(feed)], {list: feed, rows: social}) === 'apart';
  // The count from the moment of asking, since the answer can't reflect later changes.
  const asOf = before.appNetworking.changes.count;
  dispatch(updateNetworkingInitInfo({...content, social: isApart ? undefined : content.social, asOf}));
  if (isApart) void dispatch(refreshPosts(feed));

  // `unwrap` turns a rejected thunk into a rejected promise; without it a failure would look like
  // an answer.
  untilAnswered('suggestions', () => dispatch(fetchSuggestedContacts()).unwrap());
  untilAnswered('meetings', () => dispatch(fetchMyMeetings()).unwrap());
}
