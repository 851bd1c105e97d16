/*
 * Switches between a start button and an open DoorScanner with a close button under it. Everything
 * but isFast goes straight on to DoorScanner, which is given the visible attendees to choose from
 * and the caller's callbacks.
 */
import {useState} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {DoorScanner} from '@/features/kiosk/components/DoorScanner';
import {hideKeyboard} from '@/platform/keyboard';
import {selAllVisibleAttendees} from '@/state/appAttendees/appAttendeesSelectors';

type SessionScannerProps = {
  /** It takes nearly the whole screen, and is open at once. */
  isFast: boolean;
  onScan: (code: string) => void;
  isWaiting: boolean;
  onChoose: (appuserid: number) => void;
};

const MOST_FOUND = 30;

/** The scanner of a session's door, which can be put away. */
export function SessionScanner({isFast, ...door}: SessionScannerProps) {
  // In a window 800 high the fast scanner takes 550, the other min(420, 400) = 400; from 840 on
  // the other stays at 420.
  const {height} = useWindowDimensions();
  // isFast counts only for the first render: a later change alters the height but neither opens
  // nor closes the scanner.
  const [scannerOpen, setOpen] = useState(isFast);
  const {kStartQRScanText, kCloseScanner} = LanguageText.dynamic;
  if (!scannerOpen) {
    return <SKButton icon={SKIconType.qr} text={kStartQRScanText} onPress={() => setOpen(true)} style={styles.start} />;
  }
  // Closing unmounts DoorScanner, so a keyboard opened in it is put away first.
  const close = () => {
    hideKeyboard();
    setOpen(false);
  };
  return (
    <View style={{height: isFast ? height - 250 : Math.min(420, height / 2)}}>
      <DoorScanner selectPeople={selAllVisibleAttendees} limit={MOST_FOUND} {...door} />
      <SKButton
        text={kCloseScanner}
        txtStyle={TextColor(SKColors.whiteNoChange)}
        onPress={close}
        style={[CommonStyles.noMargin, styles.close, BackgroundColor(SKColors.red300)]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  start: {margin: SKMargin.m16, marginBottom: 0},
  close: {borderRadius: 0},
});
