/*
 * Shows a map as a card with picture and name, and opens the screen that suits its kind. A
 * MapRecord is either a floor plan or a place in the world, and the code tells them apart by which
 * keys the record has, not by their values.
 */
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';

import {Common} from '@/core/common/Common';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type MapRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {ImageSize} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

function openMap(map: MapRecord) {
  // The presence of the key decides, even if its value is blank. Whatever lacks it is opened by
  // its coordinates.
  if ('mapfilepath' in map) return NavigationUtil.navigate('InteractiveMap', {map});
  const {name, latitude, longitude, location, state, zipcode} = map;
  // Parts without content are dropped before joining, so 'Hall 1' and '8001' without a state give
  // 'Hall 1, 8001'.
  const address = [location, state, zipcode].filter(Common.isHavingContent).join(', ');
  return NavigationUtil.navigate('LocationMap', {title: name, latitude, longitude, address});
}

/**
 * A floor plan prefers its preview and falls back to the thumbnail; another record may yield
 * undefined.
 */
function pictureOf(map: MapRecord) {
  if (!('thumbfilepath' in map)) return 'thumbimagepath' in map ? map.thumbimagepath : undefined;
  return Common.isHavingContent(map.mappreview) ? map.mappreview : map.thumbfilepath;
}

/** A floor plan or a place, which opens at a touch. */
export function MapDesign({item, style}: {item: MapRecord; style?: StyleProp<ViewStyle>}) {
  return (
    <CustomButton
      onPress={() => openMap(item)}
      style={[CommonStyles.hideOverflow, CommonStyles.borderRadiusStandard, style]}
    >
      <AppImage
        source={NetworkAPI.getFilePath(pictureOf(item), 70)}
        resizeMode={'thumbfilepath' in item ? 'contain' : 'cover'}
        isStatic
        style={[styles.picture, BackgroundColor(SKColors.grey100)]}
      />
      <SKTextLabel
        text={'mapname' in item ? item.mapname : item.name}
        shouldParse
        fontType="medium"
        numberOfLines={2}
        style={CommonStyles.paddingAverage}
      />
    </CustomButton>
  );
}

const styles = StyleSheet.create({
  picture: {width: '100%', height: ImageSize(150)},
});
