/*
 * Lays out the dashboard in two layers: the cover stays in place at the back, and a scroll view
 * over it begins with a gap of the same height. Each scroll position is compared with that height
 * and the answer goes up to the parent, which changes the header. The cover, video and
 * announcement come from the store's event info and may each be missing. The scroll view's ref is
 * shared with the bottom bar.
 */
import {useRef} from 'react';
import {type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, StyleSheet, View} from 'react-native';

import {BottomBar} from '@/app/menu/BottomBar';
import {clearOfButton} from '@/app/menu/clearOfButton';
import {FloatingButton} from '@/app/menu/FloatingButton';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {CustomButton} from '@/core/ui/CustomButton';
import {selShowAI} from '@/state/appEvent/appEventSelectors';
import {selWindowWidth} from '@/state/appSettings/appSettingsSelectors';
import {useAppSelector} from '@/state/hooks';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {openMedia} from '@/ui/media/openMedia';
import {AIButton} from './components/AIButton';
import {EventIdentity} from './components/EventIdentity';
import {OverviewAnnouncement} from './components/OverviewAnnouncement';
import {OverviewCards} from './components/OverviewCards';
import {OverviewEventCover} from './components/OverviewEventCover';

type OverviewMainProps = {
  /** Told whether the content has scrolled past the cover. */
  toggleNavBar: (isPastCover: boolean) => void;
};

/**
 * Height of the cover as a part of the window's width: 400 wide gives 224 high.
 */
const COVER_RATIO = 0.56;
const ABOVE_ANNOUNCEMENT = 20;
/**
 * Only triggers the event and returns; the refresh control is given 5000 as its timeout and no
 * promise to wait for.
 */
const refresh = () => Events.trigger(EventNames.UserStateChanged, true);

/** The event's dashboard: its cards scroll over the cover. */
export const OverviewMain = memo(function OverviewMain({toggleNavBar}: OverviewMainProps) {
  // Taken from the store's width, so the cover, the gap and the scroll threshold change together
  // when the window does.
  const coverHeight = COVER_RATIO * useAppSelector(selWindowWidth);
  const cover = useAppSelector(state => state.appEvent.eventInfo?.imgpaths.cover);
  const video = useAppSelector(state => state.appEvent.eventInfo?.imgpaths.coverVideo);
  const announcement = useAppSelector(state => state.appEvent.eventInfo?.announcement);
  // Both buttons must accept the same lift, as either may be drawn at the end.
  const Button = useAppSelector(selShowAI) ? AIButton : FloatingButton;

  const scroller = useRef<ScrollView>(null);
  // With a cover 224 high, an offset of 224 still counts as on the cover and 225 as past it. It
  // also runs when the momentum ends, because throttled scroll events can miss the final position.
  const follow = ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) =>
    toggleNavBar(nativeEvent.contentOffset.y > coverHeight);
  const watch = () => video && openMedia([video]);
  // The scroll view lies over the cover and takes its touches. With a video, the gap at the top is
  // therefore a button that opens it; without one it is an empty view of equal height. The parts
  // below the gap have a grey background of their own where the cover must not show through.
  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <View style={CommonStyles.flexOne}>
        <OverviewEventCover image={cover} video={video} height={coverHeight} />
        <ScrollView
          ref={scroller}
          nestedScrollEnabled
          showsVerticalScrollIndicator={false}
          refreshControl={<AppRefreshControl timeout={5000} onRefresh={refresh} />}
          scrollEventThrottle={100}
          onScroll={follow}
          onMomentumScrollEnd={follow}
          // What comes later above leaves the cards in view where they are.
          maintainVisibleContentPosition={{minIndexForVisible: 0}}
          contentContainerStyle={styles.content}
        >
          {video ? (
            <CustomButton
              disableEffect
              accessibilityLabel={LanguageText.dynamic.kWatchVideoText}
              onPress={watch}
              style={{height: coverHeight}}
            />
          ) : (
            <View style={{height: coverHeight}} />
          )}
          <View style={BackgroundColor(SKColors.grey50)}>
            <EventIdentity />
          </View>
          <OverviewCards />
          <View style={[styles.end, clearOfButton.aboveBar, BackgroundColor(SKColors.grey50)]} />
        </ScrollView>
      </View>
      <OverviewAnnouncement text={announcement} />
      <BottomBar refList={scroller} />
      <Button lift={announcement ? ABOVE_ANNOUNCEMENT : 0} />
    </View>
  );
});

/**
 * The content grows to at least the height of the scroll view, and the last view takes up what the
 * cards leave, so a short page shows no cover beneath them.
 */
const styles = StyleSheet.create({content: {flexGrow: 1}, end: {flexGrow: 1}});
