/*
 * Draws a speaker's page as a fixed photo with a scrolling column of texts above it. The scroll
 * position feeds one animated value, offset, from which the darkness over the photo and the
 * opacity of the page number are derived. Scrolling therefore needs no render. The speaker's
 * sessions come from the store, the rest from the record, and until a height is known only an
 * empty view is drawn.
 */
import {LinearGradient} from 'expo-linear-gradient';
import {useContext, useMemo, useState} from 'react';
import {Animated, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type SpeakerRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {memo} from '@/core/theme/memo';
import {ImageWidthHeight, SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, colorWithOpacity, SKColors, TextColor} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {AppImage} from '@/core/ui/AppImage';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {nativeDriver} from '@/platform/animation';
import {selSpeakerSession} from '@/state/appOther/appOtherSelectors';
import {useAppSelector} from '@/state/hooks';
import {enterSession} from '@/ui/navigation/sessionOpener';
import {SpeakerActions} from './SpeakerActions';
import {SpeakerDescription} from './SpeakerDescription';
import {SpeakerFiles} from './SpeakerFiles';
import {SpeakerHeader} from './SpeakerHeader';
import {SpeakerSession} from './SpeakerSession';
import {SpeakerSocial} from './SpeakerSocial';

type SpeakerGridCellProps = {
  item: SpeakerRecord;
  /**
   * Counted from 0; the page number adds 1, so index 2 of 10 reads 3/10.
   */
  index: number;
  totalSpeakers: number;
  /** 0 until the page has been measured. */
  height: number;
  style?: StyleProp<ViewStyle>;
};

/** The photo is darkest after so many points of scrolling. */
const DARK_AFTER = 490;
/**
 * Opacity of the black layer at full scroll, which leaves a little of the photo visible.
 */
const DARKEST = 0.76;
/** Behind texts on the stand-in for a photo, which is bright. */
const DARK_WITHOUT_PHOTO = 0.12;
/** The text begins to cover the page's number here. */
const COUNTER_UNTIL = 50;

/** A speaker's whole page: the photo, and a text that scrolls up over it. */
export const SpeakerGridCell = memo(function SpeakerGridCell({
  item,
  index,
  totalSpeakers,
  height,
  style,
}: SpeakerGridCellProps) {
  const {landscape} = useContext(ThemeContext);
  const {speakerid, profileimage} = item;
  const sessions = useAppSelector(state => selSpeakerSession(state, {speakerid}));
  // Created once by the initializer and kept for the life of the page, since the scroll event and
  // both interpolations must share the same value.
  const [offset] = useState(() => new Animated.Value(0));
  // Whether the texts reach beyond the page, which is what the arrow hints at.
  const [isLong, setLong] = useState(false);
  // Only these two follow the scrolling: the page itself is never drawn again for it.
  const {darkness, counter, follow} = useMemo(
    () => ({
      darkness: offset.interpolate({
        inputRange: [0, DARK_AFTER],
        outputRange: [profileimage ? 0 : DARK_WITHOUT_PHOTO, DARKEST],
        extrapolate: 'clamp',
      }),
      counter: offset.interpolate({
        inputRange: [COUNTER_UNTIL - 10, COUNTER_UNTIL],
        outputRange: [profileimage ? 1 : 0, 0],
        extrapolate: 'clamp',
      }),
      follow: Animated.event([{nativeEvent: {contentOffset: {y: offset}}}], {useNativeDriver: nativeDriver}),
    }),
    [offset, profileimage],
  );
  // Stands after all hooks, so that their order is the same before and after measuring. The arrow
  // and the paddings below depend on a real height.
  if (height <= 0) return <View style={style} />;

  const shade = (alpha: number) => colorWithOpacity(SKColors.blackNoChange, alpha);
  // Shared by the two copies of the photo, so that the wide layout shows the same picture behind
  // and in the middle.
  const photo = {
    source: NetworkAPI.getFilePath(profileimage),
    standIn: images.placeholder,
    resizeMode: 'cover',
    isStatic: true,
  } as const;
  const white = TextColor(SKColors.whiteNoChange);
  // Layers go from back to front: photo, gradient, darkness, texts, buttons, page number. The
  // texts start at 70 percent of the height, at 560 of 800, which leaves the face free at first.
  // With a photo the darkness is 0.38 at an offset of 245, half of the way; without one it starts
  // at 0.12. The page number fades between 40 and 50, and without a photo it is not visible at
  // all.
  return (
    <View style={[CommonStyles.hideOverflow, {height}, BackgroundColor(SKColors.grey100), style]}>
      <AppImage {...photo} style={StyleSheet.absoluteFill} />
      {/* Across a wide window only a part of the face shows: it becomes the ground of the whole photo. */}
      {landscape && (
        <View style={[StyleSheet.absoluteFill, {backgroundColor: shade(0.6)}]}>
          <AppImage {...photo} style={[CommonStyles.flexOne, CommonStyles.narrow]} />
        </View>
      )}
      <LinearGradient colors={[shade(0), shade(0.5)]} locations={[0.65, 1]} style={StyleSheet.absoluteFill} />
      <Animated.View style={[StyleSheet.absoluteFill, {backgroundColor: shade(1), opacity: darkness}]} />
      <Animated.ScrollView
        directionalLockEnabled
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={30}
        onScroll={follow}
        onContentSizeChange={(_width, length) => setLong(length > height)}
        contentContainerStyle={[CommonStyles.narrow, styles.texts, {paddingTop: height * 0.7}]}
      >
        <AppImage
          source={images.speaker.arrow3}
          isAsset
          resizeMode="stretch"
          style={[CommonStyles.alignSelfCenter, styles.arrow, !isLong && styles.hidden]}
        />
        <SpeakerHeader item={item} />
        <SpeakerSession sessionList={sessions} onPress={({sessionid}) => enterSession(sessionid)} />
        <SpeakerDescription description={item.description} />
        <SpeakerFiles speaker={item} txtStyle={white} iconStyle={white} style={styles.file} />
        <SpeakerSocial speaker={item} />
      </Animated.ScrollView>
      <SpeakerActions speaker={item} />
      {totalSpeakers > 1 && (
        <Animated.View style={[styles.counter, {backgroundColor: shade(0.7), opacity: counter}]}>
          <SKTextLabel
            text={`${index + 1}/${totalSpeakers}`}
            fontSize={SKFontSize.size12}
            color={SKColors.whiteNoChange}
          />
        </Animated.View>
      )}
    </View>
  );
});

/**
 * The arrow is hidden by opacity and keeps its room. If it were removed, the content's length
 * would change with isLong, which is itself measured from that length. The counter lets touches
 * through to the texts that scroll beneath it.
 */
const styles = StyleSheet.create({
  texts: {paddingHorizontal: SKMargin.m16, paddingBottom: SKMargin.m48},
  arrow: ImageWidthHeight(24, 40),
  hidden: {opacity: 0},
  file: {paddingHorizontal: 0},
  counter: {
    position: 'absolute',
    bottom: SKMargin.m12,
    alignSelf: 'center',
    borderRadius: 12,
    paddingHorizontal: SKMargin.m12,
    paddingVertical: SKMargin.m4,
    pointerEvents: 'none',
  },
});
