import {useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {useAppSelector} from '@/state/hooks';
import {QRCodeScanner} from '@/ui/scanner/QRCodeScanner';

/** Smaller than this there is nothing to see. */
const LEAST = 5;

/** The camera that reads the codes of those who come, at most as large as the organisers want it. */
export function DeskScanner({onScan}: {onScan: (code: string) => void}) {
  const isFocused = useScreenFocus();
  const {disableScan, rearcamera} = useAppSelector(state => state.appSettings.printerSettings);
  const settings = useAppSelector(state => state.appOther.kiosksettings);
  const [area, setArea] = useState({width: 0, height: 0});
  const width = Math.min(Number(settings?.scanner_width) || area.width, area.width);
  const height = Math.min(Number(settings?.scanner_height) || area.height, area.height);
  return (
    <View
      onLayout={({nativeEvent: {layout}}) => setArea({width: layout.width, height: layout.height})}
      style={[StyleSheet.absoluteFill, CommonStyles.flexCenter]}
    >
      {!disableScan && width > LEAST && height > LEAST && (
        <QRCodeScanner
          // It runs on while a badge is made: a camera that is switched on and off for each person stops some day.
          isActive={isFocused}
          onScan={onScan}
          showFrame={width > area.width / 2}
          cameraType={rearcamera ? 'back' : 'front'}
          disableFlip
          style={[{width, height}, width < area.width && styles.window]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({window: {borderRadius: 20}});
