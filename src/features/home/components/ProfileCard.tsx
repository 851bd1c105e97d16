/*
 * Draws the signed-in user's own card from the store: a banner with a role tag, the photo reaching
 * up over it, name and job title, and a QR code where both the event and the user allow one. The
 * selectors run first, and nothing is drawn without a login or a user record. The panel gets no
 * `onPress`, so the pencil and the code are buttons of their own, leading to the profile editor
 * and the scanner.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {ImageSize, SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {selHasQRFeature, selUserCategoriesAsInterest} from '@/state/appEvent/appEventSelectors';
import {selIsLoggedIn, selUserInfo} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {QRCode} from '@/ui/codes/QRCode';
import {ProfileImage} from '@/ui/people/ProfileImage';
import {ProfileJobtitle} from '@/ui/people/ProfileJobtitle';
import {ProfileName} from '@/ui/people/ProfileName';
import {TagItem} from '@/ui/pickers/TagItem';
import {Panel} from './Panel';

/**
 * Size of the QR code. It sits in the 110 by 90 box of `styles.code`, which leaves 13 of the
 * height for the margin above and below.
 */
const CODE = 77;

/** Who the user is here, with the code for others to scan. */
export function ProfileCard() {
  const isLoggedIn = useAppSelector(selIsLoggedIn);
  const user = useAppSelector(selUserInfo);
  // Just the first category counts, and an empty list leaves `category` undefined. `user` may be
  // missing at this point, hence `user?.`: hooks have to run before the early return below.
  const [category] = useAppSelector(state => selUserCategoriesAsInterest(state, {cats: user?.usercategory}));
  // The hook stands to the left of `&&` so that it runs on every render. The other way round it
  // would be skipped for users without `show_qr`, and React needs the same hooks each time.
  const hasCode = useAppSelector(selHasQRFeature) && Boolean(user?.show_qr);
  if (!isLoggedIn || !user) return null;

  const {appuserid, usercategory_name, jobtitle, institution, userqrstring} = user;
  const {kEditProfile, kMyQR} = LanguageText.dynamic;
  // `interest` of the first category goes before `usercategory_name`. With neither, the role is ''
  // and the banner shows no tag.
  const role = (category?.interest ?? usercategory_name ?? '').toLocaleUpperCase();
  return (
    <Panel style={[CommonStyles.marginTopStandard, CommonStyles.hideOverflow]}>
      <View style={[CommonStyles.alignEnd, CommonStyles.justifyCenter, styles.banner]}>
        <AppImage source={images.profileGradientBar} isAsset resizeMode="stretch" style={StyleSheet.absoluteFill} />
        <AppImage source={images.profilePattern} isAsset resizeMode="cover" style={styles.pattern} />
        {role ? (
          <TagItem
            item={{interestid: 0, interest: role}}
            selected
            fontType="bold"
            fontSize={SKFontSize.size14}
            numberOfLines={1}
          />
        ) : null}
      </View>
      <View style={[CommonStyles.flexRow, styles.body]}>
        <View style={[CommonStyles.flexOne, CommonStyles.alignStart]}>
          <View style={styles.photo}>
            <ProfileImage appuserid={appuserid} size={74} radius={37} force />
            <CustomButton
              accessibilityLabel={kEditProfile}
              hitSlop={SKMargin.m8}
              onPress={() => NavigationUtil.navigate('EditProfile')}
              style={[CommonStyles.flexCenter, CommonStyles.shadow, styles.pencil, BackgroundColor()]}
            >
              <SKIcon icon={SKIconType.editPencil2} size={SKFontSize.size14} />
            </CustomButton>
          </View>
          <ProfileName appuserid={appuserid} force fontSize={SKFontSize.size18} style={CommonStyles.marginTop8} />
          <ProfileJobtitle jobtitle={jobtitle} institution={institution} fontSize={SKFontSize.size14} />
        </View>
        {hasCode && userqrstring && (
          <CustomButton
            accessibilityLabel={kMyQR}
            onPress={() => NavigationUtil.navigate('Scanner')}
            style={[CommonStyles.flexCenter, styles.code]}
          >
            <AppImage source={images.profileQRBg} isAsset resizeMode="stretch" style={StyleSheet.absoluteFill} />
            <View>
              <QRCode value={userqrstring} size={CODE} />
            </View>
          </CustomButton>
        )}
      </View>
    </Panel>
  );
}

const {m8, m12, m16} = SKMargin;

/**
 * The negative margin of `photo` lifts it by 60, over the lower edge of the banner. The pencil
 * sticks out of the photo's corner by 8 and 4, and `start` and `end` follow the reading direction.
 */
const styles = StyleSheet.create({
  banner: {height: ImageSize(64), paddingHorizontal: m8},
  pattern: {position: 'absolute', top: 0, bottom: 0, start: 18, width: 120},
  body: {padding: m16, paddingTop: m12, gap: m12},
  photo: {marginTop: -60},
  pencil: {position: 'absolute', end: -8, bottom: -4, width: 30, height: 30, borderRadius: 15},
  code: {width: 110, height: 90},
});
