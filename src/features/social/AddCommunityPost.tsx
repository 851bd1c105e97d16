/*
 * Picks the form that fits the type of the community and shows it behind the community's gate. The
 * form does the sending itself and reports success, upon which the posts and the community are
 * fetched again and the screen closes.
 */
import {useRoute} from '@react-navigation/native';
import {type ComponentType} from 'react';
import {StyleSheet, View} from 'react-native';

import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor} from '@/core/theme/SKColors';
import {fetchCommunities, fetchCommunityPosts} from '@/state/appNetworking/appNetworkingThunks';
import {useAppDispatch} from '@/state/hooks';
import {SKKeyboardAwareScrollView} from '@/ui/input/SKKeyboardAwareScrollView';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {AddJobPost} from './components/AddJobPost';
import {AddMeetupPost} from './components/AddMeetupPost';
import {AddNormalPost, type CommunityFormProps} from './components/AddNormalPost';
import {CommunityGate} from './components/CommunityGate';

/**
 * Partial makes a lookup by an unlisted type undefined, which the screen has to handle.
 */
const forms: Partial<Record<string, ComponentType<CommunityFormProps>>> = {
  meetup: AddMeetupPost,
  job: AddJobPost,
  post: AddNormalPost,
};

/** Writes a post into a community, or changes one. */
export function AddCommunityPost() {
  const {community, editPost} = useRoute<ScreenRoute<'AddCommunityPost'>>().params;
  const dispatch = useAppDispatch();
  const {goBack} = useRootNavigation();
  const catid = community.communitycategoryid;
  const finish = () => {
    // Neither request is awaited, so the screen closes at once and the lists catch up afterwards.
    void dispatch(fetchCommunityPosts({catid}));
    void dispatch(fetchCommunities(catid));
    goBack();
  };
  // A 'job' community gets AddJobPost. For a type without an entry, such as 'group', the scroll
  // view stays empty.
  const Form = forms[community.type];
  return (
    <View style={[CommonStyles.flexOne, BackgroundColor()]}>
      <CommunityGate id={catid}>
        <SKKeyboardAwareScrollView contentContainerStyle={[CommonStyles.narrow, styles.content]}>
          {Form && <Form community={community} editPost={editPost} onSuccess={finish} />}
        </SKKeyboardAwareScrollView>
      </CommunityGate>
    </View>
  );
}

const styles = StyleSheet.create({content: {padding: SKMargin.m16, gap: SKMargin.m16}});
