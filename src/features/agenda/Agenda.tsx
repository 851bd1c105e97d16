/*
 * Shows one of three lists, sessions, meetings or the user's own activities, under a common
 * header. The chosen list is the one piece of local state: it picks the component to draw, the
 * marked tab and the action at the right of the header. The tabs appear when the user has access
 * to both the schedule and the meetings.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {useFocusAnalytics} from '@/core/analytics/useFocusAnalytics';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {Meetings} from '@/features/networking/components/Meetings';
import {selMenuUserAccess} from '@/state/appEvent/appEventSelectors';
import {useAppSelector} from '@/state/hooks';
import {HeaderAction} from '@/ui/header/HeaderAction';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {useScreenWidth} from '@/ui/navigation/useScreenWidth';
import {ScrollableSegment} from '@/ui/tabs/ScrollableSegment';
import {MyActivity} from './components/MyActivity';
import {MySessions} from './components/MySessions';
import {openAgendaDocument} from './openAgendaDocument';

/**
 * These keys are the identity of a list throughout: the tabs, the header buttons and the state use
 * them. A new list needs an entry here, in tabs and in buttons.
 */
const lists = {sessions: MySessions, meetings: Meetings, activities: MyActivity};
type AgendaList = keyof typeof lists;

/** Everything that the user has planned at the event. */
export function Agenda() {
  useFocusAnalytics('agenda');
  const {navigate} = useRootNavigation();
  const width = useScreenWidth();
  // The selector's result is turned into a boolean inside the callback, so the screen redraws when
  // access is gained or lost and not when the menu entry merely becomes another object.
  const hasSchedule = useAppSelector(state => Boolean(selMenuUserAccess(state, {menu: 'schedule'})));
  const hasMeetings = useAppSelector(state => Boolean(selMenuUserAccess(state, {menu: 'meetings'})));
  const {kSessionsText, kMeetingsText, kMyActivity} = LanguageText.dynamic;
  // The order here is the order on the screen, and the count sets the width: at 390 points each of
  // the three tabs gets 130.
  const tabs: {list: AgendaList; name: string}[] = [
    {list: 'sessions', name: kSessionsText},
    {list: 'meetings', name: kMeetingsText},
    {list: 'activities', name: kMyActivity},
  ];
  // The access counts for the first draw alone. If it changes later, the list that is open stays
  // open.
  const [list, setList] = useState<AgendaList>(hasSchedule ? 'sessions' : 'meetings');

  const {kMyAgenda, kAddActivity, kDownloadText, kSettings} = LanguageText.dynamic;
  // Built on each draw, so the labels follow the current texts. The download returns something to
  // wait for, which void drops because the button does not wait.
  const buttons = {
    sessions: {icon: SKIconType.download, label: kDownloadText, press: () => void openAgendaDocument()},
    meetings: {icon: SKIconType.gear, label: kSettings, press: () => navigate('MeetingSetting')},
    activities: {icon: SKIconType.plus, label: kAddActivity, press: () => navigate('AddActivity')},
  };
  const button = buttons[list];
  useHeader({
    text: kMyAgenda,
    left: NavButtonType.Cross,
    right: (
      <HeaderAction
        icon={button.icon}
        iconSize={18}
        iconStyle={TextColor(SKColors.grey500)}
        accessibilityLabel={button.label}
        onPress={button.press}
      />
    ),
  });

  // The capital letter is needed: JSX would take a lowercase name for a built-in element. Choosing
  // another tab unmounts the old list, so what it held in its own state is gone.
  const List = lists[list];
  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      {hasSchedule && hasMeetings && (
        <ScrollableSegment
          data={tabs}
          selectedIndex={tabs.findIndex(tab => tab.list === list)}
          customWidth={width / tabs.length}
          textAligin="center"
          onPress={(_index, tab) => setList(tab.list)}
        />
      )}
      <View style={CommonStyles.flexOne}>
        <List />
      </View>
    </SafeAreaView>
  );
}
