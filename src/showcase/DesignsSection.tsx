/*
 * Shows a sample design built from layer records and, on a touch, the picture made of it, so that
 * the two can be compared. The capture area around the layers returns an address, which is kept in
 * state and given to an image below. After that come QR cards in different states and one attendee
 * card for each template.
 */
import {useRef, useState} from 'react';
import {StyleSheet, useWindowDimensions} from 'react-native';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type DesignerElementRecord} from '@/core/records/designRecords';
import {fontFamilyWithType} from '@/core/theme/fonts';
import {SKMargin} from '@/core/theme/sizes';
import {AppImage} from '@/core/ui/AppImage';
import {SKButton} from '@/core/ui/SKButton';
import {AttendeeCard} from '@/features/profile/components/AttendeeCard';
import {QRCard} from '@/features/profile/components/QRCard';
import {attendeeCardTemplates} from '@/features/profile/promotionCards';
import {CaptureArea, type CaptureAreaRef} from '@/ui/capture/CaptureArea';
import {DesignedLayers} from '@/ui/designer/DesignedLayers';
import {ShowcaseCard} from './ShowcaseCard';

/**
 * Has the same 3:2 shape as the 900 × 600 picture and the image that shows it, so the drawing
 * isn't stretched.
 */
const canvas = {width: 300, height: 200, scale: 1};

/**
 * The id comes from the place, as in "20-20", so no two layers may begin at the same point. The
 * style is taken out of the other properties so that it joins the width and height instead of
 * replacing them.
 */
const layer = (
  htmlType: string,
  [x, y, width, height]: number[],
  {style, ...more}: Partial<DesignerElementRecord> = {},
): DesignerElementRecord => ({id: `${x}-${y}`, htmlType, x, y, style: {width, height, ...style}, ...more});

/**
 * A div carries its text in `name`, where textOf picks it up. The first has a font size of 80 in a
 * box 60 high together with fitcontent; the second goes without.
 */
const layers = [
  layer('image', [0, 0, 600, 400], {imageValue: 'morvella/2417/images/files/sponsors/turbine1.png'}),
  layer('shape', [20, 20, 160, 160], {shapeType: 'star', fillColor: '#FFC400', strokeColor: '#103040', strokeWidth: 2}),
  layer('shape', [420, 20, 160, 160], {shapeType: 'heart', fillColor: '#C9672E', opacity: 0.8}),
  layer('div', [200, 30, 200, 60], {
    name: 'Harbour Makers Forum',
    fitcontent: true,
    displayOrder: 1,
    style: {fontSize: 80, color: '#103040', fontFamily: fontFamilyWithType('bebas')},
  }),
  layer('div', [20, 300, 400, 80], {
    name: 'A text that keeps its size and takes the lines that it needs',
    displayOrder: 1,
    style: {fontSize: 28, color: '#103040', backgroundColor: '#FFFFFF', borderRadius: '12', textAlign: 'center'},
  }),
  layer('zoominout', [440, 240, 140, 140], {name: '#qr_code'}),
];

/**
 * Spread into each QR card. What is written after the spread wins, which is how the second card
 * loses its actionShow.
 */
const card = {width: 340, title: 'Personal QR Code', category: 'Visitor', actionShow: () => undefined};

/** Cards and badges, on screen and as the pictures that are made of them. */
export function DesignsSection() {
  // Follows a rotation or a resized window, and the attendee cards with it: their side is this
  // width less the margins on both sides.
  const {width} = useWindowDimensions();
  const area = useRef<CaptureAreaRef>(null);
  const [drawn, setDrawn] = useState<string>();
  const draw = async () => {
    // Takes the former picture away first, so whatever appears next is the new drawing.
    setDrawn(undefined);
    setDrawn(await area.current?.capture({name: 'design', format: 'png', size: {width: 900, height: 600}}));
  };
  return (
    <>
      <ShowcaseCard title="A design">
        <CaptureArea ref={area} style={canvas} testID="design">
          <DesignedLayers
            layers={layers}
            canvas={canvas}
            textOf={({name = ''}) => name}
            pictureOf={({imageValue}) => NetworkAPI.getImagePath(imageValue, 100)?.uri}
            codeOf={() => 'harbour-badge-9171'}
          />
        </CaptureArea>
        <SKButton text="Draw it with 900 × 600 pixels" onPress={draw} />
        {drawn !== undefined && (
          <AppImage source={{uri: drawn}} style={styles.drawn} accessibilityLabel="The drawing" />
        )}
      </ShowcaseCard>
      <QRCard {...card} show qr="harbour-badge-9171" name="Ana Ferreira" position="Water engineer" />
      <QRCard {...card} show qr="" actionShow={undefined} />
      <QRCard {...card} show={false} />
      {attendeeCardTemplates.map((_template, place) => (
        <AttendeeCard
          key={place}
          place={place}
          side={width - 2 * SKMargin.m16 - 2 * SKMargin.m12}
          shown={{name: true, designation: true, company: true, picture: true}}
        />
      ))}
    </>
  );
}

const styles = StyleSheet.create({drawn: {width: 300, height: 200}});
