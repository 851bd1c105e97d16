/*
 * Shows a floor plan in an overlay and moves it with wheel events made by the page itself.
 * showPlan opens the overlay, either with a thousand booths or with the picture alone, and
 * movePlan then looks that overlay up in the document and turns the wheel once per call. So the
 * overlay has to be open before the first movePlan.
 */
import {View} from 'react-native';

import {type MapLocationRecord} from '@/core/records/contentRecords';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {InteractivePlan} from '@/features/exhibitors/components/InteractivePlan';
import {drawLocations, type PlacedShape} from '@/features/exhibitors/drawLocations';

/**
 * Booths in a row: a thousand fill 25 rows, and the last booth ends at 1046 by 702, just inside
 * the plan of 1080 by 720.
 */
const ROW = 40;
const size = {width: 1080, height: 720, ratio: 1, divisor: 1};
const area = {width: 390, height: 600};

/** A thousand booths in six colours, each with its number. */
const locations = Array.from({length: 1000}, (_none, place): MapLocationRecord => ({
  shape: 'rectangle',
  location_x: 10 + (place % ROW) * 26,
  location_y: 10 + Math.floor(place / ROW) * 28,
  location_width: 22,
  location_height: 20,
  color: ['#9CC5D6', '#E8C99B', '#B8D8BA', '#D9B8C4', '#C5BFE0', '#E0D6BF'][place % 6],
  boothno: `${place}`,
  properties: {fontsize: 9, fontcolor: '#103040', opacity: 0.9},
}));

function Plan({shapes}: {shapes: PlacedShape[]}) {
  return (
    <View style={[area, {overflow: 'hidden'}]}>
      <InteractivePlan
        ref={null}
        area={area}
        plan={size}
        picture="morvella/2417/images/plan.png"
        shapes={shapes}
        hasKeys={false}
        onPress={() => undefined}
      />
    </View>
  );
}

export const showPlan = (hasBooths: boolean) =>
  ScreenOverlayManager.showCustomComponent(Plan, {shapes: hasBooths ? drawLocations(locations, size, true) : []});

/** One turn of the wheel at a place that wanders: into the plan for a second, and out again. */
export function movePlan(time: number): void {
  const frame = document.querySelector('[role=dialog]')?.getBoundingClientRect();
  if (!frame) throw new Error('No plan is shown');
  const x = frame.left + frame.width * (0.5 + 0.4 * Math.sin(time / 500));
  const y = frame.top + frame.height / 2;
  // Sent to whatever element lies at the point, so it must bubble to reach a listener on a parent.
  const turn = {deltaY: time % 2000 < 1000 ? -20 : 20, clientX: x, clientY: y, bubbles: true, cancelable: true};
  document.elementFromPoint(x, y)?.dispatchEvent(new WheelEvent('wheel', turn));
}
