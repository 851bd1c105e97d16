/*
 * Shows one entry of a session's list in a sheet: the person, the times of coming and going, and a
 * button for each action that entryActions allows. A press on an action closes the sheet and then
 * reports the user's id and the action to the caller; nothing about the entry is changed here.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type SessionCheckinEntryRecord} from '@/core/records/checkinRecords';
import {type CheckinAccessMode} from '@/core/records/eventRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {AttendeeCell} from '@/ui/people/AttendeeCell';
import {Sheet} from '@/ui/popups/Sheet';
import {type EntryAction, entryActions} from '../entryActions';
import {EntryButton} from './EntryButton';

type SessionEntrySheetProps = {
  entry: SessionCheckinEntryRecord;
  accessMode: CheckinAccessMode;
  onAction: (userid: number, action: EntryAction) => void;
  modalId?: string;
};

/** When somebody came to the session and went, and what can be done about it. */
export function SessionEntrySheet({entry, accessMode, onAction, modalId}: SessionEntrySheetProps) {
  const {userid, createdon, checkouton} = entry;
  const {kCheckedIn, kCheckedOut, kClose} = LanguageText.dynamic;
  // Both the close button and the actions use this; modalId tells the overlay manager which sheet
  // is meant.
  const close = () => ScreenOverlayManager.close(modalId);
  // A time that is null or missing is skipped below, so somebody still inside gets one line and
  // somebody only expected gets none.
  const times = [
    [kCheckedIn, createdon],
    [kCheckedOut, checkouton],
  ];
  return (
    <Sheet>
      <View style={styles.content}>
        <AttendeeCell appuserid={userid} overrideNetworking ignoreInvisible style={styles.attendee} />
        {times.map(
          ([text, time]) =>
            time && (
              <SKTextLabel
                key={text}
                text={`${text} ${Common.toLocalDateTime(time, 'lll')}`}
                fontSize={SKFontSize.size14}
              />
            ),
        )}
        <View style={[CommonStyles.flexRow, styles.actions]}>
          {entryActions(entry, accessMode).map(action => (
            <EntryButton
              key={action}
              action={action}
              onPress={() => {
                // The sheet is closed before the action is reported, so it doesn't wait for the
                // outcome.
                close();
                onAction(userid, action);
              }}
            />
          ))}
        </View>
        <SKButton type="text" text={kClose} onPress={close} />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  content: {padding: SKMargin.m16, gap: SKMargin.m12},
  attendee: {paddingHorizontal: 0, paddingVertical: 0},
  actions: {gap: SKMargin.m12},
});
