/*
 * Draws one shape of a design as SVG, from the template that the layer's `shapeType` selects,
 * stretched over a box the caller has already worked out in points. A missing or unknown type
 * draws nothing.
 */
import {View} from 'react-native';
import Svg, {Circle, Path} from 'react-native-svg';

import {type DesignerElementRecord} from '@/core/records/designRecords';
import {templateShapes} from '@/ui/text/templateShapes';
import {type LayerBox} from './layerGeometry';

/** Stretched over its box, with an outline that keeps its width and lies inside. */
export function LayerShape({layer, box}: {layer: DesignerElementRecord; box: LayerBox}) {
  const shape = templateShapes[layer.shapeType ?? ''];
  if (!shape) return null;
  const {fillColor = '#000000', strokeColor = 'transparent', strokeWidth = 0, opacity = 1} = layer;
  const {x, y, w, h} = shape.vb;
  // Half of an outline falls outside its path, so the view box grows by that half, turned into
  // template units: a stroke of 4 on a box 100 wide with a template 50 wide gives 2 * 50 / 100 = 1
  // unit on each side. A box without a width gets 0 instead of a division by zero.
  const dx = box.width > 0 ? ((strokeWidth / 2) * w) / box.width : 0;
  const dy = box.height > 0 ? ((strokeWidth / 2) * h) / box.height : 0;
  const look = {
    fill: fillColor,
    stroke: strokeColor,
    strokeWidth,
    opacity,
    vectorEffect: 'non-scaling-stroke',
  } as const;
  return (
    <View style={box}>
      <Svg
        width={box.width}
        height={box.height}
        viewBox={`${x - dx} ${y - dy} ${w + 2 * dx} ${h + 2 * dy}`}
        preserveAspectRatio="none"
      >
        {shape.type === 'circle' ? (
          <Circle cx={shape.cx} cy={shape.cy} r={shape.r} {...look} />
        ) : (
          <Path d={shape.d} {...look} />
        )}
      </Svg>
    </View>
  );
}
