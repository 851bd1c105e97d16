/*
 * Puts the list of questions above the box for asking one, inside a view that makes room for the
 * keyboard. The right to control the session is looked up once here and handed to the list, the
 * box and useRemotePage, so all three agree on it.
 */
import {useRoute} from '@react-navigation/native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {SERVER_URLS} from '@/core/constants/appConstants';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKKeyboardAvoidingView} from '@/core/ui/SKKeyboardAvoidingView';
import {selCurUserCanControlLiveQASession} from '@/state/appOther/appOtherSelectors';
import {useAppSelector} from '@/state/hooks';
import {LiveqaAskQuestion} from './components/LiveqaAskQuestion';
import {LiveQAListUI} from './components/LiveQAListUI';
import {useRemotePage} from './useRemotePage';

/** What people ask in a session, and the box to ask something oneself. */
export function LiveQAList() {
  const {sessionid, title} = useRoute<ScreenRoute<'LiveQAList'>>().params;
  const isAdmin = useAppSelector(state => selCurUserCanControlLiveQASession(state, {id: sessionid}));
  useRemotePage({text: 'kLiveQnAText', address: SERVER_URLS.liveQA, title, sessionid, isAdmin});

  // The session is the key of both parts. If the route changes to another session, React mounts
  // them anew, and neither a half-written question nor the old list is carried over.
  return (
    <SKKeyboardAvoidingView style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <LiveQAListUI key={sessionid} sessionid={sessionid} isAdmin={isAdmin} />
      <SafeAreaView edges={['bottom']} style={BackgroundColor()}>
        <LiveqaAskQuestion key={sessionid} sessionid={sessionid} isAdmin={isAdmin} />
      </SafeAreaView>
    </SKKeyboardAvoidingView>
  );
}
