/*
 * Draws a company as a pressable card in one of three forms. Rows and grid cells share one layout,
 * with the picture beside or above the texts, and wrap picture and facts in Late. Banners take a
 * path of their own, which splits again by whether the company has a banner picture. What stands
 * in the details, the mark and the bookmark is up to the caller.
 */
import {type ReactNode} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {device} from '@/platform/device';
import {Late} from '@/ui/lists/Late';

/** A row of a list, a cell of a grid, or a banner in the strip above a directory. */
export type CardForm = 'list' | 'grid' | 'recommend';

type CompanyCardProps = {
  id: number;
  type: CardForm;
  name: string;
  logo: string | null;
  banner: string | null;
  /** Under the name, save on banners. */
  details?: ReactNode;
  /** At the foot of the card. */
  mark?: ReactNode;
  /**
   * Stands at the far end of the foot in rows and cells; banners leave it out.
   */
  bookmark?: ReactNode;
  /**
   * Comes last in the card's styles, so it can override the margins and the width set here.
   */
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
};

/** How exhibitors and sponsors look in lists. */
export function CompanyCard({id, type, name, logo, banner, details, mark, bookmark, style, onPress}: CompanyCardProps) {
  // Until there is a picture, its place must stand out from the screen.
  const ground = BackgroundColor(SKColors.grey100);
  // The hidden overflow cuts the pictures to the rounded corners.
  const card = [CommonStyles.hideOverflow, CommonStyles.borderRadiusStandard, BackgroundColor()];

  if (type !== 'recommend') {
    const isRow = type === 'list';
    // The empty stretching view in the foot pushes the bookmark to the far end, with or without a
    // mark before it.
    return (
      <CustomButton onPress={onPress} style={[card, isRow ? [CommonStyles.flexRow, styles.row] : styles.cell, style]}>
        <Late of={id} style={isRow ? styles.rowLogo : styles.cellLogo}>
          <AppImage
            source={NetworkAPI.getImagePath(logo, isRow ? undefined : 70)}
            resizeMode="cover"
            isStatic
            imgStyle={StyleSheet.absoluteFill}
            style={[CommonStyles.flexOne, ground]}
          />
        </Late>
        <View style={[isRow && CommonStyles.flexOne, styles.texts]}>
          <SKTextLabel text={name} shouldParse fontType="medium" numberOfLines={1} />
          <Late of={id} style={[isRow && CommonStyles.flexOne, styles.facts]} room={styles.room}>
            <View style={styles.details}>{details}</View>
            <View style={[CommonStyles.row, CommonStyles.marginTopAuto, styles.foot]}>
              {mark}
              <View style={CommonStyles.flexOne} />
              {bookmark}
            </View>
          </Late>
        </View>
      </CustomButton>
    );
  }

  // Shared by both kinds of banner. It holds the name and the mark alone, so details passed along
  // with this form are not shown.
  const texts = (
    <View style={[CommonStyles.flexOne, styles.bannerTexts]}>
      <SKTextLabel text={name} shouldParse fontType="medium" fontSize={SKFontSize.size14} numberOfLines={1} />
      <View style={CommonStyles.flexRow}>{mark}</View>
    </View>
  );
  // An empty string counts as no banner, like null. The card is then 160 wide with the logo
  // filling a square of 160, instead of 300 wide with a picture of 300 by 160.
  if (!banner) {
    return (
      <CustomButton onPress={onPress} style={[card, {width: BANNER_HEIGHT}, style]}>
        <AppImage
          source={NetworkAPI.getImagePath(logo, 70)}
          resizeMode="cover"
          isStatic
          style={[styles.bannerLogo, ground]}
        />
        {texts}
      </CustomButton>
    );
  }
  // The logo is drawn after the banner and has a negative top margin, so it overlaps the banner's
  // lower edge.
  return (
    <CustomButton onPress={onPress} style={[card, {width: BANNER_WIDTH}, style]}>
      <AppImage
        source={NetworkAPI.getImagePath(banner, 70)}
        resizeMode="cover"
        isStatic
        style={[styles.banner, ground]}
      />
      <View style={[CommonStyles.flexRow, styles.bannerFoot]}>
        <AppImage
          source={NetworkAPI.getImagePath(logo, 70)}
          resizeMode="cover"
          isStatic
          style={[styles.raisedLogo, ground, BorderColor(SKColors.grey100)]}
        />
        {texts}
      </View>
    </CustomButton>
  );
}

/**
 * Both the height of a row and the side of its square logo, so the logo fills the row from top to
 * bottom.
 */
const ROW_HEIGHT = device.isTablet ? 150 : 100;
const BANNER_WIDTH = 300;
/**
 * Also the width of the card without a banner, which keeps the pictures of both kinds equally high
 * within a strip.
 */
const BANNER_HEIGHT = 160;
const {m8, m12} = SKMargin;

/**
 * The room is the sum of what it stands for: 17 for the details, 2 for the gap and 32 for the
 * foot, 51 in all. If one of these changes, the sum has to follow, or the card's height would
 * jump.
 */
const styles = StyleSheet.create({
  row: {height: ROW_HEIGHT, marginHorizontal: m12, marginBottom: m12},
  rowLogo: {width: ROW_HEIGHT, height: ROW_HEIGHT},
  facts: {gap: 2},
  // Cards without them keep their neighbours' rhythm.
  details: {minHeight: 17},
  foot: {minHeight: 32, gap: m8},
  room: {minHeight: 17 + 2 + 32},
  cell: {marginHorizontal: m8, marginBottom: m12},
  cellLogo: {width: '100%', aspectRatio: 1},
  texts: {paddingHorizontal: m12, paddingTop: m8, paddingBottom: 4, gap: 2},
  banner: {width: BANNER_WIDTH, height: BANNER_HEIGHT},
  bannerLogo: {width: BANNER_HEIGHT, height: BANNER_HEIGHT},
  bannerFoot: {paddingStart: m12},
  raisedLogo: {width: 60, height: 60, marginTop: -m8, marginBottom: m12, borderWidth: 1, borderRadius: 4},
  bannerTexts: {padding: m12, paddingTop: m8, gap: 4},
});
