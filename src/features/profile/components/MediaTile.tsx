/*
 * Shows a picked photo or video, or a plus button while there is no source. What can be done with
 * the tile depends on the callbacks handed in: onPick serves a tap in either state, and the trash
 * button exists only if there is an onRemove. The tile keeps no state, so its owner has to pass
 * the new source after a pick.
 */
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {MediaItem} from '@/ui/media/MediaItem';

type MediaTileProps = {
  /** A path on the server or a local address; an empty tile waits for one. */
  source?: string;
  mime?: string;
  onPick?: () => void;
  /**
   * Doesn't depend on source, so an empty tile can be removed too.
   */
  onRemove?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A place for a photo or a video. */
export function MediaTile({source, mime, onPick, onRemove, style}: MediaTileProps) {
  const {kAdd, kDeleteText} = LanguageText.dynamic;
  return (
    <View style={[CommonStyles.hideOverflow, styles.tile, BackgroundColor(SKColors.grey100), style]}>
      {source ? (
        <MediaItem source={source} mime={mime} onPress={onPick} style={StyleSheet.absoluteFill} />
      ) : (
        <CustomButton
          accessibilityLabel={kAdd}
          onPress={onPick}
          style={[StyleSheet.absoluteFill, CommonStyles.flexCenter]}
        >
          <SKIcon icon={SKIconType.plus} size={SKFontSize.size24} color={SKColors.grey400} />
        </CustomButton>
      )}
      {onRemove && (
        <CustomButton
          accessibilityLabel={kDeleteText}
          hitSlop={8}
          onPress={onRemove}
          style={[CommonStyles.flexCenter, styles.remove, BackgroundColor()]}
        >
          <SKIcon icon={SKIconType.trash} size={SKFontSize.size14} color={SKColors.red200} />
        </CustomButton>
      )}
    </View>
  );
}

/**
 * The remove button is a circle, its radius of 15 being half of its 30 points. Using end instead
 * of right moves it to the left in right-to-left layouts.
 */
const styles = StyleSheet.create({
  tile: {borderRadius: 12},
  remove: {position: 'absolute', top: 10, end: 10, width: 30, height: 30, borderRadius: 15},
});
