/*
 * Lays out one story at a time and connects the player state with what is drawn. usePulsePlayer
 * supplies the story and the ways to move, hold and leave. Gestures, arrow keys and the
 * accessibility tap all end in the same move. PulseMedia drives the bar that sits in PulseHeader,
 * and a full bar calls complete. While a story shows, the picture of the following one is loaded
 * ahead.
 */
import {useRef} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import {GestureDetector} from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import {SafeAreaView, useSafeAreaInsets} from 'react-native-safe-area-context';

import {Common} from '@/core/common/Common';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {useGestureKey} from '@/platform/gestures';
import {isRTL} from '@/platform/layoutDirection';
import {selSocialPostWithId} from '@/state/appNetworking/appNetworkingSelectors';
import {useAppSelector} from '@/state/hooks';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {useLightStatusBar} from '@/ui/navigation/useLightStatusBar';
import {usePulseGestures} from '../usePulseGestures';
import {usePulsePlayer} from '../usePulsePlayer';
import {PulseActions} from './PulseActions';
import {PulseHeader} from './PulseHeader';
import {PulseMedia} from './PulseMedia';
import {PulseOperations} from './PulseOperations';
import {type PulseProgressRef} from './PulseProgress';

/** Stories are upright, also in a window that is not. */
const WIDEST = 9 / 16;

/** Plays the stories of one poster after the other, from the one at `index` on; with `id` that story alone. */
export function StoryPlayer(params: {index: number; id?: number}) {
  const {post, isEmpty, group, following, isPlaying, move, complete, actionHold, openComments, dismiss} =
    usePulsePlayer(params);
  const window = useWindowDimensions();
  const {top, bottom} = useSafeAreaInsets();
  // The height left between the insets limits the width. At 1024 by 768 with insets of 44 in
  // total, 724 * 9 / 16 gives about 407. At 390 by 844 with 81, the limit would be 429, so the
  // full 390 is used.
  const width = Math.min(window.width, (window.height - top - bottom) * WIDEST);
  // The gestures get the width of the story, not of the window. The moved style is on the outer
  // view, so the comment prompt travels with the picture.
  const {gesture, moved} = usePulseGestures({width, move, actionHold, dismiss});
  // Created here because the media that moves the bar and the header that holds it are siblings.
  const bar = useRef<PulseProgressRef>(null);
  // Stays undefined when no story follows or it has no attachment, and then nothing is loaded
  // ahead.
  const nextPath = useAppSelector(state => selSocialPostWithId(following)(state)?.attachement1);
  useLightStatusBar(true);
  // The keys follow the direction on the screen: left goes back in a left-to-right layout and on
  // to the next story in a right-to-left one.
  useGestureKey('ArrowLeft', () => move(isRTL() ? 'next' : 'back'));
  useGestureKey('ArrowRight', () => move(isRTL() ? 'back' : 'next'));

  const {kUnavaiable, kPulseNotAvailableDesc, kGoBack, kJustWriteAComment, kVideo, kPhotoText} = LanguageText.dynamic;
  // This return has to stay below the hooks, as React needs the same hooks in the same order at
  // each drawing.
  if (isEmpty) {
    return (
      <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
        <ListEmptyComponent
          image={images.blankContents.noAccess}
          title={kUnavaiable}
          subtitle={kPulseNotAvailableDesc}
          button={kGoBack}
          onPress={dismiss}
        />
      </View>
    );
  }
  const path = post?.attachement1 ?? '';
  const isVideo = Common.isVideoFile(path);

  // Without a post, and while isEmpty is false, just the black background shows. The key on
  // PulseMedia makes it start afresh for each story; otherwise isStill would stay true after a
  // photo, and a following video would show its poster instead of playing. The texts, actions and
  // header come after the gesture area, so they lie above it and get their touches first.
  return (
    <SafeAreaView style={[CommonStyles.flexOne, BackgroundColor(SKColors.blackNoChange)]}>
      {post && (
        <Animated.View style={[CommonStyles.flexOne, CommonStyles.alignSelfCenter, {width}, moved]}>
          <View style={[CommonStyles.flexOne, CommonStyles.borderRadiusStandard, CommonStyles.hideOverflow]}>
            <GestureDetector gesture={gesture}>
              <View
                collapsable={false}
                accessible
                accessibilityRole="image"
                accessibilityLabel={isVideo ? kVideo : kPhotoText}
                onAccessibilityTap={() => move('next')}
                style={StyleSheet.absoluteFill}
              >
                <PulseMedia key={post.socialfeedid} path={path} isPlaying={isPlaying} bar={bar} />
              </View>
            </GestureDetector>
            <PulseOperations key={post.socialfeedid} post={post} />
            <PulseActions post={post} openComments={() => openComments()} actionHold={actionHold} />
            <PulseHeader group={group} current={post.socialfeedid} bar={bar} onComplete={complete} isVideo={isVideo} />
          </View>
          <CustomButton
            disableEffect
            onPress={() => openComments(true)}
            style={[
              CommonStyles.borderRadiusStandard,
              CommonStyles.borderWidth1,
              styles.prompt,
              BorderColor(SKColors.whiteNoChange, 0.44),
            ]}
          >
            <SKTextLabel
              text={kJustWriteAComment}
              fontSize={SKFontSize.size14}
              color={SKColors.whiteNoChange}
              style={styles.hint}
            />
          </CustomButton>
          {nextPath && !Common.isVideoFile(nextPath) && (
            // It is there before the user asks for it.
            <AppImage
              source={NetworkAPI.getImagePath(nextPath, 100)}
              showPlaceholder={false}
              isStatic
              style={styles.ahead}
            />
          )}
        </Animated.View>
      )}
    </SafeAreaView>
  );
}

/**
 * The picture loaded ahead is one transparent point outside the layout. It asks for the same path
 * and the same 100 as PulseMedia will, so that what was loaded fits the later request.
 */
const styles = StyleSheet.create({
  prompt: {margin: SKMargin.m12, padding: SKMargin.m12},
  hint: {opacity: 0.6},
  ahead: {position: 'absolute', width: 1, height: 1, opacity: 0},
});
