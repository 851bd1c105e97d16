/*
 * Slides a panel of choices down over a directory while a dark layer fades in behind it. One
 * animation value drives both, towards 1 after mounting and back to 0 on closing. The dark layer,
 * the cross, the back button and the choice of a row all end in close, and the owner takes the
 * panel away once onClosed is called.
 */
import {useEffect} from 'react';
import {Animated, Pressable, ScrollView, StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {useBackPress} from '@/core/navigation/useBackPress';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {useSimpleAnimation} from '@/core/ui/useSimpleAnimation';
import {type BrowseRow, ExhibitorBrowseByRow} from './ExhibitorBrowseByRow';

type BrowsePanelProps = {
  /** How much of the list stays free above. */
  top: number;
  rows: BrowseRow[];
  /** It slides out of sight, and is then to be taken away. */
  onClosed: () => void;
};

const SLIDE = 300;
/**
 * How far above its place the panel starts: 150 up at the value 0, in place at 1.
 */
const ABOVE = 150;

/** The ways to look through a directory, over its list. */
export function BrowsePanel({top, rows, onClosed}: BrowsePanelProps) {
  const {animateNow, interpolate} = useSimpleAnimation(false, SLIDE);
  useEffect(() => animateNow(1), [animateNow]);

  // onClosed is handed to the animation instead of being called here, so the panel stays mounted
  // while it slides out.
  const close = () => animateNow(0, SLIDE, true, onClosed);
  // Opening waits for the next frame, so that closing is under way before the work of the chosen
  // row begins.
  const choose = ({open}: BrowseRow) => {
    close();
    requestAnimationFrame(open);
  };
  // Returning true marks the press as handled, so that it closes the panel and doesn't leave the
  // screen too.
  useBackPress(() => {
    close();
    return true;
  });

  return (
    <Animated.View style={[StyleSheet.absoluteFill, styles.layer, {top, opacity: interpolate([0, 1])}]}>
      <Pressable
        accessible={false}
        onPress={close}
        style={[StyleSheet.absoluteFill, BackgroundColor(SKColors.blackNoChange, 0.6)]}
      />
      <Animated.View style={[styles.panel, BackgroundColor(), {transform: [{translateY: interpolate([-ABOVE, 0])}]}]}>
        <ScrollView keyboardShouldPersistTaps="handled">
          {rows.map(row => (
            <ExhibitorBrowseByRow key={row.title} item={row} onPress={choose} />
          ))}
        </ScrollView>
      </Animated.View>
      <View pointerEvents="box-none" style={[CommonStyles.absoluteBottom, CommonStyles.alignCenter, styles.foot]}>
        <CustomButton
          accessibilityLabel={LanguageText.dynamic.kClose}
          onPress={close}
          style={[CommonStyles.flexCenter, styles.close, BackgroundColor()]}
        >
          <SKIcon icon={SKIconType.cross} size={SKFontSize.size18} color={SKColors.theme} />
        </CustomButton>
      </View>
    </Animated.View>
  );
}

const CLOSE = 48;

/**
 * The layer cuts off what lies outside it, so the panel doesn't cover the free part above while it
 * slides. The close button stands 48 from the bottom and is 48 high, hence the panel's margin of
 * twice CLOSE, plus m12 as a gap.
 */
const styles = StyleSheet.create({
  layer: {overflow: 'hidden'},
  panel: {
    flexShrink: 1,
    marginBottom: 2 * CLOSE + SKMargin.m12,
    paddingVertical: SKMargin.m8,
    borderBottomStartRadius: 16,
    borderBottomEndRadius: 16,
    overflow: 'hidden',
  },
  foot: {bottom: CLOSE},
  close: {width: CLOSE, height: CLOSE, borderRadius: CLOSE / 2},
});
