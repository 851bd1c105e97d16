/*
 * Pages through the photos that the gallery held when this screen opened, beginning with the
 * tapped one. The ids are fixed at that moment, and the store then decides which of them still
 * show. The pager reports page changes into currentIndex, from which the position for the header
 * and the menu is derived.
 */
import {useRoute} from '@react-navigation/native';
import isEqual from 'fast-deep-equal';
import {useState} from 'react';
import {View} from 'react-native';
import {useStore} from 'react-redux';

import {useFocusAnalytics} from '@/core/analytics/useFocusAnalytics';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {ViewerPager} from '@/features/common/components/ViewerPager';
import {useViewerHeader} from '@/features/common/useViewerHeader';
import {selGalleryPosts, selGalleryPostWithId, selIsReported} from '@/state/appNetworking/appNetworkingSelectors';
import {useAppSelector} from '@/state/hooks';
import {type RootState} from '@/state/store';
import {AccessDenied} from '@/ui/lists/AccessDenied';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {GalleryPost} from './components/GalleryPost';
import {showMoreActions} from './postMoreActions';

/** The photos of a gallery on the whole screen, one to a page. */
export function GalleryDetail() {
  useFocusAnalytics('gallery');
  const {tapIndex, apptabid} = useRoute<ScreenRoute<'GalleryDetail'>>().params;
  const store = useStore<RootState>();
  const {goBack} = useRootNavigation();
  // Holds what the pager last reported and is not corrected when photos disappear; place below
  // does that.
  const [currentIndex, setCurrentIndex] = useState(tapIndex);
  const [isZoomed, setZoomed] = useState(false);
  // A photo that somebody adds meanwhile must not push away the one that is looked at.
  const [opened] = useState(() => selGalleryPosts(store.getState(), {apptabid}).map(({id}) => id));
  // Photos that have left the store or were reported drop out. The filter builds a new array on
  // each run, so isEqual is needed to avoid a render after store changes that leave the ids alone.
  const ids = useAppSelector(
    state =>
      opened.filter(id => selGalleryPostWithId(state, {id}) && !selIsReported(state, {type: 'gallery_post', id})),
    isEqual,
  );
  // Keeps the position within the list. If the last of five photos is reported while it shows,
  // currentIndex is still 4, but place becomes min(4, 3) = 3 and the header reads 4/4. For an
  // empty list place is 0, where there is no id, so the menu does not open.
  const place = Math.min(currentIndex, Math.max(0, ids.length - 1));
  useViewerHeader(`${ids.length ? place + 1 : tapIndex + 1}/${ids.length}`, () => {
    if (ids[place]) showMoreActions({type: 'gallery', postid: ids[place]});
  });

  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.blackNoChange)]}>
      <ViewerPager firstPage={tapIndex} current={place} isZoomed={isZoomed} onPageChange={setCurrentIndex}>
        {ids.map(id => (
          <GalleryPost key={id} id={id} onDismiss={goBack} onZoomChange={setZoomed} />
        ))}
      </ViewerPager>
      <AccessDenied menu="gallery" tabid={apptabid} />
    </View>
  );
}
