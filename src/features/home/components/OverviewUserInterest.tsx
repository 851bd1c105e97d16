/*
 * Shows a panel with a banner and a choice of interest tags to users who have none yet. The tags
 * come from the store, while useInterestPicker holds what is chosen, handles each tap and says
 * when the user is done. The panel disappears as soon as the user has interests or the picker is
 * done.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {device} from '@/platform/device';
import {selWindowWidth} from '@/state/appSettings/appSettingsSelectors';
import {selPossibleInterests, selUserInfo} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {TagsView} from '@/ui/pickers/TagsView';
import {useInterestPicker} from '../useInterestPicker';
import {Panel} from './Panel';

/** Asks users without interests for some. */
export function OverviewUserInterest() {
  // A user who isn't loaded, a missing list and an empty list all count as having no interests.
  const hasInterests = useAppSelector(state => Boolean(selUserInfo(state)?.userinterests_by_appuserid?.length));
  const interests = useAppSelector(selPossibleInterests);
  // The window's width less m12 on both sides, used as the panel's width to work out the banner's
  // height.
  const width = useAppSelector(selWindowWidth) - 2 * SKMargin.m12;
  const {chosen, isDone, toggle} = useInterestPicker();
  // Interests that come later don't push away what the user is looking at.
  const [isOffered] = useState(interests.length > 0);
  // isOffered keeps its value from the first render, so a panel that started without interests
  // stays hidden until the component is mounted anew.
  if (hasInterests || isDone || !isOffered) return null;
  return (
    <Panel style={[CommonStyles.marginTopStandard, CommonStyles.hideOverflow]}>
      <View style={[CommonStyles.row, styles.banner, {minHeight: bannerHeight(width)}]}>
        <AppImage source={images.overview.userInterest} isAsset resizeMode="cover" style={StyleSheet.absoluteFill} />
        <AppImage source={images.overview.addInterest} isAsset style={styles.picture} />
        <SKTextLabel
          text={LanguageText.dynamic.kAddInterestAndConnect}
          fontSize={SKFontSize.size18}
          color={SKColors.blackNoChange}
          style={CommonStyles.flexOne}
        />
      </View>
      <TagsView
        arrTags={interests}
        arrSelected={chosen}
        showCategories
        showIcons
        type="fill"
        onSelect={toggle}
        style={styles.tags}
      />
    </Panel>
  );
}

/**
 * On phones the height follows the width, so 400 gives 93.6; tablets get a fixed 120, as the same
 * ratio would make the banner very high. It is passed as a minimum, so longer texts can still
 * stretch the banner.
 */
const bannerHeight = (width: number) => (device.isTablet ? 120 : width * 0.234);

const styles = StyleSheet.create({
  banner: {gap: SKMargin.m12, paddingHorizontal: SKMargin.m16, paddingVertical: SKMargin.m8},
  picture: {width: 60, height: 60},
  tags: {paddingHorizontal: SKMargin.m16, paddingVertical: SKMargin.m8},
});
