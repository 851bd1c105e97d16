/*
 * Works out which ways of contact a booth offers and gives back a function for each, or undefined
 * where it isn't offered. Settings, menu access and the sign-in state come from the store, so the
 * answer follows their changes. Dropping a card and arranging a meeting ask for a sign-in first,
 * while writing an email doesn't. A meeting also passes the networking check before a member of
 * staff is chosen.
 */
import {createElement} from 'react';

import {performWithNetworkingStatusCheck} from '@/app/consent/performWithNetworkingStatusCheck';
import {useAppAnalytics} from '@/core/analytics/useAppAnalytics';
import {Common} from '@/core/common/Common';
import {APP_CHARACTER_LIMIT, EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type AttendeeRecord} from '@/core/records/attendeeRecords';
import {selEventSettings, selMenuUserAccess} from '@/state/appEvent/appEventSelectors';
import {selIsLoggedIn, selUserId} from '@/state/appUser/appUserSelectors';
import {logGamification} from '@/state/gamification/logGamification';
import {useAppSelector} from '@/state/hooks';
import {dropExhibitorVCard} from '@/state/operations/leadOperations';
import {AttendeeCell} from '@/ui/people/AttendeeCell';
import {showPicker} from '@/ui/pickers/showPicker';
import {showInputPopup} from '@/ui/popups/showInputPopup';

type Booth = {
  type: 'exhibitor' | 'sponsor';
  id: number;
  name: string;
  email: string | null;
  /** Those of the staff who take part in networking. */
  staff: readonly AttendeeRecord[];
};

const openMeeting = (userid: number) => NavigationUtil.navigate('ScheduleMeeting', {userid});

function chooseStaff(staff: readonly AttendeeRecord[]): void {
  // A single person needs no picker. An empty list doesn't get here from the hook, as canMeet asks
  // for at least one.
  if (staff.length === 1) return openMeeting(staff[0].appuserid);
  showPicker({
    title: LanguageText.dynamic.kChooseBoothPersonnel,
    itemHeight: 100,
    data: staff.map(userInfo => ({
      id: userInfo.appuserid,
      title: userInfo.username,
      customView: () => createElement(AttendeeCell, {appuserid: userInfo.appuserid, userInfo, isStatic: true}),
    })),
    onSelect: openMeeting,
  });
}

/** How a visitor gets in touch with a booth. What is not offered there is undefined. */
export function useBoothActions({type, id, name, email, staff}: Booth) {
  const {logEvent} = useAppAnalytics(`${type}s`);
  const isLoggedIn = useAppSelector(selIsLoggedIn);
  const userId = useAppSelector(selUserId);
  // While the settings are missing this is true, so cards count as accepted unless the setting
  // turns them off.
  const takesCards = useAppSelector(state => !selEventSettings(state)?.custom_settings.disable_drop_vcard);
  const hasMeetings = useAppSelector(state => Boolean(selMenuUserAccess(state, {menu: 'meetings'})));
  const isExhibitor = type === 'exhibitor';
  const canMeet = staff.length > 0 && hasMeetings;

  // The sign-in state is tested at the tap, with the value of the last render. A signed-out
  // visitor gets the sign-in instead, and the action isn't resumed from here.
  const afterSignIn = (run: () => void) => () => (isLoggedIn ? run() : Events.trigger(EventNames.OpenSignIn));
  const dropCard = () => {
    const {kVcardInputPlaceholder, kSendvCardNow} = LanguageText.dynamic;
    showInputPopup({
      id: `card ${id}`,
      details: {name},
      multiline: true,
      maxLength: APP_CHARACTER_LIMIT.vcardNoteLimit,
      placeholder: kVcardInputPlaceholder,
      btnText: kSendvCardNow,
      onPress: note => {
        // Read when the note is sent, not when the popup opens. The promise is returned so that
        // the popup receives it.
        const {eventid} = EVENT_CONSTANTS;
        return dropExhibitorVCard({eventid, type: 'exhibitor', exhibitorid: id, scanneduserid: userId, note});
      },
    });
  };
  const write = () => {
    if (isExhibitor) logGamification('exhibitorconnect');
    logEvent({type: 'send_email', id});
    void NavigationUtil.openURL(`mailto:${email}`);
  };

  // An exhibitor that offers meetings gets no email button, while a sponsor with staff and an
  // address can have both. An exhibitor with an address but no staff in networking keeps the
  // email.
  const canWrite = Common.isHavingContent(email) && !(isExhibitor && canMeet);
  return {
    dropCard: isExhibitor && takesCards ? afterSignIn(dropCard) : undefined,
    write: canWrite ? write : undefined,
    meet: canMeet ? afterSignIn(() => performWithNetworkingStatusCheck(() => chooseStaff(staff))) : undefined,
  };
}
