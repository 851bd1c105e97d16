import {DrawerStatusContext} from '@react-navigation/drawer';
import {useContext} from 'react';
import {useWindowDimensions} from 'react-native';

import {selWindowWidth} from '@/state/appSettings/appSettingsSelectors';
import {useAppSelector} from '@/state/hooks';

/** How wide the screen is: in a wide window the menu stays beside its own screens, while others cover both. */
export function useScreenWidth(): number {
  const isMenuScreen = useContext(DrawerStatusContext) !== undefined;
  const besideMenu = useAppSelector(selWindowWidth);
  const {width} = useWindowDimensions();
  return isMenuScreen ? besideMenu : width;
}
