/*
 * Covers the start of an event with its icon, then its picture or video, and a foot with a spinner
 * and the app's version. useEventMedia says what there is to show, and useEventSplash decides
 * whether the video plays, can be skipped or has ended, and whether the start is stuck. The first
 * picture or video to load switches the foot to white on a dark shade. When the start is stuck,
 * retry and leave take the place of the spinner.
 */
import {LinearGradient} from 'expo-linear-gradient';
import {useState} from 'react';
import {Animated, StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {Spinner} from '@/core/ui/Spinner';
import {device} from '@/platform/device';
import {VideoSurface} from '@/platform/VideoSurface';
import {useAppSelector} from '@/state/hooks';
import {splashGround} from '../splashGround';
import {useEventMedia} from '../useEventMedia';
import {useEventSplash} from '../useEventSplash';
import {usePulse} from '../usePulse';
import {SplashTrouble} from './SplashTrouble';

/** Shows the event's own picture or video while its menu loads. */
export function EventSplash() {
  // Any of the three can be missing, and each layer is drawn only if its source is there.
  const {icon, splash, splashVideo} = useEventMedia(useAppSelector(state => state.appEvent.eventInfo));
  // The end of the video and the skip button share endVideo, so both take the same way out, while
  // a playback error goes to dropVideo.
  const {hasVideo, isOver, canSkip, isStuck, endVideo, dropVideo, retry, leave} = useEventSplash();
  const pulse = usePulse(800);
  const ground = splashGround(SKColors.white);
  // It is never set back, so the foot keeps its colours for the rest of the splash once something
  // has loaded.
  const [isPictured, setPictured] = useState(false);
  // White text needs a dark or coloured ground, which either a loaded picture or the build's own
  // colour provides.
  const isColoured = isPictured || ground.isOwn;
  // The picture and the video share this, and the second call changes nothing.
  const notePicture = () => setPictured(true);
  // True while a picture or video is expected but not loaded. The foot stays hidden until then, or
  // it would show in one colour and jump to the other. If hasVideo turns false and there is no
  // picture, nothing is awaited and the foot appears.
  const isComing = Boolean(splash || (hasVideo && splashVideo)) && !isPictured;

  // Later siblings are drawn over earlier ones: the icon lies lowest, then picture, video, foot
  // and skip button. Moving the foot or the button up would put them under the video.
  return (
    <View style={[CommonStyles.flexOne, CommonStyles.flexCenter, ground.style]}>
      <Animated.View style={pulse}>
        {icon && <AppImage source={icon} showPlaceholder={false} noRetry style={styles.icon} />}
      </Animated.View>
      {splash && (
        <AppImage
          source={splash}
          resizeMode="cover"
          showPlaceholder={false}
          noRetry
          onLoad={notePicture}
          style={StyleSheet.absoluteFill}
        />
      )}
      {hasVideo && splashVideo && (
        <VideoSurface
          source={splashVideo}
          resizeMode="cover"
          paused={isOver}
          controls={false}
          takesAudioFocus={false}
          onLoad={notePicture}
          onEnd={endVideo}
          onError={dropVideo}
          style={StyleSheet.absoluteFill}
        />
      )}
      <LinearGradient colors={isColoured ? shade : noShade} style={CommonStyles.absoluteBottom}>
        <SafeAreaView edges={['bottom']} style={[CommonStyles.alignCenter, styles.foot]}>
          {isStuck ? (
            <SplashTrouble onRetry={retry} onLeave={leave} />
          ) : (
            // Drawn once, in the colour that suits what lies below.
            <View style={[CommonStyles.alignCenter, styles.version, isComing && styles.hidden]}>
              <Spinner size={30} tintColor={isColoured ? SKColors.whiteNoChange : SKColors.theme} />
              <SKTextLabel
                text={`${device.version} (${device.buildNumber})`}
                fontSize={SKFontSize.size12}
                color={isColoured ? SKColors.whiteNoChange : SKColors.grey500}
              />
            </View>
          )}
        </SafeAreaView>
      </LinearGradient>
      {canSkip && (
        <SafeAreaView edges={['top']} style={styles.skip}>
          <SKButton
            text={LanguageText.dynamic.kSkip}
            icon={SKIconType.forward}
            iconPosition="suffix"
            iconSize={SKFontSize.size12}
            onPress={endVideo}
            style={styles.skipButton}
          />
        </SafeAreaView>
      )}
    </View>
  );
}

/** Keeps the foot legible whatever the picture shows there. */
const shade = ['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.5)'] as const;
/**
 * It has as many colours as the shade, so the same gradient stays in place and only its colours
 * change.
 */
const noShade = ['transparent', 'transparent'] as const;

/**
 * Hiding by opacity keeps the foot's height, so nothing shifts when it appears. The skip button is
 * placed by "end" and so changes sides in a right-to-left layout.
 */
const styles = StyleSheet.create({
  icon: {width: 150, height: 150, borderRadius: 32},
  version: {gap: SKMargin.m8},
  hidden: {opacity: 0},
  foot: {padding: SKMargin.m16, paddingTop: SKMargin.m48},
  skip: {position: 'absolute', top: SKMargin.m16, end: SKMargin.m16},
  skipButton: {height: 36, borderRadius: 18},
});
