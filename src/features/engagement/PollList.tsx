/*
 * Shows the polls of one session, with the access notice mounted beside the list. The route's
 * parameters feed both the list and useRemotePage, which gets the poll address together with the
 * session and the user's admin state.
 */
import {useRoute} from '@react-navigation/native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {SERVER_URLS} from '@/core/constants/appConstants';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {selUserHasAdminAccessToSession} from '@/state/appOther/appOtherSelectors';
import {useAppSelector} from '@/state/hooks';
import {AccessDenied} from '@/ui/lists/AccessDenied';
import {PollListUI} from './components/PollListUI';
import {useRemotePage} from './useRemotePage';

/** The polls of a session, or the one that a push leads to. */
export function PollList() {
  // A pollid is handed on to the list as it comes; without one it is undefined. The list is keyed
  // by session, so a change of session mounts a new list with no state left from the former one.
  const {title, pollid, ...params} = useRoute<ScreenRoute<'PollList'>>().params;
  // Pushes can bring it as a text.
  const sessionid = Number(params.sessionid);
  const isAdmin = useAppSelector(state => selUserHasAdminAccessToSession(state, {id: sessionid}));
  useRemotePage({text: 'kPollsText', address: SERVER_URLS.poll, title, sessionid, isAdmin});

  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <PollListUI key={sessionid} sessionid={sessionid} pollid={pollid} />
      <AccessDenied menu="polls" />
    </SafeAreaView>
  );
}
