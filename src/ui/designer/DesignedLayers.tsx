import {Fragment} from 'react';
import {PixelRatio, StyleSheet, View} from 'react-native';

import {type DesignerElementRecord} from '@/core/records/designRecords';
import {AppImage} from '@/core/ui/AppImage';
import {QRCode} from '@/ui/codes/QRCode';
import {SKAutoFitText} from '@/ui/text/SKAutoFitText';
import {type Canvas, layerBox, pictureRadius, textStyle} from './layerGeometry';
import {LayerShape} from './LayerShape';

type DesignedLayersProps = {
  layers: readonly DesignerElementRecord[];
  canvas: Canvas;
  /** Families of the fonts that were loaded for single layers, by their ids. */
  fonts?: Partial<Record<string, string>>;
  textOf: (layer: DesignerElementRecord) => string;
  /** An address, or nothing where there is no picture. */
  pictureOf: (layer: DesignerElementRecord) => string | undefined;
  /** What the QR code of this layer says. */
  codeOf: (layer: DesignerElementRecord) => string | null | undefined;
  errorLevel?: 'L' | 'M';
  /** Kept free on both sides of a text that is as wide as the design. */
  edge?: number;
};

/** Draws what the organisers have designed, the same on screen and in a `CaptureArea`. */
export function DesignedLayers({layers, canvas, ...contents}: DesignedLayersProps) {
  return (
    // A design looks the same in every language.
    <View style={[styles.canvas, {width: canvas.width, height: canvas.height}]}>
      {layers.map((layer, place) => (
        <Fragment key={place}>{!layer.hidden && <Layer layer={layer} canvas={canvas} {...contents} />}</Fragment>
      ))}
    </View>
  );
}

type LayerProps = Omit<DesignedLayersProps, 'layers'> & {layer: DesignerElementRecord};

function Layer({layer, canvas, fonts, textOf, pictureOf, codeOf, errorLevel = 'L', edge = 0}: LayerProps) {
  const box = layerBox(layer, canvas);
  switch (layer.htmlType) {
    case 'div':
    case 'input': {
      const {width, height, ...place} = box;
      const ownFont = fonts?.[layer.id];
      const inset = typeof layer.style.width === 'number' ? 0 : edge;
      const style = textStyle(layer, canvas);
      return (
        <SKAutoFitText
          allowFontScaling={false}
          width={width - 2 * inset}
          height={height}
          fontSize={style.fontSize}
          minimumFontScale={layer.fitcontent ? 0.1 : 1}
          style={[
            {...place, left: place.left + inset, width: width - 2 * inset},
            style,
            // The file of a font has its weight and its slant already; asked for either, a phone would take another font.
            ownFont ? {fontFamily: ownFont, fontWeight: 'normal', fontStyle: 'normal'} : undefined,
          ]}
        >
          {textOf(layer)}
        </SKAutoFitText>
      );
    }
    case 'image': {
      const uri = pictureOf(layer);
      if (!uri) return null;
      return (
        <AppImage
          source={{uri}}
          resizeMode="stretch"
          showPlaceholder={false}
          noRetry
          style={[box, {borderRadius: pictureRadius(layer, canvas)}]}
        />
      );
    }
    case 'zoominout': {
      const value = codeOf(layer);
      if (!value) return null;
      const {color, backgroundColor} = layer.style;
      return (
        <View style={box}>
          <QRCode
            value={value}
            size={box.width}
            color={color}
            backgroundColor={backgroundColor}
            quietZone={Math.round(2 * PixelRatio.get())}
            errorLevel={errorLevel}
          />
        </View>
      );
    }
    case 'shape':
      return <LayerShape layer={layer} box={box} />;
    default:
      return null;
  }
}

const styles = StyleSheet.create({canvas: {direction: 'ltr', overflow: 'hidden'}});
