import {type ReactNode} from 'react';
import {SafeAreaView} from 'react-native-safe-area-context';

import {LanguageText, type TextKey} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {KioskPrintState} from '../KioskPrintState';
import {type KioskKind, useKioskScan} from '../useKioskScan';
import {AttendeeSearch} from './AttendeeSearch';
import {BadgePreview} from './BadgePreview';
import {BadgePrinted} from './BadgePrinted';
import {BusyNote} from './BusyNote';
import {DeskGestures} from './DeskGestures';
import {DeskScanner} from './DeskScanner';
import {KioskGround} from './KioskGround';
import {KioskSplash} from './KioskSplash';
import {KioskStart} from './KioskStart';
import {PrinterStatus} from './PrinterStatus';

type KioskDeskProps = KioskKind & {
  /** Whether those whom the search finds can be corrected, and those whose badge is seen. */
  canEdit: boolean;
  canEditBadge: boolean;
  /** On the button that takes the preview away, in place of its cross. */
  closeText?: TextKey;
  /** Whoever got a badge makes way for the next person; otherwise the desk does so after a while. */
  staysPrinted?: boolean;
  children?: ReactNode;
};

/** The desk at the door: people show a code or type their name, and get their badge. `children` lie behind it. */
export function KioskDesk({children, canEdit, canEditBadge, closeText, staysPrinted = false, ...kind}: KioskDeskProps) {
  const {printState, badge, splash, note, printerOnline, ...desk} = useKioskScan(kind);
  const {kPreparingBadge} = LanguageText.dynamic;
  if (splash) return <KioskSplash isFullSync={splash === 'full'} onClose={desk.closeSplash} />;
  const isPreview = printState === KioskPrintState.Preview || printState === KioskPrintState.Printing;
  return (
    <DeskGestures onFullScreen={desk.toggleFullScreen}>
      {children}
      <KioskGround />
      <SafeAreaView edges={['top', 'bottom']} style={[CommonStyles.flexOne, CommonStyles.hideOverflow]}>
        {desk.scannerShown ? (
          <>
            <DeskScanner onScan={desk.handleScannedCode} />
            <AttendeeSearch
              field={desk.field}
              found={desk.found}
              onSearch={desk.search}
              onChoose={desk.choose}
              onEdit={canEdit ? desk.edit : undefined}
            />
            {printerOnline !== undefined && !badge && <PrinterStatus isOnline={printerOnline} />}
            {desk.preparingBadge && <BusyNote text={`${kPreparingBadge}...`} />}
            {badge && isPreview && (
              <BadgePreview
                key={badge.preparation}
                badge={badge}
                isPrinting={printState === KioskPrintState.Printing}
                isAutomatic={kind.isAutomatic}
                closeText={closeText}
                onPrint={() => void desk.printBadge(badge)}
                onCancel={desk.resetToScanning}
                onEdit={canEditBadge ? desk.edit : undefined}
              />
            )}
            {printState === KioskPrintState.Printed && (
              <BadgePrinted stays={staysPrinted} onEnd={desk.resetToScanning} />
            )}
          </>
        ) : (
          <KioskStart onRegister={desk.register} onScan={desk.openScanner} />
        )}
      </SafeAreaView>
      {note && <BusyNote hasVeil text={LanguageText.dynamic[note]} />}
    </DeskGestures>
  );
}
