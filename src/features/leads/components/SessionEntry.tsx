/*
 * Draws one person of a session's list with picture, name, job title and at most one action
 * button. entryActions decides from the entry and the access mode what can be done, and only its
 * first answer gets a button here. The row itself passes the whole entry to onPress, and the
 * button passes the user's id and the action to onAction. As a tile the same parts stand centred
 * under each other, without the chevron.
 */
import {StyleSheet, View} from 'react-native';

import {type SessionCheckinEntryRecord} from '@/core/records/checkinRecords';
import {type CheckinAccessMode} from '@/core/records/eventRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {ProfileImage} from '@/ui/people/ProfileImage';
import {ProfileJobtitle} from '@/ui/people/ProfileJobtitle';
import {ProfileName} from '@/ui/people/ProfileName';
import {type EntryAction, entryActions} from '../entryActions';
import {EntryButton} from './EntryButton';

type SessionEntryProps = {
  entry: SessionCheckinEntryRecord;
  accessMode: CheckinAccessMode;
  /** Puts everything under each other, for narrow columns. */
  isTile: boolean;
  onPress: (entry: SessionCheckinEntryRecord) => void;
  onAction: (userid: number, action: EntryAction) => void;
};

/** Somebody who has come to the session or is expected there. */
export const SessionEntry = memo(function SessionEntry({
  entry,
  accessMode,
  isTile,
  onPress,
  onAction,
}: SessionEntryProps) {
  const {userid} = entry;
  // In mode "all" somebody checked in gets [checkout, reset] and so a checkout button, and once
  // out a reset one. An empty list leaves action undefined and draws no button.
  const [action] = entryActions(entry, accessMode);
  const textAlign = isTile ? 'center' : undefined;
  return (
    <CustomButton
      onPress={() => onPress(entry)}
      style={[CommonStyles.alignCenter, styles.entry, isTile ? styles.tile : CommonStyles.flexRow, BackgroundColor()]}
    >
      <ProfileImage appuserid={userid} size={48} radius={24} force disabled />
      <View style={isTile ? styles.tileText : CommonStyles.flexOne}>
        <ProfileName appuserid={userid} force disabled numberOfLines={2} textAlign={textAlign} />
        <ProfileJobtitle appuserid={userid} numberOfLines={2} textAlign={textAlign} style={null} />
      </View>
      {action && <EntryButton action={action} onPress={() => onAction(userid, action)} />}
      {!isTile && <SKIcon icon={SKIconType.chevronRight} size={SKFontSize.size12} color={SKColors.grey300} />}
    </CustomButton>
  );
});

/**
 * The margins of 1 leave thin gaps between neighbouring entries.
 */
const styles = StyleSheet.create({
  entry: {minHeight: 72, gap: SKMargin.m12, padding: SKMargin.m12, marginBottom: 1},
  tile: {flex: 1, marginEnd: 1},
  tileText: {flexGrow: 1, alignSelf: 'stretch'},
});
