import {useContext} from 'react';
import {StyleSheet} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {AttendeeSearch} from './components/AttendeeSearch';
import {BadgeDrawing} from './components/BadgeDrawing';
import {BadgePreview} from './components/BadgePreview';
import {BadgePrinted} from './components/BadgePrinted';
import {BusyNote} from './components/BusyNote';
import {DeskGestures} from './components/DeskGestures';
import {DeskScanner} from './components/DeskScanner';
import {KioskGround} from './components/KioskGround';
import {KioskSplash} from './components/KioskSplash';
import {KioskStart} from './components/KioskStart';
import {PrinterStatus} from './components/PrinterStatus';
import {KioskPrintState} from './KioskPrintState';
import {useKioskScan} from './useKioskScan';

/** The desk at the door: people show a code or type their name, and get their badge. */
export function KioskScan() {
  useContext(ThemeContext);
  const {printState, badge, drawing, splash, note, isOnline, ...desk} = useKioskScan();
  const {kPreparingBadge} = LanguageText.dynamic;
  if (splash) return <KioskSplash isFullSync={splash === 'full'} onClose={desk.closeSplash} />;
  const isPreview = printState === KioskPrintState.Preview || printState === KioskPrintState.Printing;
  return (
    <DeskGestures onFullScreen={desk.toggleFullScreen}>
      {drawing && <BadgeDrawing key={drawing.id} data={drawing.data} onDrawn={drawing.onDrawn} />}
      <KioskGround />
      <SafeAreaView edges={['top', 'bottom']} style={[CommonStyles.flexOne, styles.desk]}>
        {desk.isScannerShown ? (
          <>
            <DeskScanner onScan={desk.handleScannedCode} />
            <AttendeeSearch field={desk.field} found={desk.found} onSearch={desk.search} onChoose={desk.choose} />
            {isOnline !== undefined && !badge && <PrinterStatus isOnline={isOnline} />}
            {desk.isPreparing && <BusyNote text={`${kPreparingBadge}...`} />}
            {badge && isPreview && (
              <BadgePreview
                key={badge.preparation}
                badge={badge}
                isPrinting={printState === KioskPrintState.Printing}
                isAutomatic={desk.isAutomatic}
                onPrint={() => void desk.printBadge(badge)}
                onCancel={desk.resetToScanning}
              />
            )}
            {printState === KioskPrintState.Printed && <BadgePrinted onEnd={desk.resetToScanning} />}
          </>
        ) : (
          <KioskStart onRegister={desk.register} onScan={desk.openScanner} />
        )}
      </SafeAreaView>
      {note && <BusyNote hasVeil text={LanguageText.dynamic[note]} />}
    </DeskGestures>
  );
}

const styles = StyleSheet.create({desk: {overflow: 'hidden'}});
