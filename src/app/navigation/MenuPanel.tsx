/*
 * Wraps the menu's content and ties the drawer's state to focus and the back key. Both depend on
 * whether the menu lies over the screens or beside them.
 */
import {type DrawerContentComponentProps, useDrawerStatus} from '@react-navigation/drawer';
import {useContext, useRef} from 'react';
import {View} from 'react-native';

import {DrawerMenu} from '@/app/menu/DrawerMenu';
import {useBackPress} from '@/core/navigation/useBackPress';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {useDialogFocus} from '@/platform/focus';

/** The side menu. The back key closes it, unless it stays open beside the screens. */
export function MenuPanel(props: DrawerContentComponentProps) {
  const {landscape} = useContext(ThemeContext);
  // In landscape the drawer is permanent, so its status alone does not mean that it covers
  // anything.
  const isOver = useDrawerStatus() === 'open' && !landscape;
  const panel = useRef<View>(null);
  useDialogFocus(panel, landscape ? 'beside' : isOver ? 'open' : 'closed');
  useBackPress(() => {
    props.navigation.closeDrawer();
    return true;
  }, isOver);

  return (
    <View ref={panel} style={CommonStyles.flexOne}>
      <DrawerMenu {...props} />
    </View>
  );
}
