import {type DrawerContentComponentProps, useDrawerStatus} from '@react-navigation/drawer';
import {useContext} from 'react';

import {DrawerMenu} from '@/app/menu/DrawerMenu';
import {useBackPress} from '@/core/navigation/useBackPress';
import {ThemeContext} from '@/core/theme/ThemeContext';

/** The side menu. The back key closes it, unless it stays open beside the screens. */
export function MenuPanel(props: DrawerContentComponentProps) {
  const {landscape} = useContext(ThemeContext);
  const isOver = useDrawerStatus() === 'open' && !landscape;
  useBackPress(() => {
    props.navigation.closeDrawer();
    return true;
  }, isOver);

  return <DrawerMenu {...props} />;
}
