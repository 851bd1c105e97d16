/*
 * Shows the photos of one tab as a grid of three columns, with the contest banner and the winners
 * in the list's header. useGalleryTab supplies the posts and the contest's state, and a tap leads
 * to GalleryDetail with a position in the whole list. Uploading starts with an event, which the
 * header button and the screen's action both trigger.
 */
import {useRoute} from '@react-navigation/native';
import {useCallback, useRef} from 'react';
import {StyleSheet} from 'react-native';

import {useFocusAnalytics} from '@/core/analytics/useFocusAnalytics';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {type GalleryPostRecord} from '@/core/records/socialRecords';
import {images} from '@/core/theme/images';
import {MenuList} from '@/features/common/components/MenuList';
import {MenuScreen} from '@/features/common/components/MenuScreen';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {type RecyclingListRef} from '@/ui/lists/RecyclingList';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {GalleryContest} from './components/GalleryContest';
import {GalleryItem} from './components/GalleryItem';
import {GalleryWinners} from './components/GalleryWinners';
import {useGalleryTab} from './useGalleryTab';

const WINNERS = 3;

/**
 * Sends no data with the event, unlike the button on the rules page, which adds skip.
 */
const addPhoto = () => Events.trigger(EventNames.AddToGallery);

/** The photos of a menu tab, which can be a contest. */
export function Gallery() {
  useFocusAnalytics('gallery');
  const {navId, title = ''} = useRoute<ScreenRoute<'Gallery'>>().params;
  const apptabid = Number(navId);
  const {navigate} = useRootNavigation();
  const {posts, mayUpload, contest, isOver, showRules, refresh} = useGalleryTab(apptabid);
  const list = useRef<RecyclingListRef<GalleryPostRecord>>(null);
  // Once the contest is over, the first three of ten photos go above the grid, which then begins
  // with the fourth. With three photos or fewer nothing moves up, as slicing them off would leave
  // the grid without data.
  const shownAbove = isOver && posts.length > WINNERS ? WINNERS : 0;
  const {kGallery, KAddPhotosText} = LanguageText.dynamic;

  useHeader({
    text: kGallery,
    left: NavButtonType.Menu,
    right: mayUpload ? NavButtonType.AddImage : undefined,
    actions: {[NavButtonType.AddImage]: () => addPhoto()},
  });

  // tapIndex counts from the start of posts, winners included. The grid therefore adds shownAbove
  // to its own index: its first photo below three winners is 0 + 3 = 3.
  const open = useCallback((tapIndex: number) => navigate('GalleryDetail', {tapIndex, apptabid}), [apptabid, navigate]);

  return (
    <MenuScreen refList={list} action={mayUpload ? {label: KAddPhotosText, onPress: addPhoto} : null}>
      <MenuList
        refList={list}
        title={title}
        emptyImage={images.blankContents.noGallery}
        data={shownAbove ? posts.slice(shownAbove) : posts}
        keyExtractor={({id}) => `${id}`}
        numColumns={3}
        renderItem={({item: {id, rank}, index}) => (
          <GalleryItem id={id} rank={rank} index={index + shownAbove} onPress={open} />
        )}
        ListHeaderComponent={
          <>
            {contest && <GalleryContest expired={isOver} onPress={showRules} />}
            {shownAbove > 0 && <GalleryWinners posts={posts.slice(0, shownAbove)} onPress={open} />}
          </>
        }
        onRefresh={refresh}
        style={styles.grid}
      />
    </MenuScreen>
  );
}

const styles = StyleSheet.create({grid: {paddingHorizontal: 3, paddingTop: 3}});
