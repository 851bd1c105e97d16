/*
 * Fills the area behind the desk with a colour and, where the settings name one, a picture over
 * it. It takes no touches.
 */
import {StyleSheet, useWindowDimensions, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {useAppSelector} from '@/state/hooks';

/** The organisers' colour and picture behind the desk. */
export function KioskGround() {
  const settings = useAppSelector(state => state.appOther.kiosksettings);
  const {width, height} = useWindowDimensions();
  // A square window takes the portrait picture. The hook renders again when the window's size
  // changes, so turning the device picks anew.
  const uri = Common.getHashedFilePath(width > height ? settings?.image_landscape : settings?.image_portrait);
  const color = settings?.bgcolor ? {backgroundColor: settings.bgcolor} : BackgroundColor(SKColors.grey50);
  // With no picture to show, the colour alone fills the ground.
  return (
    <View pointerEvents="none" style={[StyleSheet.absoluteFill, color]}>
      {uri && <AppImage source={{uri}} resizeMode="cover" showPlaceholder={false} noRetry style={styles.picture} />}
    </View>
  );
}

const styles = StyleSheet.create({picture: {flex: 1}});
