import {useRef, useState} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {Common} from '@/core/common/Common';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {PlaybackFailure} from '@/ui/video/PlaybackFailure';
import {usePlaybackRetry} from '@/ui/video/usePlaybackRetry';
import {VideoPlayer, type VideoPlayerRef} from '@/ui/video/VideoPlayer';
import {videoSource} from './videoSource';

type MediaItemProps = {
  /** A path on the server or a local address. */
  source: string;
  /** Tells photos from videos; without it the name does. */
  mime?: string;
  /** Shows the video itself in place of its still image. */
  showVideo?: boolean;
  /** A touch of the sign on the video plays and pauses it in place of calling `onPress`. */
  togglePlay?: boolean;
  /** Loads the larger of the server's small copies. */
  bigThumb?: boolean;
  resizeMode?: 'cover' | 'contain';
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
};

/** A photo or a video as a small picture. */
export function MediaItem({
  source,
  mime,
  showVideo = false,
  togglePlay = false,
  bigThumb = false,
  resizeMode = 'cover',
  disabled = false,
  style,
  onPress,
}: MediaItemProps) {
  const player = useRef<VideoPlayerRef>(null);
  // A row of a recycling list gets another video, which then waits for a touch of its own.
  const [playing, setPlaying] = useState('');
  const isVideo = mime ? !mime.startsWith('image') : Common.isVideoFile(source);
  const isPlaying = playing === source;
  const {attempt, hasFailed, fail, retry} = usePlaybackRetry(source);
  const {kVideo, kPhotoText} = LanguageText.dynamic;

  const {video, poster} = videoSource(source);
  const picture = isVideo ? {uri: poster} : NetworkAPI.getImagePath(source, bigThumb ? 70 : 30);
  const content = (
    <>
      {isVideo && (showVideo || !poster) ? (
        <VideoPlayer
          key={attempt}
          ref={player}
          source={video}
          poster={poster}
          paused={!isPlaying}
          takesAudioFocus={false}
          resizeMode={resizeMode}
          style={StyleSheet.absoluteFill}
          onError={fail}
          onEnd={() => {
            player.current?.seek(0);
            setPlaying('');
          }}
        />
      ) : (
        <AppImage source={picture} resizeMode="cover" style={StyleSheet.absoluteFill} />
      )}
      {hasFailed && <PlaybackFailure onRetry={retry} />}
      {isVideo && !hasFailed && (
        <Cover
          isPlaying={isPlaying}
          onPress={togglePlay && !disabled ? () => setPlaying(isPlaying ? '' : source) : undefined}
        />
      )}
    </>
  );

  const frame = [CommonStyles.hideOverflow, style];
  // Without a press of its own the cell leaves touches to what lies around it.
  if (!onPress) return <View style={frame}>{content}</View>;
  return (
    <CustomButton
      disabled={disabled}
      onPress={onPress}
      accessibilityLabel={isVideo ? kVideo : kPhotoText}
      style={frame}
    >
      {content}
    </CustomButton>
  );
}

function Cover({isPlaying, onPress}: {isPlaying: boolean; onPress?: () => void}) {
  const glyph = (
    <SKIcon
      icon={isPlaying ? SKIconType.pause : SKIconType.playCircle}
      size={SKFontSize.size24}
      color={SKColors.whiteNoChange}
    />
  );
  const style = [CommonStyles.overlay, CommonStyles.flexCenter];
  if (!onPress) return <View style={[style, styles.untouched]}>{glyph}</View>;
  return (
    <CustomButton
      accessibilityRole="switch"
      accessibilityLabel={LanguageText.dynamic.kPlay}
      aria-checked={isPlaying}
      onPress={onPress}
      style={style}
    >
      {glyph}
    </CustomButton>
  );
}

const styles = StyleSheet.create({untouched: {pointerEvents: 'none'}});
