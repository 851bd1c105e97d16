import {type EventRecord} from '@/core/records/eventRecords';
import {updateEventInitInfo} from '@/state/appEvent/appEventSlice';
import {updateNetworkingInitInfo} from '@/state/appNetworking/appNetworkingSlice';
import {updateOtherInitInfo} from '@/state/appOther/appOtherSlice';
import {updateSettingsInitInfo} from '@/state/appSettings/appSettingsSlice';
import {updateUserInitInfo} from '@/state/appUser/appUserSlice';
import {fetchMyMeetings, fetchSuggestedContacts} from '@/state/appUser/appUserThunks';
import {appuserDictionary} from '@/state/dictionaries/appuserDictionary';
import {type AppDispatch, type RootState} from '@/state/store';
import {getModifiedTabs} from './getModifiedTabs';
import {type MyContentRecord} from './setupRecords';

/** Takes over what belongs to the signed-in user. */
export function applyPersonalContent(
  content: MyContentRecord,
  event: EventRecord,
  {getState, dispatch}: {getState: () => RootState; dispatch: AppDispatch},
  /** How many changes of posts there were when the content was asked for. */
  asOf: number,
): void {
  const {user_info: user, user_access: access, schedules, surveys, version} = content;
  if (!user) throw new Error('The answer lacks the user');

  dispatch(updateUserInitInfo({...content, myscans: content.myscans ?? [], user_info: appuserDictionary(user)}));
  if (schedules) dispatch(updateOtherInitInfo({schedules}));
  if (surveys) dispatch(updateOtherInitInfo({surveys}));

  const features = event.settings?.custom_settings.user_feature;
  const {floatingOptions} = getModifiedTabs(getState().appEvent.appTabs, access, features);
  dispatch(updateSettingsInitInfo({floatingOptions: [...floatingOptions]}));
  if ('email' in user) dispatch(updateSettingsInitInfo({email: user.email as string | null, version}));
  if ('usercategories' in content) dispatch(updateEventInitInfo({usercategories: content.usercategories}));
  dispatch(updateNetworkingInitInfo({...content, asOf}));

  void dispatch(fetchSuggestedContacts());
  void dispatch(fetchMyMeetings());
}
