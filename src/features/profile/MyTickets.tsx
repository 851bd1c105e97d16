/*
 * Lists the tickets in the user's record, from which a row can open a sheet with the ticket or a
 * web page to manage the order. A row gets a handler only where the action applies: the sheet
 * needs the event's QR feature, the page both an order id and an address. Without a user or
 * tickets the list is empty.
 */
import {ScrollView, StyleSheet} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type TicketRecord} from '@/core/records/userRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {selEventSettings, selHasQRFeature} from '@/state/appEvent/appEventSelectors';
import {selUserInfo} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {TicketRow} from './components/TicketRow';
import {TicketSheet} from './components/TicketSheet';

/**
 * Stands outside the component and so can't use the navigation hook; it goes through
 * NavigationUtil instead.
 */
function manage(uri: string): void {
  const params = {title: LanguageText.dynamic.kManageText, source: {uri}};
  NavigationUtil.push('Common', {screen: 'Weblink', params});
}

/** The user's tickets and orders. */
export function MyTickets() {
  const user = useAppSelector(selUserInfo);
  const hasCodes = useAppSelector(selHasQRFeature);
  // Missing settings count as no wallet. The result is a plain boolean, so other changes to the
  // settings don't render the screen again.
  const hasWallet = useAppSelector(state => Boolean(selEventSettings(state)?.custom_settings.enable_wallet));

  // The sheet offers the wallet only if the event has it enabled and the ticket is the user's own.
  // The ticket's email is compared with the result of Common.cipherMe, not with the plain address,
  // so the two only match in that form.
  const show = (ticket: TicketRecord) => {
    // Who has no address shares none.
    const isOwn = Common.isHavingContent(user?.email) && ticket.email === Common.cipherMe(user?.email ?? '');
    ScreenOverlayManager.showCustomComponent(TicketSheet, {ticket, hasWallet: hasWallet && isOwn}, true, {
      justifyContent: 'flex-end',
      label: ticket.ticketname,
    });
  };
  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={[CommonStyles.narrow, styles.list]}>
        {user?.my_tickets?.map((ticket, place) => {
          // Both are needed for onManage: an order without an address has no page to open, and an
          // address without an order isn't offered.
          const {orderid, ticketurl} = ticket;
          return (
            <TicketRow
              key={place}
              ticket={ticket}
              onShow={hasCodes ? () => show(ticket) : undefined}
              onManage={orderid && ticketurl ? () => manage(ticketurl) : undefined}
            />
          );
        })}
      </ScrollView>
    </SafeAreaView>
  );
}

/**
 * Leaves one unit of the grey background between the rows and above the first, where it acts as a
 * thin line.
 */
const styles = StyleSheet.create({list: {paddingTop: 1, gap: 1}});
