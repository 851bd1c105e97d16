/*
 * Shows a single photo by its id and loads the gallery that it belongs to. The photo may not be in
 * the store yet when the screen opens, so the page renders at once and the fetch fills it in.
 */
import {useRoute} from '@react-navigation/native';
import {useEffect} from 'react';
import {View} from 'react-native';

import {useFocusAnalytics} from '@/core/analytics/useFocusAnalytics';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {useViewerHeader} from '@/features/common/useViewerHeader';
import {selGalleryPostWithId} from '@/state/appNetworking/appNetworkingSelectors';
import {fetchGallery} from '@/state/appNetworking/appNetworkingThunks';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {AccessDenied} from '@/ui/lists/AccessDenied';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {GalleryPost} from './components/GalleryPost';
import {showMoreActions} from './postMoreActions';

/** One photo of a gallery, which a notification is about. */
export function SingleGallery() {
  const {id, apptabid} = useRoute<ScreenRoute<'SingleGallery'>>().params;
  useFocusAnalytics('gallery', id);
  const dispatch = useAppDispatch();
  const {goBack} = useRootNavigation();
  // Reduced to a boolean, so this screen renders again when the photo arrives or goes, not when
  // its record changes.
  const isThere = useAppSelector(state => !!selGalleryPostWithId(state, {id}));
  // The void makes the effect return nothing, since React would take a returned value for a
  // cleanup function.
  useEffect(() => void dispatch(fetchGallery({apptabid})), [apptabid, dispatch]);
  // Until the photo is in the store, the menu button does nothing.
  useViewerHeader('1', () => {
    if (isThere) showMoreActions({type: 'gallery', postid: id});
  });

  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.blackNoChange)]}>
      <GalleryPost key={id} id={id} onDismiss={goBack} />
      <AccessDenied menu="gallery" tabid={apptabid} />
    </View>
  );
}
