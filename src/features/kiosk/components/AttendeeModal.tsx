/*
 * Shows one attendee's profile row, tickets, check-ins and passcode in a sheet, with a button that
 * sends the welcome email. `useCheckinDays` supplies the record, and its `change` goes to both
 * check-in parts, so that they work on the same data. Until there is a record, the sheet stands
 * with an empty list of days and a dash for the date, and parts that depend on the record are left
 * out or do nothing.
 */
import {ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type CheckinAccessMode} from '@/core/records/eventRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {selEventSettings} from '@/state/appEvent/appEventSelectors';
import {useAppSelector} from '@/state/hooks';
import {sendAttendeeEmailComfirmation} from '@/state/operations/organiserOperations';
import {AttendeeCell} from '@/ui/people/AttendeeCell';
import {PasscodeButton} from '@/ui/people/PasscodeButton';
import {Sheet} from '@/ui/popups/Sheet';
import {useCheckinDays} from '../useCheckinDays';
import {DailyCheckins} from './DailyCheckins';
import {WholeEventCheckin} from './WholeEventCheckin';

/**
 * What opens the sheet: only the id is needed, as everything else is looked up from it.
 */
export type CheckinPopupRequest = {
  details: {appuserid: number};
  /** What the staff may do. */
  accessMode?: CheckinAccessMode;
  /** The attendee's row doesn't open the profile. */
  disabled?: boolean;
};

/**
 * Taken off the window's height: a window of 800 gives a sheet of 650. The height is fixed, so the
 * sheet doesn't jump when the record arrives.
 */
const ROOM_ABOVE = 150;

/** One attendee's check-ins, for the staff. */
export function AttendeeModal({details: {appuserid}, accessMode, disabled = false}: CheckinPopupRequest) {
  const {height} = useWindowDimensions();
  // With access by day the check-in for the whole event is left out; the list of days is there in
  // both cases.
  const isByDay = useAppSelector(state => Boolean(selEventSettings(state)?.custom_settings.daywiseaccess));
  const {record, change} = useCheckinDays(appuserid);
  // Undefined until the record is there, hence the checks below. The email in it is enciphered and
  // has to go through `Common.decipherMe` before it is sent to; without one a press on the button
  // does nothing.
  const info = record?.appuserdata;
  const {kTicketsText, kSendWelcomeEmail, kAddedOn} = LanguageText.dynamic;
  return (
    <Sheet style={{height: height - ROOM_ABOVE}}>
      <ScrollView contentContainerStyle={styles.content}>
        <AttendeeCell
          appuserid={appuserid}
          overrideNetworking
          ignoreInvisible
          isStatic={disabled}
          style={styles.attendee}
        />
        {record?.ticketinfo?.length ? (
          <View>
            <SKTextLabel text={kTicketsText} fontType="bold" accessibilityRole="header" />
            <SKTextLabel text={record.ticketinfo.join(', ')} fontSize={SKFontSize.size14} color={SKColors.grey400} />
          </View>
        ) : null}
        {!isByDay && <WholeEventCheckin info={info} accessMode={accessMode} onChange={change} />}
        <DailyCheckins days={record?.resource ?? []} accessMode={accessMode} onChange={change} />
        <CustomButton
          onPress={() => info?.email && void sendAttendeeEmailComfirmation(Common.decipherMe(info.email))}
          style={[CommonStyles.row, styles.mail]}
        >
          <SKIcon icon={SKIconType.emailFill} color={SKColors.theme} />
          <SKTextLabel text={kSendWelcomeEmail} fontType="medium" />
        </CustomButton>
        <View>
          <SKTextLabel text={kAddedOn} fontSize={SKFontSize.size14} color={SKColors.grey400} />
          <SKTextLabel text={info ? Common.toLocalDateTime(info.createdon, 'lll') : '-'} />
        </View>
        {info?.passcode ? <PasscodeButton passcode={info.passcode} /> : null}
      </ScrollView>
    </Sheet>
  );
}

/**
 * The attendee's row gives up its own padding because `content` already pads it; with both it
 * would stand further in than the texts below.
 */
const styles = StyleSheet.create({
  content: {padding: SKMargin.m16, gap: SKMargin.m16},
  attendee: {paddingHorizontal: 0, paddingVertical: 0},
  mail: {minHeight: 44, gap: SKMargin.m12},
});
