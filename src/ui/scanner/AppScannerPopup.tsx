/*
 * Shows a heading, an optional description and a live camera in a sheet, and is done after a
 * single code. The reader inside may report a code again and again, so a flag lets just the first
 * report through; that one hides the sheet and then goes to the caller. The focus of the screen
 * decides whether the camera runs and is handed to `useAwake` as well.
 */
import {useRef} from 'react';
import {StyleSheet} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {useAwake} from '@/platform/useAwake';
import {Sheet} from '@/ui/popups/Sheet';
import {QRCodeScanner} from './QRCodeScanner';

export type ScannerPopupOptions = {title?: string; description?: string; onScan: (value: string) => void};

/** A sheet that reads one code. */
export function AppScannerPopup({title, description, onScan, modalId}: ScannerPopupOptions & {modalId?: string}) {
  const hasFocus = useScreenFocus();
  useAwake(hasFocus);
  // A ref changes at once, without waiting for a render, so a second report that comes before the
  // sheet is gone already finds it set.
  const isDone = useRef(false);
  const scan = (value: string) => {
    if (isDone.current) return;
    isDone.current = true;
    // Told to hide before the callback runs, so that whatever the callback opens is asked for
    // after this sheet was dismissed.
    ScreenOverlayManager.hide(modalId);
    onScan(value);
  };
  return (
    <Sheet>
      <SKTextLabel
        text={title || LanguageText.dynamic.kScanAQR}
        shouldParse
        fontSize={SKFontSize.size18}
        textAlign="center"
        style={styles.title}
      />
      {!!description && (
        <SKTextLabel
          text={description}
          shouldParse
          fontSize={SKFontSize.size12}
          textAlign="center"
          numberOfLines={2}
          style={CommonStyles.paddingHorizontal12}
        />
      )}
      <QRCodeScanner
        isActive={hasFocus}
        showFrame
        onScan={scan}
        style={[CommonStyles.borderRadiusStandard, CommonStyles.hideOverflow, styles.camera]}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  title: {margin: SKMargin.m16},
  camera: {width: 300, height: 300, alignSelf: 'center', marginVertical: SKMargin.m16},
});
