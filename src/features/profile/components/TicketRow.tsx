/*
 * Renders a ticket's name and deciphered e-mail address as a pressable row. The two optional
 * handlers decide everything else: what a press does, whether the row is disabled and what stands
 * at its end. With `onManage` that is a link button, with `onShow` alone a chevron, and with
 * neither nothing.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type TicketRecord} from '@/core/records/userRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKButton} from '@/core/ui/SKButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {CustomIconImage} from '@/ui/icons/CustomIconImage';

type TicketRowProps = {
  /**
   * The address in it is enciphered and has to go through Common.decipherMe; a missing one is read
   * as an empty text.
   */
  ticket: TicketRecord;
  /** Shows the ticket's code. */
  onShow?: () => void;
  /** Opens the page of an order. */
  onManage?: () => void;
};

/** One ticket or order of the user. */
export function TicketRow({ticket, onShow, onManage}: TicketRowProps) {
  // Showing the code wins when both handlers are given, and the order's page is then reached by
  // the link button alone. With only `onManage`, row and button do the same.
  const press = onShow ?? onManage;
  return (
    <CustomButton
      disabled={!press}
      onPress={press}
      style={[CommonStyles.row, CommonStyles.paddingAverage, styles.row, BackgroundColor()]}
    >
      <CustomIconImage source={JSON.stringify({title: 'ticket'})} size={SKFontSize.size20} color={SKColors.theme} />
      <View style={CommonStyles.flexOne}>
        <SKTextLabel text={ticket.ticketname} shouldParse fontSize={SKFontSize.size14} />
        <SKTextLabel
          text={Common.decipherMe(ticket.email ?? '')}
          fontSize={SKFontSize.size10}
          color={SKColors.grey500}
        />
      </View>
      {onManage ? (
        <SKButton
          type="text"
          icon={SKIconType.link}
          iconStyle={TextColor(SKColors.grey300)}
          accessibilityLabel={LanguageText.dynamic.kManageText}
          onPress={onManage}
          style={CommonStyles.paddingHorizontal8}
        />
      ) : (
        onShow && <SKIcon icon={SKIconType.chevronRight} size={SKFontSize.size10} color={SKColors.grey300} />
      )}
    </CustomButton>
  );
}

const styles = StyleSheet.create({row: {gap: SKMargin.m12, minHeight: 60}});
