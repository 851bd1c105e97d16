import {useRoute} from '@react-navigation/native';
import {useCallback, useEffect, useRef, useState} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';

import {useAppAnalytics} from '@/core/analytics/useAppAnalytics';
import {type ScreenRoute} from '@/core/navigation/routes';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {useGestureKey} from '@/platform/gestures';
import {isRTL} from '@/platform/layoutDirection';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {type HorizontalScrollRef, HorizontalScrollView} from '@/ui/tabs/HorizontalScrollView';
import {MediaPage} from './components/MediaPage';
import {useViewerHeader} from './useViewerHeader';

/** Shows photos and videos on the whole screen, one to a page. */
export function AppMediaViewer() {
  const {tapIndex, mediaList, screen, associatedid} = useRoute<ScreenRoute<'AppMediaViewer'>>().params;
  const {goBack} = useRootNavigation();
  const {logEvent} = useAppAnalytics(screen);
  const {width} = useWindowDimensions();
  const {bottom} = useSafeAreaInsets();
  const isFocused = useScreenFocus();
  const pager = useRef<HorizontalScrollRef>(null);
  const [current, setCurrent] = useState(tapIndex);
  const [isPaused, setPaused] = useState(false);
  const [isZoomed, setZoomed] = useState(false);
  const count = mediaList.length;
  const opened = mediaList[tapIndex];

  useViewerHeader(count === 1 ? '' : `${current + 1}/${count}`);

  useEffect(() => {
    if (screen && associatedid) logEvent({searchtext: opened, type: 'media_view', id: associatedid});
  }, [logEvent, screen, associatedid, opened]);

  const turn = (steps: number) => {
    if (!isZoomed) pager.current?.scrollToPage(Math.max(0, Math.min(current + steps, count - 1)));
  };
  useGestureKey('ArrowLeft', () => turn(isRTL() ? 1 : -1));
  useGestureKey('ArrowRight', () => turn(isRTL() ? -1 : 1));

  const togglePause = useCallback(() => setPaused(held => !held), []);

  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.blackNoChange), {paddingBottom: bottom}]}>
      <HorizontalScrollView
        scrollRef={pager}
        pageSize={width}
        snapToInterval={width}
        totalPages={count}
        firstPage={tapIndex}
        neighboursOnly
        scrollEnabled={count > 1 && !isZoomed}
        onPageChange={setCurrent}
        style={CommonStyles.flexOne}
        containerStyle={CommonStyles.flexOne}
        contentContainerStyle={styles.pages}
      >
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
      </HorizontalScrollView>
    </View>
  );
}

const styles = StyleSheet.create({pages: {height: '100%'}});
