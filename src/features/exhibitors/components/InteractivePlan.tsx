/*
 * Shows a floor plan within a given area and keeps its layers together while it is moved and
 * enlarged. The shared values from usePlanMotion drive both picture layers through one animated
 * style, while the drawn place tells PlanLayer for which position to draw the shapes between them.
 * A tap goes from the area to plan coordinates and on to a shape; reveal goes the other way, from
 * a box of the plan to a rectangle in the window.
 */
import {type Ref, useImperativeHandle, useMemo} from 'react';
import {type LayoutRectangle, StyleSheet, View} from 'react-native';
import {GestureDetector} from 'react-native-gesture-handler';
import Animated, {useAnimatedStyle} from 'react-native-reanimated';
import {SafeAreaView} from 'react-native-safe-area-context';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {SKButton} from '@/core/ui/SKButton';
import {type Box, type PlacedShape, shapeAt} from '../drawLocations';
import {broughtIn, fitZoom, onPlan, onScreen, type PlanLimits} from '../planMotion';
import {usePlanMotion} from '../usePlanMotion';
import {PlanLayer} from './PlanLayer';
import {PlanPicture} from './PlanPicture';

export type InteractivePlanRef = {
  /** Brings a box of the plan into view, and tells where in the window it then stands. */
  reveal(box: Box, onShown: (place: LayoutRectangle) => void): void;
};

type InteractivePlanProps = {
  ref: Ref<InteractivePlanRef>;
  area: {width: number; height: number};
  plan: {width: number; height: number};
  /** The server's path of the floor plan itself. */
  picture: string;
  shapes: readonly PlacedShape[];
  /** Stays framed, so that it is found again. */
  marked?: Box;
  hasKeys: boolean;
  onPress: (index: number, point: LayoutRectangle) => void;
};

/** Room between what was looked for and the edge of the area. */
const MARGIN = 24;

const pointAt = (x: number, y: number): LayoutRectangle => ({x, y, width: 0, height: 0});

/** A floor plan that can be moved, enlarged and touched. It begins as a whole. */
export function InteractivePlan({ref, area, plan, picture, shapes, marked, hasKeys, onPress}: InteractivePlanProps) {
  // Kept by the identity of area and plan, because PlanLayer picks its shapes anew for each new
  // limits object.
  const limits = useMemo((): PlanLimits => ({area, plan, minScale: fitZoom(area, plan)}), [area, plan]);
  const {view, gesture, moving, drawn, place, goTo, zoomIn, zoomOut} = usePlanMotion({
    limits,
    hasKeys,
    // place comes from the same call that receives this handler, so it can be used only once the
    // hook has returned. A tap that meets no shape does nothing.
    onTap(inArea, inWindow) {
      const {x, y} = onPlan(place(), limits, inArea);
      const touched = shapeAt(shapes, x, y);
      if (touched) onPress(touched.index, pointAt(inWindow.x, inWindow.y));
    },
  });
  const {zoom, x, y} = moving;
  const moved = useAnimatedStyle(() => ({
    transform: [{translateX: x.value}, {translateY: y.value}, {scale: zoom.value}],
  }));

  // Without a dependency list the handle is renewed at each render, so reveal sees the current
  // limits and area.
  useImperativeHandle(ref, () => ({
    reveal(box, onShown) {
      const target = broughtIn(place(), limits, box, MARGIN);
      goTo(target);
      // Reckoned from the target, not from the current place, so the answer fits where the box
      // ends up even while the plan still moves. A box 100 wide at a target zoom of 0.5 is told as
      // 50 wide.
      const start = onScreen(target, limits, {x: box.left, y: box.top});
      const width = (box.right - box.left) * target.zoom;
      const height = (box.bottom - box.top) * target.zoom;
      // The measured corner of the view turns area coordinates into window ones. In an area 600
      // high, a box 200 high at zoom 2 takes 400, more than 300, so only its centre is told, as a
      // point.
      view.current?.measureInWindow((left, top) => {
        const [x, y] = [left + start.x, top + start.y];
        // Beside one that fills the screen there is no room to tell about it.
        onShown(height > area.height / 2 ? pointAt(x + width / 2, y + height / 2) : {x, y, width, height});
      });
    },
  }));

  const button = [CommonStyles.shadow, styles.button];
  // Later children lie on top: plan picture, drawn shapes, pictures of shapes. The key mounts a
  // new PlanLayer for each new drawn place. The buttons stand outside the detector, and box-none
  // lets touches between them reach the plan.
  return (
    <>
      <GestureDetector gesture={gesture} touchAction="none">
        <View ref={view} collapsable={false} style={[area, CommonStyles.flexCenter]}>
          <Animated.View style={[styles.plan, plan, BackgroundColor(SKColors.whiteNoChange), moved]}>
            {picture !== '' && (
              <AppImage source={NetworkAPI.getFilePath(picture)} isStatic style={StyleSheet.absoluteFill} />
            )}
          </Animated.View>
          <PlanLayer
            key={Object.values(drawn).join()}
            shapes={shapes}
            marked={marked}
            limits={limits}
            place={drawn}
            moving={moving}
          />
          <View pointerEvents="none" style={[StyleSheet.absoluteFill, CommonStyles.flexCenter]}>
            <Animated.View style={[styles.plan, plan, moved]}>
              {shapes.map(shape => shape.picture && <PlanPicture key={shape.index} {...shape.picture} />)}
            </Animated.View>
          </View>
        </View>
      </GestureDetector>
      <SafeAreaView edges={['bottom']} pointerEvents="box-none" style={[CommonStyles.absoluteBottom, styles.foot]}>
        <SKButton type="secondary" text="-" fontSize={SKFontSize.size20} onPress={zoomOut} style={button} />
        <SKButton type="secondary" text="+" fontSize={SKFontSize.size20} onPress={zoomIn} style={button} />
      </SafeAreaView>
    </>
  );
}

const styles = StyleSheet.create({
  // The plan itself is never mirrored.
  plan: {flexShrink: 0, direction: 'ltr'},
  foot: {flexDirection: 'row', justifyContent: 'center', gap: SKMargin.m12, paddingBottom: SKMargin.m16},
  button: {width: 56, paddingHorizontal: 0},
});
