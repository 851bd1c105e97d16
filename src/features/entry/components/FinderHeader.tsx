/*
 * Draws one header that shrinks from the full screen to a logo area and then to a search field, as
 * the stage moves on. A single animated value follows the stage, and height, corner, pointer,
 * field position and label opacity are all read from it, so they move in step. The content itself
 * changes at once with the stage: the logo gives way to the field as soon as the search begins.
 * The build can bring its own colour and a group cover.
 */
import {type Ref, useEffect, useState} from 'react';
import {Animated, Easing, StyleSheet, useWindowDimensions} from 'react-native';
import {initialWindowMetrics, useSafeAreaInsets} from 'react-native-safe-area-context';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKMargin} from '@/core/theme/sizes';
import {colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {buildValue} from '@/platform/buildConfig';
import {SKTextInput, type SKTextInputRef} from '@/ui/input/SKTextInput';
import {SearchGlyph} from '@/ui/pickers/SearchGlyph';
import {FinderStage} from '../FinderStage';

type FinderHeaderProps = {
  stage: FinderStage;
  /** How far the introduction's search button ends below the header. The field comes from there. */
  buttonBottom: number;
  onSearch: (text: string) => void;
  /**
   * Passed straight to the text input, so it is empty until the search stage has drawn the field.
   */
  ref?: Ref<SKTextInputRef>;
};

const RUN = 300;
/**
 * Used twice, and the two must agree. The field ends 8 above the header's edge, so it starts
 * buttonBottom + 8 further down to cover the button: with the button ending 120 below the header,
 * that is 128.
 */
const ROOM_BELOW = 8;
/**
 * Interpolation needs its input in rising order, so the stages must be numbers that grow from Logo
 * to Search. Each output range below lists its three values in this order.
 */
const stages = [FinderStage.Logo, FinderStage.Introduction, FinderStage.Search];

/** The coloured area at the top: at first the whole screen, in the end the search field. */
export function FinderHeader({stage, buttonBottom, onSearch, ref}: FinderHeaderProps) {
  const {width, height} = useWindowDimensions();
  const {top} = useSafeAreaInsets();
  // Made once and set to the stage of the first render, so the header appears at its place without
  // a run.
  const [progress] = useState(() => new Animated.Value(stage));
  const isGroup = Boolean(buildValue('MR_GROUP_ID'));
  // An empty value falls back to the default colour as a missing one does. The pointer is tinted
  // with the same colour, so that it looks like part of the header.
  const color = buildValue('SPLASH_BG_COLOR') || colorWithOpacity(SKColors.blue100);

  useEffect(() => {
    const easing = Easing.inOut(Easing.ease);
    // The native driver cannot animate layout properties such as height, so the run stays in
    // JavaScript. A stage that changes midway starts from the value reached so far.
    Animated.timing(progress, {toValue: stage, duration: RUN, easing, useNativeDriver: false}).start();
  }, [progress, stage]);

  // In a window 400 wide and 800 high the logo area is 225 high, so halfway from the logo stage to
  // the introduction the header measures 512.5.
  const through = (outputRange: number[]) => progress.interpolate({inputRange: stages, outputRange});
  // In a window wider than high the introduction below needs its room.
  const logoHeight = Math.min(width, height) * 0.5625;
  // Without initial metrics the inset counts as 0 and the field's header is 90 high; with an inset
  // of 40 it is 130.
  const fieldHeight = 90 + (initialWindowMetrics?.insets.top ?? 0);

  return (
    <Animated.View
      style={[
        styles.header,
        {
          backgroundColor: color,
          height: through([height, logoHeight, fieldHeight]),
          borderBottomEndRadius: through([0, isGroup ? 0 : 40, 0]),
          paddingTop: stage === FinderStage.Logo ? 0 : top,
        },
      ]}
    >
      {!isGroup && (
        // It draws in before the results, which would otherwise scroll under it.
        <Animated.View style={[styles.pointer, {bottom: through([-30, -30, 0])}]}>
          <AppImage source={images.pointer} isAsset tintColor={color} style={CommonStyles.flexOne} />
        </Animated.View>
      )}
      {stage === FinderStage.Search ? (
        <Animated.View
          style={[
            CommonStyles.narrow,
            styles.search,
            {transform: [{translateY: through([0, buttonBottom + ROOM_BELOW, 0])}]},
          ]}
        >
          {/* White, it shows only once it has reached the header. */}
          <Animated.View style={{opacity: through([0, 0, 1])}}>
            <SKTextLabel text={LanguageText.onboardingLabel} fontType="medium" color={SKColors.whiteNoChange} />
          </Animated.View>
          <SKTextInput
            ref={ref}
            placeholder={LanguageText.dynamic.kSearchText}
            returnKeyType="done"
            onChangeText={onSearch}
            leftAccessory={<SearchGlyph />}
            // On the build's colour the field stands out by itself.
            backgroundColor={SKColors.grey10}
            border={false}
            containerStyle={CommonStyles.borderRadiusStandard}
          />
        </Animated.View>
      ) : (
        <AppImage source={images.appLogo} isAsset style={styles.logo} />
      )}
      {isGroup && stage !== FinderStage.Search && (
        <AppImage source={images.groupCover} isAsset resizeMode="cover" style={StyleSheet.absoluteFill} />
      )}
    </Animated.View>
  );
}

/**
 * The pointer hangs 30 below the header, and zIndex keeps it above what follows. The automatic top
 * margin pushes the field to the lower edge, from which its starting offset is reckoned.
 */
const styles = StyleSheet.create({
  header: {justifyContent: 'center', zIndex: 1},
  pointer: {position: 'absolute', start: 50, width: 44, height: 30},
  logo: {width: 200, height: 100, alignSelf: 'center'},
  search: {marginTop: 'auto', gap: SKMargin.m4, paddingHorizontal: SKMargin.m24, paddingBottom: ROOM_BELOW},
});
