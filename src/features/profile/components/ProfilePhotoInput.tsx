/*
 * Draws the user's picture next to a button for the spoken introduction. The form field supplies
 * the picture, while the user record supplies the frame, the ring for a video and the wording of
 * the audio button. Nothing is stored here, as each of the three presses goes to a handler of the
 * caller.
 */
import {View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText, phrase} from '@/core/language/LanguageText';
import {type FormFieldRecord} from '@/core/records/formRecords';
import {type UserRecord} from '@/core/records/userRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKButton} from '@/core/ui/SKButton';
import {ProfileFormStyles} from '@/ui/form/ProfileFormStyles';
import {ProfileImage} from '@/ui/people/ProfileImage';
import {PlusButton} from './PlusButton';

type ProfilePhotoInputProps = {
  item: FormFieldRecord;
  userInfo: UserRecord;
  /** The user wants another picture. */
  onPress: () => void;
  /**
   * Runs on a press on the picture itself. The plus lies inside the same button but has its own
   * handler, onPress.
   */
  onTap: () => void;
  /**
   * Runs whether the button offers to play or to record. Only the text depends on audiourl, so the
   * caller has to tell the two cases apart.
   */
  onRecord: () => void;
};

/** The user's picture in the own profile form, beside the spoken introduction. */
export function ProfilePhotoInput({item, userInfo, onPress, onTap, onRecord}: ProfilePhotoInputProps) {
  const {kPhotoText} = LanguageText.dynamic;
  // The form's value decides the picture, not userInfo, so a replacement shows before the user
  // record changes. An absent value becomes an empty text, which turns into undefined for uri but
  // still overwrites profileurl in the copied record, so a removed picture does not come back from
  // there.
  const profileurl = String(item.value ?? '');
  const hasVideo = Common.isHavingContent(userInfo.videourl);
  return (
    <View style={[CommonStyles.row, CommonStyles.justifySpaceBetween]}>
      <CustomButton
        disableEffect
        accessibilityLabel={kPhotoText}
        onPress={onTap}
        style={[ProfileFormStyles.picture, CommonStyles.marginVertical12]}
      >
        {/* The directory still has the picture that the user is replacing, so nobody is looked up in it. */}
        <ProfileImage
          appuserid={0}
          uri={profileurl || undefined}
          userInfo={{...userInfo, username: userInfo.username ?? '', profileurl}}
          frameurl={userInfo.frameurl ?? undefined}
          size={92}
          radius={46}
          showRing={hasVideo}
          force
          disabled
        />
        <PlusButton onPress={onPress} />
      </CustomButton>
      <SKButton
        type="secondary"
        icon={SKIconType.unmute}
        iconStyle={[ProfileFormStyles.audioIcon, TextColor(SKColors.green200)]}
        text={phrase(Common.isHavingContent(userInfo.audiourl) ? 'kPlayClip' : 'kRecordClip')}
        fontSize={SKFontSize.size14}
        onPress={onRecord}
      />
    </View>
  );
}
