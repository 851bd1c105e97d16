import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {useAwake} from '@/platform/useAwake';
import {QRCodeScanner} from '@/ui/scanner/QRCodeScanner';
import {useScanner} from '../useScanner';

/** Reads codes and opens what they stand for. */
export function ScanQR() {
  const hasFocus = useScreenFocus();
  useAwake(hasFocus);
  const {isArmed, scan} = useScanner();
  return <QRCodeScanner showFrame isActive={isArmed && hasFocus} onScan={scan} style={CommonStyles.flexOne} />;
}
