/*
 * Shows a list of media as pages to swipe through, starting at the one that was tapped. This
 * component holds the state that the pages and the pager share: the current page, whether playback
 * is paused and whether a picture is zoomed. Pages report taps and zooming upwards, the pager
 * reports page changes, and the new values flow back down as props.
 */
import {useRoute} from '@react-navigation/native';
import {useCallback, useEffect, useState} from 'react';
import {View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';

import {useAppAnalytics} from '@/core/analytics/useAppAnalytics';
import {type ScreenRoute} from '@/core/navigation/routes';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {MediaPage} from './components/MediaPage';
import {ViewerPager} from './components/ViewerPager';
import {useViewerHeader} from './useViewerHeader';

/** Shows photos and videos on the whole screen, one to a page. */
export function AppMediaViewer() {
  const {tapIndex, mediaList, screen, associatedid} = useRoute<ScreenRoute<'AppMediaViewer'>>().params;
  const {goBack} = useRootNavigation();
  const {logEvent} = useAppAnalytics(screen);
  const {bottom} = useSafeAreaInsets();
  const isFocused = useScreenFocus();
  const [current, setCurrent] = useState(tapIndex);
  // Held here and not in the page, so a pause carries over when the user swipes to another video.
  const [isPaused, setPaused] = useState(false);
  const [isZoomed, setZoomed] = useState(false);
  const count = mediaList.length;
  // The item that was tapped, not the one now showing. Swiping leaves it unchanged, so the effect
  // below does not log again for each page.
  const opened = mediaList[tapIndex];

  // Pages count from 0 but are shown from 1: page 2 of 5 items reads '3/5'. A single item gets no
  // counter.
  useViewerHeader(count === 1 ? '' : `${current + 1}/${count}`);

  // Logs nothing unless both a screen and an id were passed; an id of 0 counts as missing.
  useEffect(() => {
    if (screen && associatedid) logEvent({searchtext: opened, type: 'media_view', id: associatedid});
  }, [logEvent, screen, associatedid, opened]);

  // Works from the previous value, so the callback needs no dependencies and stays the same for
  // all pages.
  const togglePause = useCallback(() => setPaused(held => !held), []);

  // A page counts as current only while this screen has focus, so none does once another screen
  // covers it. The index in the key keeps pages apart when the same source occurs twice.
  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.blackNoChange), {paddingBottom: bottom}]}>
      <ViewerPager firstPage={tapIndex} current={current} isZoomed={isZoomed} onPageChange={setCurrent}>
        {mediaList.map((source, index) => (
          <MediaPage
            key={`${index} ${source}`}
            source={source}
            isCurrent={index === current && isFocused}
            isPaused={isPaused}
            onTogglePause={togglePause}
            onZoomChange={setZoomed}
            onDismiss={goBack}
          />
        ))}
      </ViewerPager>
    </View>
  );
}
