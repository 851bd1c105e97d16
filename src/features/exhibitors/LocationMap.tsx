/*
 * Shows one place on a map that is drawn as a web page. The route's values are first turned into a
 * plain place with texts in the current language and numeric coordinates; the page, the header's
 * title, the sharing and the map app all work from that one object. A message from the page is the
 * signal to open the map app.
 */
import {useRoute} from '@react-navigation/native';
import {useContext, useMemo} from 'react';
import {View} from 'react-native';

import {useFocusAnalytics} from '@/core/analytics/useFocusAnalytics';
import {Common} from '@/core/common/Common';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {AccessDenied} from '@/ui/lists/AccessDenied';
import {TextPage} from '@/ui/web/TextPage';
import {actionOpenMap, type Place, shareDirections} from './directions';
import {placePage} from './placePage';

/** A place of the event on a map, from where a map app of the phone leads there. */
export function LocationMap() {
  const {isDarkMode} = useContext(ThemeContext);
  const {title, latitude, longitude, address} = useRoute<ScreenRoute<'LocationMap'>>().params;
  // Text such as '48.1' becomes the number 48.1. Missing or unreadable text gives NaN or 0, and
  // both end as 0, so the page is never built with NaN. The memo keeps the same object until one
  // of the route's values changes.
  const place = useMemo(
    (): Place => ({
      title: Common.parseCurrentLanguageContent(title),
      address: Common.parseCurrentLanguageContent(address),
      // Organisers' forms send them as text.
      latitude: Number(latitude) || 0,
      longitude: Number(longitude) || 0,
    }),
    [title, latitude, longitude, address],
  );
  useFocusAnalytics('maps_location');
  useHeader({
    text: place.title,
    right: NavButtonType.Share,
    actions: {[NavButtonType.Share]: () => shareDirections(place)},
  });

  // The page answers false to each navigation it is asked about. What a message contains is not
  // looked at: any message opens the place in the map app.
  return (
    <View style={CommonStyles.flexOne}>
      <TextPage
        source={{html: placePage(place, isDarkMode)}}
        accessibilityLabel={place.title}
        onNavigate={() => false}
        onMessage={() => void actionOpenMap(place)}
        style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey100)]}
      />
      <AccessDenied menu="maps" />
    </View>
  );
}
