import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {AppScannerPopup, type ScannerPopupOptions} from './AppScannerPopup';

/** Reads one code in a sheet that closes itself. */
export function showQRScannerPopup(options: ScannerPopupOptions): void {
  ScreenOverlayManager.showCustomComponent(AppScannerPopup, options, true, {
    backOpacity: 0.8,
    avoidKeyboard: true,
    keyboardOffset: 35,
    label: options.title,
  });
}
