/*
 * Draws the profile picture inside a button whose purpose hangs on one flag from the store. With
 * the QR feature a press hands a `scan` entry to `onOpen`, and a small code mark sits on the
 * corner; without it the button is disabled and is announced as an image with the user's name.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {type UserRecord} from '@/core/records/userRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {selHasQRFeature} from '@/state/appEvent/appEventSelectors';
import {useAppSelector} from '@/state/hooks';
import {ProfileImage} from '@/ui/people/ProfileImage';
import {type MenuEntry} from './useMenuEntries';

/** The user's own picture; where the event has QR badges it leads to the user's code. */
export function DrawerBadge({user, onOpen}: {user: UserRecord; onOpen: (entry: MenuEntry) => void}) {
  const hasQR = useAppSelector(selHasQRFeature);
  // The empty default keeps the label and the picture's `username` strings when the record has no
  // name.
  const {appuserid, username = '', firstname, lastname, profileurl} = user;
  return (
    <CustomButton
      disableEffect
      disabled={!hasQR}
      accessibilityRole={hasQR ? undefined : 'image'}
      accessibilityLabel={hasQR ? LanguageText.dynamic.kScanQRText : username}
      onPress={() => onOpen({type: 'scan'})}
    >
      <ProfileImage
        appuserid={appuserid}
        uri={profileurl}
        userInfo={{appuserid, username, firstname, lastname}}
        force
        disabled
      />
      {hasQR && (
        <View
          style={[CommonStyles.flexCenter, CommonStyles.shadow, styles.qr, BackgroundColor(SKColors.whiteNoChange)]}
        >
          <SKIcon icon={SKIconType.qr} size={SKFontSize.size12} color={SKColors.blackNoChange} />
        </View>
      )}
    </CustomButton>
  );
}

/**
 * Half of 22 as the radius makes a circle. The negative offsets let it stand out 6 beyond the
 * picture's corner, and `end` puts it on the other side in right-to-left layouts.
 */
const styles = StyleSheet.create({
  qr: {position: 'absolute', bottom: -6, end: -6, width: 22, height: 22, borderRadius: 11},
});
