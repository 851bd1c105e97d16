/*
 * Draws one tab of the bottom bar: an icon above a single line of text, with a strip along the top
 * edge when it is selected. It keeps no state; `BottomBar` decides which tab is selected, and a
 * press hands the tab's record back to it.
 */
import {StyleSheet, View} from 'react-native';

import {EVENT_CONSTANTS, EVENT_MENU_ICON} from '@/core/constants/appConstants';
import {type BottomTabRecord} from '@/core/records/eventRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {CustomIconImage} from '@/ui/icons/CustomIconImage';

/** Only the bar offers these; in the side menu they are no entries. */
const iconsOverMenu: Partial<Record<string, SKIconType>> = {
  notes: SKIconType.editPencil2,
  notifications: SKIconType.notification,
  bookmarks: SKIconType.bookmark,
  scan: SKIconType.qr,
  communitycategory: SKIconType.group,
  taviskai: SKIconType.comment,
};

/**
 * `onPress` takes the whole record, so the bar can give the same function to each of its tabs.
 */
type BottomBarTabProps = {tab: BottomTabRecord; isSelected: boolean; onPress: (tab: BottomTabRecord) => void};

export function BottomBarTab({tab, isSelected, onPress}: BottomBarTabProps) {
  // The dark image is used in dark mode alone, and a missing or empty one gives way to
  // `iconimagepath`. The icon for the type is looked up in `EVENT_MENU_ICON` first, so
  // `iconsOverMenu` counts just for types that have none there.
  const {type, name, iconimagepath, dark_iconimagepath} = tab;
  const color = isSelected ? SKColors.theme : SKColors.grey400;
  return (
    <CustomButton
      accessibilityRole="tab"
      aria-selected={isSelected}
      onPress={() => onPress(tab)}
      style={[CommonStyles.flexOne, CommonStyles.flexCenter, styles.tab]}
    >
      {isSelected && <View style={[styles.mark, BackgroundColor(SKColors.theme)]} />}
      <View style={[CommonStyles.flexCenter, styles.icon]}>
        <CustomIconImage
          source={(EVENT_CONSTANTS.isDarkMode && dark_iconimagepath) || iconimagepath}
          icon={EVENT_MENU_ICON[type] ?? iconsOverMenu[type]}
          size={20}
          color={color}
        />
      </View>
      <SKTextLabel
        text={name}
        shouldParse
        fontSize={SKFontSize.size10}
        fontType={isSelected ? 'medium' : 'regular'}
        color={color}
        numberOfLines={1}
      />
    </CustomButton>
  );
}

/**
 * The mark is positioned absolutely, so selecting a tab doesn't push its icon down. The icon's
 * fixed height of 22 keeps the names of neighbouring tabs on one level, whatever their images
 * measure.
 */
const styles = StyleSheet.create({
  tab: {minHeight: 56, gap: SKMargin.m4, paddingHorizontal: 2},
  icon: {height: 22},
  mark: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    height: 3,
    borderBottomStartRadius: 10,
    borderBottomEndRadius: 10,
  },
});
