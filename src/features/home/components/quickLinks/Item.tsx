/*
 * Draws one tile of the quick links: icon and name, or `QLBGImage` in their place, with a badge on
 * top for what is unread. Tiles without a background picture report their measured height through
 * `onLayout`; the parent hands the greatest back as `height`, which serves as a common minimum.
 * The event's settings and the window's width decide between narrow tiles with centred names and
 * wide ones.
 */
import {useContext} from 'react';
import {type LayoutChangeEvent, StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {type MenuTabRecord, type QuickLinkSettingsRecord} from '@/core/records/eventRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, SKColors} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {CustomIconImage} from '@/ui/icons/CustomIconImage';
import {quickLinkGrid} from '../../quickLinkGrid';
import {givenIcon, ownPicture} from '../../quickLinkPicture';
import {QLBGImage} from './QLBGImage';

type ItemProps = {
  menu: MenuTabRecord;
  /** Of the tile's cell. */
  width: number;
  /** That all tiles have in common. */
  height: number;
  settings: QuickLinkSettingsRecord;
  screenWidth: number;
  /** What is unread there. */
  badge?: number;
  onPress: (menu: MenuTabRecord) => void;
  /** Tells the height that the tile takes. */
  onLayout: (height: number) => void;
};

/** A quick link. */
export const Item = memo(function Item({
  menu,
  width,
  height,
  settings,
  screenWidth,
  badge = 0,
  onPress,
  onLayout,
}: ItemProps) {
  const {isDarkMode} = useContext(ThemeContext);
  const {grid_size, background_image, hide_icon, hide_label, border} = settings;
  const {isRow} = quickLinkGrid(screenWidth, SKMargin.m12, settings);
  const isPlain = !hide_icon && !hide_label;
  // Such a tile ignores the common minimum height: one with a background picture in a row or on a
  // window narrower than 700, and any tile that lacks its icon or its name. A background picture
  // on a wider window, outside a row, still gets the minimum.
  const hasOwnHeight = (background_image && (isRow || screenWidth < 700)) || !isPlain;
  // Icon and name stand side by side only in row tiles with `grid_size` 1. Other row tiles keep
  // the name under the icon but share the `wide` padding.
  const isLine = isRow && grid_size === 1;
  // In narrow tiles the name also decides the font size. `fittingSize` estimates 'Exhibitors' at
  // 0.62 * 10 - 0.27 * 4 = 5.12 times the font size, so a room of 51.2 allows a size of 10. An
  // empty name has width 0, the division gives Infinity, and `size12` remains.
  const name = Common.parseCurrentLanguageContent(menu.name ?? '');
  // Rounded up, so a measured 93.2 is reported as 94 and the common minimum isn't below what the
  // tile took.
  const report = ({nativeEvent}: LayoutChangeEvent) => onLayout(Math.ceil(nativeEvent.layout.height));

  // `width` is that of the cell, so the tile's own margin is taken off on both sides. With a
  // background picture nothing is reported, as `QLBGImage` derives its height from the width.
  return (
    <CustomButton
      accessibilityLabel={name}
      onPress={() => onPress(menu)}
      onLayout={background_image ? undefined : report}
      style={[
        CommonStyles.justifyCenter,
        CommonStyles.borderRadiusStandard,
        CommonStyles.shadow,
        styles.tile,
        {width: width - 2 * SKMargin.m4},
        !hasOwnHeight && {minHeight: height},
        border && [CommonStyles.borderWidth1, BorderColor(isDarkMode ? SKColors.grey100 : SKColors.grey300, 0.4)],
        BackgroundColor(),
      ]}
    >
      {background_image ? (
        <QLBGImage menu={menu} width={width} settings={settings} />
      ) : (
        <View style={[styles.content, isRow && styles.wide, isLine && CommonStyles.row]}>
          {!hide_icon && (
            <CustomIconImage
              source={givenIcon(menu, isDarkMode) ?? ownPicture(menu.type, isDarkMode)}
              size={ICON}
              color={SKColors.theme}
              style={!isRow || !isPlain ? CommonStyles.alignSelfCenter : undefined}
            />
          )}
          {!hide_label && (
            <SKTextLabel
              text={name}
              fontType="medium"
              fontSize={isRow ? SKFontSize.size12 : fittingSize(name, width - 2 * SKMargin.m4 - 2 * SIDE)}
              textAlign={isRow ? undefined : 'center'}
              style={isLine && CommonStyles.flexOne}
            />
          )}
        </View>
      )}
      {badge > 0 && (
        <View
          style={[
            CommonStyles.flexCenter,
            styles.badge,
            isRow && {end: 15, top: rowBadgeTop(settings)},
            BackgroundColor(SKColors.red300),
          ]}
        >
          <SKTextLabel
            text={`${badge}`}
            fontType="medium"
            fontSize={SKFontSize.size10}
            color={SKColors.whiteNoChange}
          />
        </View>
      )}
    </CustomButton>
  );
});

const ICON = 40;
/** With the border. */
const SIDE = 3;

/** About how wide a word is, as a multiple of the font's size. */
const widthOf = (word: string) =>
  0.62 * word.length - 0.27 * (word.match(/[fijlrt]/gi)?.length ?? 0) + 0.3 * (word.match(/[mw]/gi)?.length ?? 0);

/** Small enough for the longest word to stay whole. */
const fittingSize = (name: string, room: number) =>
  Math.min(SKFontSize.size12, room / Math.max(...name.split(/\s+/).map(widthOf)));

/** Beside the content of a wide tile. */
function rowBadgeTop({hide_label, hide_icon, grid_size}: QuickLinkSettingsRecord): number {
  // The order matters: with both icon and name hidden, this first check decides.
  if (hide_label) return 20;
  if (hide_icon) return 15;
  return grid_size === 2 ? 30 : 20;
}

const {m4, m8, m12} = SKMargin;

/** With the icon and a name on two lines, as most menus have one. */
export const USUAL_HEIGHT = 2 * m8 + ICON + m4 + 2 * 17;

/**
 * One digit sits in a circle, as the badge's least width equals its height; longer numbers stretch
 * it into a pill.
 */
const styles = StyleSheet.create({
  tile: {margin: m4},
  content: {paddingVertical: m8, paddingHorizontal: 2, gap: m4},
  wide: {paddingVertical: m12, paddingHorizontal: m12, gap: m12},
  badge: {position: 'absolute', top: 4, end: 4, minWidth: 18, height: 18, borderRadius: 9, paddingHorizontal: 5},
});
