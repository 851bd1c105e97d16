/*
 * The scanner is active only while the screen has focus and useScanner isn't waiting; the same
 * focus value also drives useAwake and useScanner, so all three change together.
 */
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {useAwake} from '@/platform/useAwake';
import {QRCodeScanner} from '@/ui/scanner/QRCodeScanner';
import {useScanner} from '../useScanner';

/** Reads codes and opens what they stand for. */
export function ScanQR() {
  const hasFocus = useScreenFocus();
  useAwake(hasFocus);
  const {isWaiting, scan} = useScanner(hasFocus);
  return <QRCodeScanner showFrame isActive={hasFocus && !isWaiting} onScan={scan} style={CommonStyles.flexOne} />;
}
