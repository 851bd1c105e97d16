/*
 * Shows a small card about one place of a floor plan: a head with its name, size and booth number,
 * and below it the list of what is linked to the place. The card's height follows the list, which
 * reports the height of its content back through state, so the card is laid out once with the head
 * alone and again when the list has been measured.
 */
import {useMemo, useState} from 'react';
import {ImageBackground, StyleSheet, useWindowDimensions, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type MapLocationRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {getMapData, type MapItem} from '../getMapData';
import {linksOf} from '../mapLinks';
import {MapLocationList} from './MapLocationList';

type MapBoothPopupProps = {item: MapLocationRecord; onCellTap: (item: MapItem) => void};

/** The head and a little room. */
const HEAD = 100;
/**
 * Upper bound of the width: a window 400 wide gives a card of 320, one 1000 wide gives 400 instead
 * of 800.
 */
const WIDEST = 400;

/** What stands at a place of a floor plan. */
export function MapBoothPopup({item, onCellTap}: MapBoothPopupProps) {
  const window = useWindowDimensions();
  // Stays 0 until the list reports its content, so a card with links also begins at the height of
  // HEAD.
  const [listHeight, setListHeight] = useState(0);
  const linked = useMemo(() => getMapData(linksOf(item)), [item]);

  const {shape, locationname, boothno, size, properties} = item;
  const {kBoothText, kBoothSize} = LanguageText.dynamic;
  const hasSize = properties.sizedisplay && Common.isHavingContent(size);
  // In a window 800 high, a list of 250 makes the card 350 high; a list of 500 would need 600 and
  // is held to 400. Without links the reported height is ignored.
  const height = Math.min(window.height / 2, linked.length ? listHeight + HEAD : HEAD);
  return (
    <View style={[{width: Math.min(window.width * 0.8, WIDEST), height}, BackgroundColor(SKColors.grey50)]}>
      <View style={[CommonStyles.row, styles.head, BorderColor(SKColors.grey100)]}>
        <View style={CommonStyles.flexOne}>
          {shape !== 'image' && <SKTextLabel text={locationname} shouldParse fontType="medium" numberOfLines={2} />}
          {hasSize && (
            <SKTextLabel text={`${kBoothSize} ${size}`} fontSize={SKFontSize.size12} color={SKColors.grey500} />
          )}
        </View>
        {Common.isHavingContent(boothno) && (
          <ImageBackground
            source={images.boothicon}
            resizeMode="contain"
            style={[CommonStyles.flexCenter, styles.badge]}
          >
            <SKTextLabel text={kBoothText} fontSize={SKFontSize.size10} color={SKColors.whiteNoChange} />
            <SKTextLabel
              text={boothno}
              fontType="bold"
              fontSize={SKFontSize.size12}
              color={SKColors.whiteNoChange}
              numberOfLines={1}
            />
          </ImageBackground>
        )}
      </View>
      <View style={CommonStyles.flexOne}>
        <MapLocationList arrMapData={linked} isPopup onCellTap={onCellTap} onContentSizeChange={setListHeight} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  head: {minHeight: 72, paddingHorizontal: SKMargin.m16, paddingVertical: SKMargin.m8, borderBottomWidth: 1},
  badge: {width: 60, height: 56},
});
