/*
 * Shows the side menu's advertisements as a paged strip that turns by itself when there are
 * several. The event's settings supply the rotation and the pace, `rotateAds` picks what to show,
 * and page changes are logged as views. Without advertisements it renders nothing.
 */
import {useMemo} from 'react';
import {StyleSheet} from 'react-native';

import {useAppAnalytics} from '@/core/analytics/useAppAnalytics';
import {APP_CONFIGS} from '@/core/constants/appConstants';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {AppImage} from '@/core/ui/AppImage';
import {selEventSettings, selSideMenuAds} from '@/state/appEvent/appEventSelectors';
import {rotateAds} from '@/state/appEvent/rotateAds';
import {useAppSelector} from '@/state/hooks';
import {useSelectedScreen} from '@/ui/navigation/useSelectedScreen';
import {HorizontalScrollView} from '@/ui/tabs/HorizontalScrollView';

/**
 * Width of the bar drawn by `DrawerSideBar`; the strip fills what the menu has left beside it.
 */
const SIDE_BAR = 64;
/**
 * In seconds. It also replaces an interval of 0, since the fallback uses `||`: no setting gives
 * 5000 milliseconds, a setting of 8 gives 8000.
 */
const DEFAULT_INTERVAL = 5;

/** The advertisements below the side menu. They are chosen anew each time that the menu opens. */
export function SideMenuAds() {
  const ads = useAppSelector(selSideMenuAds);
  const settings = useAppSelector(state => selEventSettings(state)?.advertisment_settings);
  const {navigateForAdvertisment, labelOf} = useSelectedScreen();
  const {logEvent} = useAppAnalytics('sidemenu');
  const rotation = settings?.adrotation;
  // Memoised so that an ordinary render keeps the same choice and order; otherwise pages could
  // change under the user and the logged page would not match.
  const shown = useMemo(() => rotateAds(ads, rotation), [ads, rotation]);
  if (!shown.length) return null;

  const width = APP_CONFIGS.sideMenuWidth - SIDE_BAR;
  const hasSeveral = shown.length > 1;
  return (
    <HorizontalScrollView
      pageSize={width}
      totalPages={shown.length}
      showPagination
      autoScroll={hasSeveral}
      bounces={hasSeveral}
      duration={(settings?.sidemenu_interval || DEFAULT_INTERVAL) * 1000}
      onPageChange={page => {
        // `at` yields undefined for a page past the end, and then nothing is logged.
        const ad = shown.at(page);
        if (ad) logEvent({type: 'ad_view', screen: ad.screen, id: ad.advtid});
      }}
      style={{width}}
    >
      {shown.map(ad => (
        <AppImage
          key={ad.advtid}
          source={NetworkAPI.getFilePath(ad.bannerimg)}
          accessibilityLabel={labelOf(ad)}
          onPress={() => navigateForAdvertisment(ad)}
          style={[styles.banner, {width}]}
        />
      ))}
    </HorizontalScrollView>
  );
}

/**
 * The height follows from the width: 286 wide gives 100 high.
 */
const styles = StyleSheet.create({banner: {aspectRatio: 2.86}});
