/*
 * Puts up to three segments behind one header and one bottom bar. The store decides which segments
 * are offered, and the route or a tap decides which is chosen; selected joins the two and falls
 * back to the chat. From selected follow the content, the highlighted tab and the button on the
 * right of the header.
 */
import {useRoute} from '@react-navigation/native';
import {useEffect, useRef, useState} from 'react';
import {View} from 'react-native';

import {BottomBar} from '@/app/menu/BottomBar';
import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {selEventSettings, selHasScanFeature, selMenuUserAccess} from '@/state/appEvent/appEventSelectors';
import {selChatThreads} from '@/state/appNetworking/appNetworkingSelectors';
import {selWindowWidth} from '@/state/appSettings/appSettingsSelectors';
import {useAppSelector} from '@/state/hooks';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {useDrawerNavigation} from '@/ui/navigation/useDrawerNavigation';
import {ScrollableSegment} from '@/ui/tabs/ScrollableSegment';
import {type MessageSegment, messageSegments} from './components/messageSegments';

const {Menu, None, QR, Settings} = NavButtonType;

/** Everything between the user and other people: whom to meet, conversations, meetings. */
export function Messages() {
  const {params} = useRoute<ScreenRoute<'Messages'>>();
  const {navigate} = useDrawerNavigation();
  // One ref goes to the content and to the bottom bar, so the bar can reach whichever list is
  // shown.
  const list = useRef<unknown>(null);
  const width = useAppSelector(selWindowWidth);
  const hasSuggestions = useAppSelector(state =>
    Boolean(selEventSettings(state)?.matchmaking_criteria?.show_suggestions),
  );
  const hasMeetings = useAppSelector(state => Boolean(selMenuUserAccess(state, {menu: 'meetings'})));
  const canScan = useAppSelector(state => selHasScanFeature(state));
  // Adds up the unread messages of the accepted threads. A thread without a count adds nothing: 2,
  // none and 3 give 5.
  const unread = useAppSelector(state =>
    selChatThreads(state, {type: 'accepted'}).reduce((sum, {unreadcount = 0}) => sum + unreadcount, 0),
  );
  // The state starts with the same value that the effect sets, so the first render already shows
  // the right segment. The effect runs again for a new params object, even when it names the same
  // segment as before.
  const [chosen, setChosen] = useState<MessageSegment>(params?.segment ?? 'chat');
  // The screen stays open behind others: whoever comes back by the menu wants the conversations again.
  useEffect(() => setChosen(params?.segment ?? 'chat'), [params]);

  const {kMessagesText, kSuggested, kChat, kMeetingText} = LanguageText.dynamic;
  // The order here is the order of the tabs. The chat is offered unconditionally, which the
  // fallback of selected relies on.
  const all: {key: MessageSegment; name: string; isOffered: boolean; badgecount?: number}[] = [
    {key: 'suggested', name: kSuggested, isOffered: hasSuggestions},
    {key: 'chat', name: kChat, isOffered: true, badgecount: unread},
    {key: 'meetings', name: kMeetingText, isOffered: hasMeetings},
  ];
  const segments = all.filter(({isOffered}) => isOffered);
  // A chosen segment may not be offered, or may stop being so: 'meetings' without access to that
  // menu gives 'chat'. The choice itself is kept, so it takes effect once the segment is offered.
  const selected = segments.find(({key}) => key === chosen)?.key ?? 'chat';
  // The settings belong to the meetings and take the place of the QR button there, even for a user
  // who can scan.
  const hasSettings = selected === 'meetings';

  useHeader({
    left: Menu,
    text: kMessagesText,
    right: hasSettings ? Settings : canScan ? QR : None,
    actions: {[Settings]: () => navigate('MeetingSetting')},
  });

  // Held in a capitalised variable because JSX would take a lowercase name for a built-in element.
  const Content = messageSegments[selected];
  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      {segments.length > 1 && (
        <ScrollableSegment
          data={segments}
          selectedIndex={segments.findIndex(({key}) => key === selected)}
          customWidth={width / segments.length}
          textAligin="center"
          onPress={(_index, {key}) => {
            // Has to come before the state change, as a layout animation applies to the next
            // layout.
            LayoutAnimationUtil.animateFlip(false);
            setChosen(key);
          }}
        />
      )}
      <Content refList={list} />
      <BottomBar refList={list} />
    </View>
  );
}
