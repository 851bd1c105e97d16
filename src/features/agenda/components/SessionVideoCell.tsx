/*
 * Draws one video of a session as a cell that either counts down or can be watched.
 * useSessionVideo holds that state: while isWaiting is true the cell is disabled and shows the
 * timer, and the timer calls begin when it reaches zero. After that the cell and its button both
 * start the same watch action.
 */
import {StyleSheet} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {type SessionRecord, type SessionVideoLinkRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {ImageSize, ImageWidthHeight, SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {watchTextOf} from '../sessionVideo';
import {useSessionVideo} from '../useSessionVideo';
import {SessionVideoTimer} from './SessionVideoTimer';

type SessionVideoCellProps = {session: SessionRecord; videodic: SessionVideoLinkRecord; showDivider: boolean};

/** A video of a session. One that opens only with the session counts down to it. */
export function SessionVideoCell({session, videodic, showDivider}: SessionVideoCellProps) {
  // The start time for the countdown is the session's, not the video's, so waiting videos of one
  // session count to the same moment.
  const {isWaiting, thumbnail, watch, begin} = useSessionVideo(session, videodic);
  const texts = LanguageText.dynamic;
  const ground = BackgroundColor();
  // The thumbnail, if there is one, is laid over the whole ground and replaces the message. It
  // comes first among the children, so the timer or button is drawn on top of it. The zoomBg
  // picture fills the gap only when there is neither a countdown nor a thumbnail.
  return (
    <CustomButton
      disabled={isWaiting}
      onPress={watch}
      style={[CommonStyles.hideOverflow, styles.cell, showDivider && CommonStyles.marginBottom8, styles.ground]}
    >
      {thumbnail ? (
        <AppImage source={{uri: thumbnail}} resizeMode="cover" isStatic style={StyleSheet.absoluteFill} />
      ) : (
        <SKTextLabel
          text={isWaiting ? texts.kLiveSessionAvailableMsg : texts.kLiveStreamingAvailableMsg}
          fontType="medium"
          fontSize={SKFontSize.size14}
          textAlign="center"
          color={SKColors.whiteNoChange}
        />
      )}
      {isWaiting && <SessionVideoTimer startTime={session.starttime_gmt} onIntervalEnd={begin} />}
      {!isWaiting && !thumbnail && (
        <AppImage source={images.videothumb.zoomBg} isAsset resizeMode="contain" style={styles.sign} />
      )}
      {!isWaiting && (
        <SKButton
          text={texts[watchTextOf(videodic.videourl)]}
          fontSize={SKFontSize.size14}
          txtStyle={TextColor(SKColors.theme)}
          onPress={watch}
          style={[CommonStyles.alignSelfStretch, styles.button, ground]}
        />
      )}
    </CustomButton>
  );
}

/**
 * The height goes through ImageSize but stops at 260. Contents gather at the lower edge, which
 * keeps the button at the bottom, and hidden overflow cuts the thumbnail to the rounded corners.
 */
const styles = StyleSheet.create({
  cell: {
    height: ImageSize(180),
    maxHeight: 260,
    borderRadius: 10,
    padding: SKMargin.m12,
    gap: SKMargin.m12,
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
  // Dark in both appearances, like a screen before the show.
  ground: {backgroundColor: '#3d4a5c'},
  sign: ImageWidthHeight(100, 70),
  button: {height: 40},
});
