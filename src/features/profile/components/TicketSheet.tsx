import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {type TicketRecord} from '@/core/records/userRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {useOneAtATime} from '@/core/ui/useOneAtATime';
import {useAwake} from '@/platform/useAwake';
import {QRCode} from '@/ui/codes/QRCode';
import {Sheet} from '@/ui/popups/Sheet';
import {addToWallet} from '../addToWallet';

type TicketSheetProps = {
  ticket: TicketRecord;
  /** Whether the ticket may go into the user's wallet. */
  hasWallet: boolean;
};

const SIDE = 200;
/** Scanners want four of the code's small squares free on every side. */
const MARGIN = 32;

/** A ticket to hold out at the door. */
export function TicketSheet({ticket, hasWallet}: TicketSheetProps) {
  useAwake(true);
  const {runAlone} = useOneAtATime();
  const {id, ticketname, userqrstring, username, email} = ticket;
  return (
    <Sheet style={[CommonStyles.paddingStandard, CommonStyles.alignCenter]}>
      <SKTextLabel text={ticketname} shouldParse fontType="medium" textAlign="center" accessibilityRole="header" />
      {userqrstring ? (
        // In the dark too: a code without white around it can't be read.
        <View style={[CommonStyles.borderRadiusStandard, styles.code, BackgroundColor(SKColors.whiteNoChange)]}>
          <QRCode value={userqrstring} size={SIDE} />
        </View>
      ) : null}
      <SKTextLabel text={username} textAlign="center" style={CommonStyles.marginVertical12} />
      <SKTextLabel text={Common.decipherMe(email ?? '')} fontSize={SKFontSize.size12} textAlign="center" />
      {hasWallet && (
        <AppImage
          source={images.wallet.google}
          isAsset
          accessibilityLabel="Google Wallet"
          onPress={() => void runAlone(() => addToWallet(id))}
          style={[CommonStyles.marginTopStandard, styles.wallet]}
        />
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  code: {padding: MARGIN, marginTop: SKMargin.m12},
  wallet: {width: 198, height: 55},
});
