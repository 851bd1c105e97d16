/*
 * One row of the search results: picture, name and disguised email, which together form a button
 * that hands the whole attendee to `onPress`. The pencil stands beside that button and not inside
 * it, so that a press on it edits without choosing the attendee as well.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {ProfileImage} from '@/ui/people/ProfileImage';
import {type FoundAttendee} from '../useAttendeeSearch';

/**
 * `onPress` gets the attendee as found, `onEdit` only the id.
 */
type AttendeeResultProps = {
  attendee: FoundAttendee;
  onPress: (attendee: FoundAttendee) => void;
  /** Only the staff may; without it nothing can be corrected. */
  onEdit?: (appuserid: number) => void;
};

/** Somebody whom the search has found. Who else stands at the desk can't read the whole address. */
export const AttendeeResult = memo(function AttendeeResult({attendee, onPress, onEdit}: AttendeeResultProps) {
  // Name and picture can be missing: the label for screen readers then falls back to an empty
  // text, and an empty `profileurl` becomes `undefined`. With `isOnline` set, the pencil is absent
  // even for the staff.
  const {appuserid, username, email, profileurl, isOnline} = attendee;
  return (
    <View style={CommonStyles.row}>
      <CustomButton
        accessibilityLabel={username ?? ''}
        onPress={() => onPress(attendee)}
        style={[CommonStyles.flexOne, CommonStyles.row, styles.row]}
      >
        <ProfileImage
          appuserid={appuserid}
          uri={profileurl || undefined}
          fallbackName={username ?? ''}
          size={48}
          radius={null}
          disabled
          force
        />
        <View style={CommonStyles.flexOne}>
          <SKTextLabel text={username} fontType="bold" fontSize={SKFontSize.size18} numberOfLines={1} />
          <SKTextLabel
            text={Common.encryptEmail(email)}
            fontSize={SKFontSize.size14}
            color={SKColors.grey400}
            numberOfLines={1}
          />
        </View>
      </CustomButton>
      {onEdit && !isOnline && (
        <SKButton
          type="text"
          icon={SKIconType.editPencil}
          accessibilityLabel={LanguageText.dynamic.kEdit}
          onPress={() => onEdit(appuserid)}
          style={styles.edit}
        />
      )}
    </View>
  );
});

/**
 * The pencil has a fixed width and the rest of the row takes what remains, so long names are cut
 * off instead of pushing it out.
 */
const styles = StyleSheet.create({row: {gap: SKMargin.m12, padding: SKMargin.m12}, edit: {width: 56}});
