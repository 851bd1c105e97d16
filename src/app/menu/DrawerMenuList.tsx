/*
 * Renders the scrolling part of the side menu: the event tools when there are some, then the
 * overview entry, then one row for each tab record. The rows below the tools hand their own record
 * to `onOpen`, so the parent decides what opening an entry means. The highlighted row comes from
 * the store's selected menu and is not held here, so it follows navigation that starts elsewhere.
 */
import {ScrollView, StyleSheet, View} from 'react-native';

import {EVENT_CONSTANTS, EVENT_MENU_ICON, OVERVIEW_EVENT_MENU} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {type MenuTabRecord} from '@/core/records/eventRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {useAppSelector} from '@/state/hooks';
import {DrawerHeading} from './DrawerHeading';
import {DrawerMenuItem} from './DrawerMenuItem';
import {DrawerTools} from './DrawerTools';
import {useEventTools} from './useEventTools';
import {type MenuEntry} from './useMenuEntries';

type DrawerMenuListProps = {entries: MenuTabRecord[]; onOpen: (entry: MenuEntry) => void};

/** Every part of the event, below the tools of those who have a booth. */
export function DrawerMenuList({entries, onOpen}: DrawerMenuListProps) {
  // Zero stands for the overview, which has a fixed row of its own; other values are compared with
  // the `tabid` of each entry. With 7 selected, the overview is plain and the entry whose `tabid`
  // is 7 is highlighted.
  const selectedId = useAppSelector(state => state.appTemp.selectedMenu.tabid);
  // An empty list also drops the dividing line and the event menu heading, since there is then
  // nothing to set the entries apart from.
  const tools = useEventTools();
  const {kOverviewText, kEventMenu} = LanguageText.dynamic;
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      style={CommonStyles.flexOne}
      contentContainerStyle={CommonStyles.paddingVertical12}
    >
      {tools.length > 0 && (
        <>
          <DrawerTools tools={tools} />
          <View style={[styles.line, BackgroundColor(SKColors.grey100)]} />
          <DrawerHeading text={kEventMenu} />
        </>
      )}
      <DrawerMenuItem
        icon={SKIconType.overview}
        text={kOverviewText}
        selected={selectedId === 0}
        data={OVERVIEW_EVENT_MENU}
        onPress={onOpen}
      />
      {entries.map(tab => (
        <DrawerMenuItem
          key={tab.tabid}
          icon={EVENT_MENU_ICON[tab.type]}
          customIcon={EVENT_CONSTANTS.isDarkMode ? tab.dark_iconimagepath : tab.iconimagepath}
          text={tab.name}
          selected={selectedId === tab.tabid}
          data={tab}
          onPress={onOpen}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  line: {height: 1, marginVertical: SKMargin.m12, marginHorizontal: SKMargin.m20},
});
