/*
 * Draws the advertisements as pages of a horizontal scroller and logs which of them were in sight.
 * The hook useInlineAds supplies the list, the pace and whether the pages move by themselves. On a
 * change of page the scroller calls noteView, which measures the frame and logs the advertisement
 * of that page; a press goes to navigateForAdvertisment instead.
 */
import {useRef} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';

import {useAppAnalytics} from '@/core/analytics/useAppAnalytics';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {selWindowWidth} from '@/state/appSettings/appSettingsSelectors';
import {useAppSelector} from '@/state/hooks';
import {useSelectedScreen} from '@/ui/navigation/useSelectedScreen';
import {HorizontalScrollView} from '@/ui/tabs/HorizontalScrollView';
import {useInlineAds} from '../useInlineAds';

/**
 * A page that is 360 wide becomes 205.2 high.
 */
const HEIGHT_TO_WIDTH = 0.57;

/** The advertisements between the cards of the dashboard. */
export function InlineAds() {
  const {ads, isRunning, interval} = useInlineAds();
  const {logEvent} = useAppAnalytics('overview');
  const {navigateForAdvertisment, labelOf} = useSelectedScreen();
  // The window without the margin on both sides. Snapping, page size and picture width all use
  // this one value; if they differed, the scroller would come to rest between two pages.
  const width = useAppSelector(selWindowWidth) - 2 * SKMargin.m12;
  const windowHeight = useWindowDimensions().height;
  const frame = useRef<View>(null);
  // Stands below all the hooks, since React needs the same hooks in the same order at each
  // drawing.
  if (ads.length === 0) return null;

  /** Counts only what the user can see of the dashboard. */
  const noteView = (page: number) =>
    frame.current?.measureInWindow((_x, top, _width, height) => {
      // The lower edge decides. In a window 800 high, a frame at 700 with a height of 205 ends at
      // 905 and is not counted, while one at -100 ends at 105 and is.
      const lowerEdge = top + height;
      const ad = ads.at(page);
      if (ad && lowerEdge > 0 && lowerEdge < windowHeight)
        logEvent({type: 'ad_view', screen: ad.screen, id: ad.advtid});
    });

  // Without collapsable={false} Android may drop the plain view, and the ref would have nothing to
  // measure. A single advertisement neither snaps nor bounces.
  return (
    <View ref={frame} collapsable={false} style={[CommonStyles.marginTopStandard, CommonStyles.marginHorizontal12]}>
      <HorizontalScrollView
        autoScroll={isRunning}
        snapToInterval={ads.length > 1 ? width : 0}
        duration={interval}
        pageSize={width}
        totalPages={ads.length}
        bounces={ads.length > 1}
        overScrollMode={ads.length > 1 ? 'auto' : 'never'}
        showPagination
        containerStyle={[styles.pages, BackgroundColor(SKColors.grey100)]}
        onPageChange={noteView}
      >
        {ads.map(ad => (
          <AppImage
            key={ad.advtid}
            source={NetworkAPI.getFilePath(ad.bannerimg)}
            resizeMode="cover"
            accessibilityLabel={labelOf(ad)}
            onPress={() => navigateForAdvertisment(ad)}
            style={{width, height: HEIGHT_TO_WIDTH * width}}
          />
        ))}
      </HorizontalScrollView>
    </View>
  );
}

const styles = StyleSheet.create({pages: {borderRadius: 10}});
