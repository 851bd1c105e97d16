/*
 * Builds a row of up to three shortcut buttons, each present only when the event or the caller
 * provides for it. Agenda and bookmarks name a route and leave navigation to `DrawerButton`, while
 * messages go through a networking check before `onOpen` receives their menu record. With no
 * button left, nothing is rendered, so no empty padded row remains.
 */
import {StyleSheet, View} from 'react-native';

import {performWithNetworkingStatusCheck} from '@/app/consent/performWithNetworkingStatusCheck';
import {LanguageText} from '@/core/language/LanguageText';
import {type MenuTabRecord} from '@/core/records/eventRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {SKIconType} from '@/core/theme/SKIconType';
import {selHasUserFeature, selMenuUserAccess} from '@/state/appEvent/appEventSelectors';
import {selChatThreads} from '@/state/appNetworking/appNetworkingSelectors';
import {useAppSelector} from '@/state/hooks';
import {DrawerButton} from './DrawerButton';
import {type MenuEntry} from './useMenuEntries';

type DrawerShortcutsProps = {messages?: MenuTabRecord; onOpen: (entry: MenuEntry) => void};

/** The user's agenda, messages and bookmarks, as far as the event has them. */
export function DrawerShortcuts({messages, onOpen}: DrawerShortcutsProps) {
  // Access to either the schedule or the meetings is enough, as both lead to the one agenda
  // button.
  const hasAgenda = useAppSelector(state =>
    Boolean(selMenuUserAccess(state, {menu: 'schedule'}) || selMenuUserAccess(state, {menu: 'meetings'})),
  );
  const hasBookmarks = useAppSelector(state => Boolean(selHasUserFeature(state)?.bookmarks));
  // Adds up the unread messages of accepted chats only; a thread without a count adds nothing.
  // Counts of 2, none and 3 give a badge of 5. The selector returns a number, so the row renders
  // again for a changed total and not for every change in a thread.
  const unread = useAppSelector(state =>
    selChatThreads(state, {type: 'accepted'}).reduce((sum, {unreadcount}) => sum + (unreadcount ?? 0), 0),
  );
  const {kMyAgenda, kBookmarkText} = LanguageText.dynamic;

  const buttons = [
    hasAgenda && <DrawerButton key="agenda" icon={SKIconType.calendar} text={kMyAgenda} route="Agenda" needLogin />,
    messages && (
      <DrawerButton
        key="messages"
        icon={SKIconType.chat}
        text={messages.name}
        badge={unread}
        needLogin
        onPress={() => performWithNetworkingStatusCheck(() => onOpen(messages))}
      />
    ),
    hasBookmarks && (
      <DrawerButton key="bookmarks" icon={SKIconType.bookmark} text={kBookmarkText} route="Bookmark" needLogin />
    ),
  ].filter(Boolean);
  // The filter has removed the absent buttons, so the length tells how many will show. Three are
  // spread to the row's edges, one or two get space around them.
  if (!buttons.length) return null;
  return (
    <View style={[CommonStyles.flexRow, buttons.length === 3 ? styles.three : styles.fewer, styles.row]}>
      {buttons}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {paddingHorizontal: SKMargin.m16, paddingBottom: SKMargin.m16},
  three: {justifyContent: 'space-between'},
  fewer: {justifyContent: 'space-around'},
});
