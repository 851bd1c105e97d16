/*
 * Shows a floor plan that can be pressed, with a popover for the place that was touched. The map
 * hook owns the state: the measured area, the plan's size, the shapes, the marked place and the
 * open popover. The outer view reports its layout to the hook, a press on the plan opens the
 * popover, and a tap inside that closes it and leads on to the linked item. Sharing and searching
 * sit in the header.
 */
import {View} from 'react-native';

import {useFocusAnalytics} from '@/core/analytics/useFocusAnalytics';
import {Common} from '@/core/common/Common';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {shareText} from '@/platform/share';
import {selMenuUserAccess} from '@/state/appEvent/appEventSelectors';
import {useAppSelector} from '@/state/hooks';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {AccessDenied} from '@/ui/lists/AccessDenied';
import {Popover} from '@/ui/popups/Popover';
import {InteractivePlan} from './components/InteractivePlan';
import {MapBoothPopup} from './components/MapBoothPopup';
import {useInteractiveMap} from './useInteractiveMap';

/** A floor plan: what is touched tells who stands there. */
export function InteractiveMap() {
  useFocusAnalytics('maps_interactive');
  // Keys reach the plan only while this screen has the focus and no popover is open.
  const hasFocus = useScreenFocus();
  const isAllowed = useAppSelector(state => Boolean(selMenuUserAccess(state, {menu: 'maps'})));
  const {map, plan, area, size, shapes, marked, popover, hasLocations, openSearch, openLinkedItem, ...actions} =
    useInteractiveMap();
  const {mapname, mapfilepath} = map;

  // A plan without a file path resolves to no source, and then the name is shared with an empty
  // address text.
  const share = () =>
    void shareText(Common.parseCurrentLanguageContent(mapname), NetworkAPI.getFilePath(mapfilepath)?.uri ?? '');
  // The search button is there only when the map has locations to search.
  useHeader({
    text: mapname,
    secondRight: NavButtonType.Share,
    right: hasLocations ? NavButtonType.Search : undefined,
    actions: {[NavButtonType.Share]: share, [NavButtonType.Search]: openSearch},
  });

  // This return has to stay below the hooks, because React needs them to run in the same order on
  // each render.
  if (!isAllowed) return <AccessDenied menu="maps" />;
  // The plan is drawn once its own size is known and the area has been measured. The area is part
  // of the key, so turning a phone from 400 by 700 to 700 by 400 mounts a fresh plan instead of
  // keeping a position that was worked out for the old area.
  return (
    <View
      style={[CommonStyles.flexOne, CommonStyles.hideOverflow, BackgroundColor(SKColors.grey50)]}
      onLayout={actions.measureArea}
    >
      {size && area.width > 0 && (
        <InteractivePlan
          key={`${map.interactivemapid} ${area.width} ${area.height}`}
          ref={plan}
          area={area}
          plan={size}
          picture={mapfilepath}
          shapes={shapes}
          marked={marked}
          hasKeys={hasFocus && !popover}
          onPress={actions.showPopover}
        />
      )}
      {popover && (
        <Popover isVisible from={popover.from} color={SKColors.grey50} onClose={actions.closePopover}>
          <MapBoothPopup
            item={popover.location}
            onCellTap={item => {
              // Closed first, so that the popover is not left open over the map when the user
              // comes back.
              actions.closePopover();
              openLinkedItem(item);
            }}
          />
        </Popover>
      )}
    </View>
  );
}
