/*
 * Plays a session's video inside the session's screen and can hand it to the floating window.
 * useVideoSource turns the address into a source, and the source's type picks the native player,
 * the YouTube player or a web page. The store's pipInfo says whether a video floats: while it is
 * set, the players here stay mounted but paused under a cover. Floating writes the type, address
 * and position there, and touching the cover clears it again.
 */
import {useRef} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type SessionRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {Spinner} from '@/core/ui/Spinner';
import {WebPage} from '@/platform/WebPage';
import {setPipInfo} from '@/state/appTemp/appTempSlice';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {VideoPlayer} from '@/ui/video/VideoPlayer';
import {YouTubePlayer, type YouTubePlayerRef} from '@/ui/video/YouTubePlayer';
import {useVideoSource} from '../useVideoSource';

/**
 * Height over width, so multiplying the window's width by it gives the height of a 16:9 picture.
 */
const RATIO = 9 / 16;
/** Of the window's height: in a wide one the questions need their room too. */
const LARGEST = 0.5;

type SessionScreenVideoProps = {session: SessionRecord; videourl: string};

/** The video itself. It can go on in the small window that floats above every screen. */
export function SessionScreenVideo({session, videourl}: SessionScreenVideoProps) {
  const dispatch = useAppDispatch();
  // The source is undefined at first, which shows the spinner. When a source that was only a guess
  // fails to play, showAsPage is the player's error handler; other sources get none.
  const {source, showAsPage} = useVideoSource(videourl);
  const isFloating = useAppSelector(state => state.appTemp.pipInfo !== undefined);
  const window = useWindowDimensions();
  // The smaller limit wins: a window of 400 by 800 gives min(225, 400) = 225, one of 800 by 400
  // gives min(450, 200) = 200.
  const height = Math.min(window.width * RATIO, window.height * LARGEST);
  // The last position that the native player reported. It is a ref because only float reads it, so
  // progress reports draw nothing again.
  const played = useRef(0);
  const youTube = useRef<YouTubePlayerRef>(null);
  const {kVideoPlayingInPIP, kVideo} = LanguageText.dynamic;

  const float = () => {
    // Pages and embedded code have no position to hand over, and no button for floating. The check
    // also narrows the type for the lines below.
    if (source?.type !== 'normal' && source?.type !== 'youtube') return;
    const {type, url} = source;
    // The YouTube player is asked at this moment, the native one has already reported. Without a
    // mounted YouTube player the position is 0.
    const position = type === 'youtube' ? (youTube.current?.currentTime() ?? 0) : played.current;
    LayoutAnimationUtil.animateEaseInOut();
    // Setting pipInfo also makes isFloating true, which pauses the player here and lays the cover
    // over it. The session and the original videourl go along as navigationData.
    dispatch(setPipInfo({type, url, position, navigationData: {session, videourl}}));
  };
  // Clearing pipInfo removes the cover and lets the player here run again. The animation is
  // requested before the dispatch, so that it applies to the layout change that follows.
  const land = () => {
    LayoutAnimationUtil.animateEaseInOut();
    dispatch(setPipInfo(undefined));
  };

  return (
    <View style={[CommonStyles.hideOverflow, styles.area, {height}, BackgroundColor(SKColors.blackNoChange)]}>
      {!source && <Spinner size={24} tintColor={SKColors.whiteNoChange} style={CommonStyles.alignSelfCenter} />}
      {source?.type === 'normal' && (
        <VideoPlayer
          source={{uri: source.url}}
          controls
          resizeMode="contain"
          paused={isFloating}
          takesAudioFocus={false}
          onProgress={({currentTime}) => {
            played.current = currentTime;
          }}
          onError={source.isGuess ? showAsPage : undefined}
          style={StyleSheet.absoluteFill}
        />
      )}
      {source?.type === 'youtube' && (
        <YouTubePlayer
          ref={youTube}
          videoId={Common.getYoutubeIDFromURL(source.url)}
          isPlaying={!isFloating}
          height={height}
        />
      )}
      {(source?.type === 'page' || source?.type === 'embed') && (
        <WebPage
          source={source.type === 'page' ? {uri: source.url} : {embedCode: source.code}}
          usesCache={false}
          playsVideo
          accessibilityLabel={kVideo}
          style={[StyleSheet.absoluteFill, source.type === 'embed' && BackgroundColor(SKColors.blackNoChange)]}
        />
      )}
      {isFloating ? (
        <CustomButton
          onPress={land}
          style={[StyleSheet.absoluteFill, CommonStyles.flexCenter, BackgroundColor(SKColors.blackNoChange)]}
        >
          <SKTextLabel
            text={kVideoPlayingInPIP}
            fontSize={SKFontSize.size14}
            textAlign="center"
            color={SKColors.whiteNoChange}
          />
        </CustomButton>
      ) : (
        (source?.type === 'normal' || source?.type === 'youtube') && (
          <SKButton
            type="text"
            icon={SKIconType.pipMinmize}
            iconSize={SKFontSize.size24}
            iconStyle={TextColor(SKColors.whiteNoChange)}
            accessibilityLabel={kVideo}
            onPress={float}
            style={styles.float}
          />
        )
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  area: {justifyContent: 'center'},
  float: {position: 'absolute', top: 0, end: 0, height: 56, paddingHorizontal: SKMargin.m16},
});
