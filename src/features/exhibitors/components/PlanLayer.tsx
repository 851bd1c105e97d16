/*
 * Draws the shapes of a plan as SVG for one fixed place and carries the finished drawing along
 * while the plan moves on. The drawing covers the area and a margin around it, so that short moves
 * do not uncover its edge. Two steps work together: the matrix sets the shapes where they belong
 * at the drawn place, and the animated style adds only the difference between that place and the
 * moving one.
 */
import {useMemo} from 'react';
import {StyleSheet} from 'react-native';
import Animated, {useAnimatedStyle} from 'react-native-reanimated';
import Svg, {G, Path, Rect, Text} from 'react-native-svg';

import {fontFamilyWithType} from '@/core/theme/fonts';
import {colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {movingOften} from '@/platform/movingOften';
import {type Box, layersIn, type PlacedShape} from '../drawLocations';
import {onPlan, onScreen, type PlanLimits} from '../planMotion';
import {BEYOND, type DrawnPlace, type MovingPlace} from '../usePlanMotion';
import {PlanIcon} from './PlanIcon';

type PlanLayerProps = {
  shapes: readonly PlacedShape[];
  marked?: Box;
  limits: PlanLimits;
  place: DrawnPlace;
  moving: MovingPlace;
};

/**
 * The shapes around one place of the plan, drawn sharply for it. A phone draws them as a picture no larger than this
 * view, which is stretched while the plan moves; for the next place it is made anew.
 */
export function PlanLayer({shapes, marked, limits, place, moving: {zoom, x, y}}: PlanLayerProps) {
  const {width, height} = limits.area;
  const [beyondX, beyondY] = [width * BEYOND, height * BEYOND];
  // Two opposite corners of the area, widened by the margin, are turned into plan coordinates, and
  // only the shapes for that box are asked for. The moving values are no dependency, so a move
  // costs no new choice.
  const layers = useMemo(() => {
    const start = onPlan(place, limits, {x: -beyondX, y: -beyondY});
    const end = onPlan(place, limits, {x: width + beyondX, y: height + beyondY});
    return layersIn(shapes, {left: start.x, top: start.y, right: end.x, bottom: end.y}, place);
  }, [shapes, limits, place, width, height, beyondX, beyondY]);

  const moved = useAnimatedStyle(() => {
    // Scaling by growth also shifts the drawn offset, which is therefore taken off. Drawn at zoom
    // 1 and x 40, now at zoom 2 and x 100: growth is 2 and translateX 100 - 80 = 20, so the old
    // offset lands at 40 * 2 + 20 = 100. At the drawn place itself nothing changes. This needs
    // equal margins on opposite sides, which keep the centre of the layer on that of the area.
    const growth = zoom.value / place.zoom;
    return {
      transform: [{translateX: x.value - place.x * growth}, {translateY: y.value - place.y * growth}, {scale: growth}],
    };
  });
  const origin = onScreen(place, limits, {x: 0, y: 0});
  // The drawing begins one margin left of and above the area, hence the margin added to the plan's
  // origin.
  const matrix = `matrix(${place.zoom} 0 0 ${place.zoom} ${origin.x + beyondX} ${origin.y + beyondY})`;

  return (
    <Animated.View
      pointerEvents="none"
      style={[styles.layer, {top: -beyondY, bottom: -beyondY, left: -beyondX, right: -beyondX}, movingOften, moved]}
    >
      <Svg width={width + 2 * beyondX} height={height + 2 * beyondY}>
        <G transform={matrix}>
          {layers.map(({paths, icons, texts}, layer) => (
            <G key={layer}>
              {paths.map(({look, path}, index) => (
                <Path key={index} d={path} {...look} fill={look.fill ?? 'none'} />
              ))}
              {icons.map((icon, index) => (
                <PlanIcon key={index} {...icon} />
              ))}
              {texts.map(({text, at: [left, top], angle, size, color, opacity, isCentred, family, weight}, index) => (
                <Text
                  key={index}
                  x={left}
                  y={top}
                  transform={angle ? `rotate(${angle} ${left} ${top})` : undefined}
                  fontSize={size}
                  fontFamily={family || fontFamilyWithType('default', 'medium')}
                  fontWeight={weight}
                  fill={color}
                  opacity={opacity}
                  textAnchor={isCentred ? 'middle' : 'start'}
                >
                  {text}
                </Text>
              ))}
            </G>
          ))}
          {marked && <Mark {...marked} zoom={place.zoom} />}
        </G>
      </Svg>
    </Animated.View>
  );
}

/** A frame around a box of the plan, as broad at every zoom. */
function Mark({left, top, right, bottom, zoom}: Box & {zoom: number}) {
  // Divided by zoom because the matrix multiplies it again: at zoom 4 the gap is 0.5 on the plan
  // and 2 on the screen. The white line, 6 broad, lies under the red one of 3 and shows 1.5 on
  // either side.
  const gap = 2 / zoom;
  const frame = {
    x: left - gap,
    y: top - gap,
    width: right - left + 2 * gap,
    height: bottom - top + 2 * gap,
    rx: gap,
    fill: 'none',
  };
  return (
    <>
      <Rect {...frame} stroke={colorWithOpacity(SKColors.whiteNoChange)} strokeWidth={6 / zoom} />
      <Rect {...frame} stroke={colorWithOpacity(SKColors.red200)} strokeWidth={3 / zoom} />
    </>
  );
}

const styles = StyleSheet.create({layer: {position: 'absolute'}});
