/*
 * Draws the top card of a session's page with title, day, place, hours and the buttons for agenda,
 * survey, attendance and RSVP. Flags worked out from the session, the user and the event's
 * constants decide which rows appear. Most presses go straight to callbacks of the parent. Two
 * handlers here choose between outcomes first: one for the attendance button, one for a finished
 * change of the bookmark.
 */
import {StyleSheet, View} from 'react-native';

import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type SessionCheckinStatus, type SessionUserInfoRecord} from '@/core/records/checkinRecords';
import {type InteractiveMapRecord, type SessionRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {askFirst} from '@/core/ui/askFirst';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {SectionCard} from '@/features/exhibitors/components/SectionCard';
import {selUserState} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {BookmarkButton} from '@/ui/people/BookmarkButton';
import {useSessionTimes} from '../useSessionTimes';
import {IconText} from './IconText';
import {SessionCheckin} from './SessionCheckin';
import {SessionDateIcon} from './SessionDateIcon';
import {SessionDayChange} from './SessionDayChange';
import {SessionPlace} from './SessionPlace';
import {SessionPoweredBy} from './SessionPoweredBy';
import {SessionReminder} from './SessionReminder';

type SessionInfoHeaderProps = {
  session: SessionRecord;
  /**
   * Without a map or an id in it, SessionPlace gets 0 as mapid and looks up the plan with that.
   */
  sessionMap: SessionUserInfoRecord['map'];
  hasSurvey: boolean;
  checkinstatus: SessionCheckinStatus;
  /**
   * Called without options it checks in, and with checkout set to true it checks out. The handler
   * below doesn't wait for the check-in, so this function has to deal with its own failures.
   */
  checkInUser: (options?: {checkout: boolean}) => Promise<void>;
  onPressCancelRSVP: () => Promise<void>;
  onPressTakeSurvey: () => void;
  onPressMap: (map: InteractiveMapRecord) => void;
  onPressExportToCalender: () => void;
};

/** When and where a session is, and what the user can do about it. */
export function SessionInfoHeader({
  session,
  sessionMap,
  hasSurvey,
  checkinstatus,
  checkInUser,
  onPressCancelRSVP,
  onPressTakeSurvey,
  onPressMap,
  onPressExportToCalender,
}: SessionInfoHeaderProps) {
  const {isAdmin, isLoggedIn} = useAppSelector(selUserState);
  const {sessionid, title, starttime, checkintype, rsvp, settings} = session;
  // There is no list day on this page, so the session's own start takes the place of the
  // scheduleDate that a card would pass.
  const {hours, otherDay} = useSessionTimes(session, starttime);
  const texts = LanguageText.dynamic;
  const hasUserFeature = Boolean(EVENT_CONSTANTS.hasUserFeature);
  // SessionPoweredBy makes the same test, but its wrapping View would remain as an empty child and
  // take up one more gap in the card.
  const hasCompanies = Boolean(session.exhibitorids?.length || session.sponsorids?.length);
  const isSelfService = checkintype === 'selfcheckin';
  // An absent checkintype passes this test as well. SessionCheckin then draws nothing until the
  // status is 'checkedin' or 'checkedout'.
  const takesAttendance = checkintype !== 'nocheckinneeded';
  // A missing or null setting counts as permission, and an explicit false forbids. With an rsvp
  // and no settings a user who is not an admin can cancel, while an admin never gets the button.
  const canCancel = Boolean(rsvp && !isAdmin && (settings?.allow_rsvp_cancellation ?? true));

  // The order of the tests matters: sign-in comes first, then the way out, then the ways in. A
  // user who is already checked in must be offered the checkout before checkintype is looked at,
  // or a press would start another check-in.
  const checkIn = () => {
    // An admin gets past this without being logged in as a user.
    if (!isAdmin && !isLoggedIn) return Events.trigger(EventNames.OpenSignIn);
    if (checkinstatus === 'checkedin') {
      // The checkout is handed over as a callback and not started here, so the press itself
      // changes nothing yet.
      return askFirst(
        {subtitle: texts.kWouldYouLikeToCheckout, primary: texts.kCheckOutText},
        () => checkInUser({checkout: true}),
        true,
        true,
      );
    }
    // Self check-in needs no code, so it calls the parent at once and stays on the page.
    if (isSelfService) return void checkInUser();
    // What remains goes to the scanner screen. The type 'showqr' opens it with the attendee
    // params, while 'scanqr' and 'bothside' open it with onlyScan.
    return NavigationUtil.navigate('Scanner', checkintype === 'showqr' ? {type: 'attendee'} : {onlyScan: true});
  };
  // Runs when the bookmark button reports back. An added session goes on to the calendar export. A
  // removed one brings a warning if the user is checked in, and otherwise passes without a word.
  const followBookmark = (added: boolean, isDone: boolean) => {
    // A change that didn't succeed must lead neither to an export nor to a warning about a
    // removal.
    if (!isDone) return;
    if (added) onPressExportToCalender();
    else if (checkinstatus === 'checkedin') {
      SKToastMsg.showToast({title: texts.kRemovedAgendaWillAppearAsRSVPD, type: 'warning'});
    }
  };

  // The View around SessionPoweredBy is needed because that component returns a fragment. Without
  // it, the label and the frame would be separate children of the card, and the card's gap would
  // come between them.
  return (
    <SectionCard style={styles.card}>
      <SKTextLabel text={title} shouldParse fontType="medium" fontSize={SKFontSize.size20} accessibilityRole="header" />
      <View style={[CommonStyles.row, styles.row]}>
        <SessionDateIcon datetime={starttime} />
        <View style={[CommonStyles.flexOne, styles.facts]}>
          <SessionPlace location={session.location} mapid={sessionMap?.interactivemapid ?? 0} onPressMap={onPressMap} />
          <IconText icon={SKIconType.clock15} text={hours} color={SKColors.grey500} />
        </View>
      </View>
      {hasUserFeature && (
        <View style={[CommonStyles.flexRow, styles.row]}>
          <BookmarkButton
            type="schedule"
            typeid={sessionid}
            isAgenda
            btnType={isMarked => (isMarked ? 'primary' : 'secondary')}
            text={isMarked => (isMarked ? texts.kRemoveFromAgenda : texts.kAddToAgenda)}
            fontSize={SKFontSize.size14}
            onCompletion={followBookmark}
            style={() => styles.button}
          />
          {hasSurvey && (
            <SKButton
              type="secondary"
              icon={SKIconType.note}
              text={texts.kTakeSurvey}
              fontSize={SKFontSize.size14}
              onPress={onPressTakeSurvey}
              style={styles.button}
            />
          )}
        </View>
      )}
      {hasCompanies && (
        <View>
          <SessionPoweredBy exhibitors={session.exhibitorids} sponsors={session.sponsorids} />
        </View>
      )}
      {hasUserFeature && (takesAttendance || canCancel) && (
        <View style={[CommonStyles.flexRow, styles.row]}>
          {takesAttendance && (
            <SessionCheckin
              checkinstatus={checkinstatus}
              checkintype={checkintype}
              onPress={checkIn}
              style={styles.button}
            />
          )}
          {canCancel && (
            <SKButton
              type="secondary"
              text={texts.kCancelRSVPTitle}
              fontSize={SKFontSize.size14}
              onPress={() => void onPressCancelRSVP()}
              style={styles.button}
            />
          )}
        </View>
      )}
      <SessionReminder session={session} />
      <SessionDayChange day={otherDay} />
    </SectionCard>
  );
}

/**
 * Growing and shrinking from an automatic width lets the buttons of a row fill it in proportion to
 * their texts. These styles are shared by the agenda, survey, attendance and RSVP buttons, so a
 * change here alters both rows.
 */
const styles = StyleSheet.create({
  card: {gap: SKMargin.m12},
  row: {gap: SKMargin.m12},
  facts: {gap: SKMargin.m4},
  // Each gets the room that its text needs, so that few of them break.
  button: {flexGrow: 1, flexShrink: 1, width: 'auto', height: 44, paddingStart: SKMargin.m8, paddingEnd: SKMargin.m8},
});
