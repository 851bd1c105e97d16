/*
 * Lays out the event's quick link tabs as a wrapping grid under a heading. Tabs, settings, unread
 * counts and the window's width come from the store, and `quickLinkGrid` derives the width of a
 * cell from the last and the settings. Tiles report their heights to `grow`, and the greatest so
 * far goes back to all of them.
 */
import isEqual from 'fast-deep-equal';
import {useCallback, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {type MenuTabRecord, type QuickLinkSettingsRecord} from '@/core/records/eventRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {selEventSettings, selQuickLinkTabs} from '@/state/appEvent/appEventSelectors';
import {selUnreadChats, selUnreadCommunityCount} from '@/state/appNetworking/appNetworkingSelectors';
import {selWindowWidth} from '@/state/appSettings/appSettingsSelectors';
import {selUnreadNotificationCount} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {type RootState} from '@/state/store';
import {useSelectedScreen} from '@/ui/navigation/useSelectedScreen';
import {quickLinkGrid} from '../../quickLinkGrid';
import {OverviewHeader} from '../OverviewHeader';
import {Item, USUAL_HEIGHT} from './Item';

const none: QuickLinkSettingsRecord = {};

/**
 * The keys are values of `menu.type`, by which each tile looks up its count; other types find
 * undefined and show no badge. Only accepted chats are summed, and one without `unreadcount` adds
 * 0.
 */
const selUnread = (state: RootState): Partial<Record<string, number>> => ({
  message: selUnreadChats(state, {type: 'accepted'}).reduce((sum, {unreadcount = 0}) => sum + unreadcount, 0),
  community: selUnreadCommunityCount(state),
  notifications: selUnreadNotificationCount(state),
});

/** One touch from the dashboard to each part of the event. */
export function QuickLinks() {
  const {navigateToMenuItem} = useSelectedScreen();
  const tabs = useAppSelector(state => selQuickLinkTabs(state), isEqual);
  const settings = useAppSelector(state => selEventSettings(state)?.overview_settings.quicklink ?? none, isEqual);
  // `selUnread` builds a new object on each call, so without `isEqual` any change in the store
  // would redraw the grid.
  const unread = useAppSelector(selUnread, isEqual);
  const screenWidth = useAppSelector(selWindowWidth);
  const {width, isRow} = quickLinkGrid(screenWidth, SKMargin.m12, settings);
  // Row tiles start without a minimum, the others at the height of a usual tile, so that many
  // needn't grow after the first layout. This value counts on the first render only.
  const [height, setHeight] = useState(isRow ? 0 : USUAL_HEIGHT);

  const open = useCallback(
    ({type, tabid}: MenuTabRecord) => navigateToMenuItem(type, tabid, undefined, true),
    [navigateToMenuItem],
  );
  // The height can only rise: after reports of 90, 110 and 96 it is 110. A report that isn't
  // greater changes no state, so measuring and redrawing come to rest.
  const grow = useCallback((taken: number) => setHeight(former => Math.max(former, taken)), []);
  return (
    <>
      <OverviewHeader text={LanguageText.dynamic.kQuickLinksText} />
      <View style={[CommonStyles.flexRow, CommonStyles.marginHorizontal12, styles.tiles]}>
        {tabs.map(menu => (
          <Item
            key={menu.tabid}
            menu={menu}
            width={width}
            height={height}
            settings={settings}
            screenWidth={screenWidth}
            badge={unread[menu.type]}
            onPress={open}
            onLayout={grow}
          />
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({tiles: {flexWrap: 'wrap', borderRadius: 10}});
