import {useEffect, useEffectEvent, useRef} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';

import {pause} from '@/core/common/pause';
import {type KioskBadgeData} from '@/core/records/badgeRecords';
import {type DesignerElementRecord} from '@/core/records/designRecords';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {useAppSelector} from '@/state/hooks';
import {CaptureArea, type CaptureAreaRef} from '@/ui/capture/CaptureArea';
import {DesignedLayers} from '@/ui/designer/DesignedLayers';
import {calculateCanvas} from '../calculateCanvas';
import {fillBadgePlaceholder} from '../fillBadgePlaceholder';
import {portraitOf} from '../portraitOf';

/** A picture that takes longer is missing on the badge: people are waiting. */
const PICTURE_LIMIT = 2000;
/** What has just come still has to be painted. */
const PAINTING = 100;

type BadgeDrawingProps = {
  badgeData: KioskBadgeData;
  /** Gives the drawing's address, or nothing when there is none. */
  onDrawn: (picture: string | undefined) => void;
};

const inline = (picture: string | undefined) => (picture ? `data:image/png;base64,${picture}` : undefined);

/** Draws a badge behind everything else and turns it into the picture that is printed. Give each badge its own `key`. */
export function BadgeDrawing({badgeData, onDrawn}: BadgeDrawingProps) {
  const {userData, userResponses, templateData, fontList, twosided, twosidedreverse} = badgeData;
  const hasPictures = useAppSelector(state => Boolean(state.appOther.isKioskProfileImagesOffline));
  const printer = useAppSelector(state => state.appSettings.printerSettings);
  const room = useWindowDimensions();
  const area = useRef<CaptureAreaRef>(null);
  const size = calculateCanvas(badgeData, printer, room);

  const captureBadge = useEffectEvent(async () => {
    await pause(PAINTING);
    const options = {size: size?.picture, format: 'png', name: 'badge'} as const;
    onDrawn(size && (await area.current?.capture(options, PICTURE_LIMIT)));
  });
  const giveUp = useEffectEvent(() => onDrawn(undefined));
  useEffect(() => {
    void captureBadge();
    return () => giveUp();
  }, []);

  if (!size) return null;
  const pictureOf = ({name, imageValue}: DesignerElementRecord) => {
    if (name === '#event_logo') return inline(userData.eventicon);
    return name === '#profil_logo' ? portraitOf(userData.userimage, hasPictures) : inline(imageValue);
  };
  const codeOf = ({name}: DesignerElementRecord) => {
    if (name === '#qr_code') return userData.userqrstring;
    return name === '#external_qr_code' ? userData.externalqr : undefined;
  };
  // One side of a folded badge stands on its head, so that both can be read when it hangs.
  const turns = twosided ? [!twosidedreverse, twosidedreverse] : [false];
  return (
    <View pointerEvents="none" aria-hidden importantForAccessibility="no-hide-descendants" style={styles.behind}>
      <CaptureArea ref={area} style={[styles.area, size.box, BackgroundColor(SKColors.whiteNoChange)]}>
        <View style={[size.sheet, {transform: [{rotate: `${size.degrees}deg`}]}]}>
          {turns.map((isTurned, side) => (
            <View key={side} style={isTurned && styles.turned}>
              <DesignedLayers
                layers={templateData}
                canvas={size.canvas}
                fonts={fontList}
                edge={4}
                textOf={layer => fillBadgePlaceholder(layer, userData, userResponses)}
                pictureOf={pictureOf}
                codeOf={codeOf}
              />
            </View>
          ))}
        </View>
      </CaptureArea>
    </View>
  );
}

const styles = StyleSheet.create({
  behind: {position: 'absolute', left: 0, top: 0, zIndex: -1},
  area: {alignItems: 'center', justifyContent: 'center', overflow: 'hidden', borderRadius: 4},
  turned: {transform: [{rotate: '180deg'}]},
});
