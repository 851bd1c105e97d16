/*
 * Draws a glowing frame that changes its colour, around its children or around a box of a given
 * size, and lets a band of light run over the content. Shared values carry the movement: `border`
 * fades the rings in and out, `glow` drives the wide light behind them, and `pulse` and `hue`
 * change their strength and colour. One effect starts and stops these, and each ring reads them in
 * its own animated style. The band keeps values of its own and starts when its trigger changes.
 * Nothing of this is drawn until a size is given or measured.
 */
import {LinearGradient} from 'expo-linear-gradient';
import {type ReactNode, useEffect, useState} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  interpolateColor,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

type SiriAnimatedBorderProps = {
  isActive: boolean;
  /** Size of the content; without it the border measures its own frame. */
  width?: number;
  height?: number;
  /**
   * Besides insetting the content, this sets how thick the rings are.
   */
  borderWidth?: number;
  borderRadius?: number;
  /** A band of light runs over the content at each change. */
  scanSweepTrigger?: unknown;
  scanSweepDuration?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

const HUES = ['#30d5c8', '#007aff', '#af52de'];

const SWEEP_COLOURS = [
  'rgba(255,255,255,0)',
  'rgba(255,255,255,0.25)',
  'rgba(48,213,200,0.85)',
  'rgba(0,122,255,0.9)',
  'rgba(0,122,255,0.35)',
  'rgba(255,255,255,0)',
] as const;
/**
 * Each place belongs to the colour at the same index above, so the two lists must stay equally
 * long and the places must rise.
 */
const SWEEP_PLACES = [0, 0.22, 0.45, 0.62, 0.82, 1] as const;

/** From the innermost: how far each ring reaches out, its width, and its opacity at rest and at the pulse's height. */
const rings = [
  {reach: 0, least: 5, share: 1.25, opacity: 0.9, pulse: 0.55, shines: true},
  {reach: 12, least: 4, share: 1.8, opacity: 0.62, pulse: 0.38, shines: false},
  {reach: 22, least: 3, share: 2.2, opacity: 0.35, pulse: 0.25, shines: false},
];

/** A border that glows and changes its colour while it is active. */
export function SiriAnimatedBorder({
  isActive,
  width = 0,
  height = 0,
  borderWidth = 8,
  borderRadius = 16,
  scanSweepTrigger,
  scanSweepDuration = 850,
  style,
  children,
}: SiriAnimatedBorderProps) {
  const [measured, setMeasured] = useState({width: 0, height: 0});
  // Both have to be given; with only one of them the measured frame is used.
  const isGiven = width > 0 && height > 0;
  // A given size is that of the content, so the border is added on both sides: a width of 300 with
  // a border of 25 makes 350. A measured frame already includes it.
  const outer = isGiven ? {width: width + 2 * borderWidth, height: height + 2 * borderWidth} : measured;
  const isReady = outer.width > 0 && outer.height > 0;
  const isGlowing = isActive && isReady;

  const border = useSharedValue(0);
  const glow = useSharedValue(0);
  const pulse = useSharedValue(0);
  const hue = useSharedValue(0);

  useEffect(() => {
    const values = [border, glow, pulse, hue];
    values.forEach(cancelAnimation);
    if (isGlowing) {
      border.value = withTiming(1, {duration: 600});
      glow.value = withRepeat(withSequence(withTiming(1, {duration: 1200}), withTiming(0.72, {duration: 1200})), -1);
      pulse.value = withRepeat(withSequence(withTiming(1, {duration: 1100}), withTiming(0.4, {duration: 1100})), -1);
      // Each round of the loop starts again from the value held when it began, so without this a
      // loop begun at 0.6 would run through only the last part of the colours.
      hue.value = 0;
      hue.value = withRepeat(withTiming(1, {duration: 2600, easing: Easing.linear}), -1);
    } else {
      // The hue is left where it stopped, so the rings keep their last colour while they fade.
      border.value = withTiming(0, {duration: 400});
      glow.value = withTiming(0, {duration: 400});
      pulse.value = withTiming(0, {duration: 250});
    }
    // The loops have no end of their own, so they are stopped here before each new run and on
    // unmount.
    return () => values.forEach(cancelAnimation);
  }, [border, glow, pulse, hue, isGlowing]);

  const glowing = useAnimatedStyle(() => ({opacity: glow.value}));
  // Negative offsets put a layer outside the frame, and the radius grows by the same amount to
  // keep the corners in line. With a radius of 16, a reach of 12 gives a radius of 28.
  const around = (reach: number) => ({
    top: -reach,
    bottom: -reach,
    start: -reach,
    end: -reach,
    borderRadius: borderRadius + reach,
  });

  return (
    <View
      style={[styles.frame, style, isGiven && outer]}
      onLayout={({nativeEvent: {layout}}) => setMeasured({width: layout.width, height: layout.height})}
    >
      {isReady && (
        <>
          <Animated.View style={[styles.layer, styles.glow, around(32), glowing]} />
          {rings.map(ring => (
            <Ring
              key={ring.reach}
              {...ring}
              width={Math.max(ring.least, ring.share * borderWidth)}
              values={{border, pulse, hue}}
              style={around(ring.reach)}
            />
          ))}
        </>
      )}
      <View style={[styles.content, {margin: borderWidth, borderRadius: Math.max(0, borderRadius - borderWidth)}]}>
        {children}
        {isReady && (
          <Sweep
            height={outer.height}
            trigger={isGlowing ? scanSweepTrigger : undefined}
            duration={scanSweepDuration}
          />
        )}
      </View>
    </View>
  );
}

type RingProps = {
  /**
   * Worked out by the parent from the border: with a border of 8 the innermost ring gets 1.25
   * times 8, which is 10.
   */
  width: number;
  opacity: number;
  pulse: number;
  shines: boolean;
  values: Record<'border' | 'pulse' | 'hue', SharedValue<number>>;
  style: ViewStyle;
};

function Ring({width, opacity, pulse, shines, values, style}: RingProps) {
  const look = useAnimatedStyle(() => {
    const colour = interpolateColor(values.hue.value, [0, 0.5, 1], HUES);
    // `border` multiplies the whole sum, so at 0 the ring is gone whatever the pulse does. The
    // innermost one reaches 0.9 + 0.55 = 1.45 at the height of the pulse, which is cut to 1.
    return {
      opacity: Math.min(1, (opacity + pulse * values.pulse.value) * values.border.value),
      borderColor: colour,
      ...(shines && {shadowColor: colour}),
    };
  });
  return <Animated.View style={[styles.layer, style, {borderWidth: width}, shines && styles.shine, look]} />;
}

type SweepProps = {height: number; trigger: unknown; duration: number};

/** A band of light that runs up over the content, from below its lower edge to above its upper one. */
function Sweep({height, trigger, duration}: SweepProps) {
  // A fifth of the height, but at least 64: a height of 350 gives 70, one of 200 gives 64.
  const band = Math.max(64, Math.round(0.2 * height));
  const offset = useSharedValue(0);
  const opacity = useSharedValue(0);

  useEffect(() => {
    // The trigger goes missing when the glow ends; a run already under way is not cancelled and
    // plays out. When the glow returns, so does the trigger, and that change starts the band
    // again.
    if (trigger === undefined || trigger === null) return;
    // Starts below the content and ends above it, where the content's clipping hides it. With a
    // height of 350 the band runs from 420 to -70.
    offset.value = height + band;
    offset.value = withTiming(-band, {duration, easing: Easing.out(Easing.cubic)});
    opacity.value = 0;
    // The light is out again at half the run: for 850 ms it rises for 187 and falls for 238, 425
    // in all. By then the easing has carried the band seven eighths of its way.
    opacity.value = withSequence(
      withTiming(1, {duration: Math.round(0.22 * duration)}),
      withTiming(0, {duration: Math.round(0.28 * duration)}),
    );
  }, [offset, opacity, trigger, height, band, duration]);

  const moved = useAnimatedStyle(() => ({opacity: opacity.value, transform: [{translateY: offset.value}]}));
  return (
    <Animated.View style={[styles.layer, styles.sweep, {height: band}, moved]}>
      <LinearGradient
        colors={SWEEP_COLOURS}
        locations={SWEEP_PLACES}
        start={{x: 0, y: 1}}
        end={{x: 0, y: 0}}
        style={StyleSheet.absoluteFill}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  frame: {pointerEvents: 'box-none'},
  layer: {position: 'absolute', pointerEvents: 'none'},
  glow: {backgroundColor: 'rgba(48,213,200,0.52)'},
  shine: {shadowRadius: 32, shadowOpacity: 1, shadowOffset: {width: 0, height: 0}},
  content: {flex: 1, overflow: 'hidden', pointerEvents: 'box-none'},
  sweep: {start: 0, end: 0, top: 0},
});
