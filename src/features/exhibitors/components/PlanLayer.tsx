import {useMemo} from 'react';
import {StyleSheet} from 'react-native';
import Animated, {useAnimatedStyle} from 'react-native-reanimated';
import Svg, {G, Path, Text} from 'react-native-svg';

import {fontFamilyWithType} from '@/core/theme/fonts';
import {movingOften} from '@/platform/movingOften';
import {layersIn, type PlacedShape} from '../drawLocations';
import {onPlan, onScreen, type PlanLimits} from '../planMotion';
import {BEYOND, type DrawnPlace, type MovingPlace} from '../usePlanMotion';
import {PlanIcon} from './PlanIcon';

type PlanLayerProps = {shapes: readonly PlacedShape[]; limits: PlanLimits; place: DrawnPlace; moving: MovingPlace};

/**
 * The shapes around one place of the plan, drawn sharply for it. A phone draws them as a picture no larger than this
 * view, which is stretched while the plan moves; for the next place it is made anew.
 */
export function PlanLayer({shapes, limits, place, moving: {zoom, x, y}}: PlanLayerProps) {
  const {width, height} = limits.area;
  const [beyondX, beyondY] = [width * BEYOND, height * BEYOND];
  const layers = useMemo(() => {
    const start = onPlan(place, limits, {x: -beyondX, y: -beyondY});
    const end = onPlan(place, limits, {x: width + beyondX, y: height + beyondY});
    return layersIn(shapes, {left: start.x, top: start.y, right: end.x, bottom: end.y}, place);
  }, [shapes, limits, place, width, height, beyondX, beyondY]);

  const moved = useAnimatedStyle(() => {
    const growth = zoom.value / place.zoom;
    return {
      transform: [{translateX: x.value - place.x * growth}, {translateY: y.value - place.y * growth}, {scale: growth}],
    };
  });
  const origin = onScreen(place, limits, {x: 0, y: 0});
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
        </G>
      </Svg>
    </Animated.View>
  );
}

const styles = StyleSheet.create({layer: {position: 'absolute'}});
