/*
 * Builds the event's drawer from two sources: the fixed table of menu screens and the tabs that
 * the event has. Each name leads to a table row, which supplies the component and the header. The
 * menu sits in a boundary of its own, so an error while drawing it leaves the screens standing.
 */
import {createDrawerNavigator} from '@react-navigation/drawer';
import {type ParamListBase} from '@react-navigation/native';
import {useContext} from 'react';

import {APP_CONFIGS} from '@/core/constants/appConstants';
import {type MenuParams} from '@/core/navigation/routes';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {Boundary} from '@/core/ui/Boundary';
import {besideMenu} from '@/platform/layoutDirection';
import {holdScreen} from '@/platform/screenMotion';
import {selMenuTabs} from '@/state/appEvent/appEventSelectors';
import {useAppSelector} from '@/state/hooks';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {menuScreenOf} from '@/ui/navigation/menuTarget';
import {FailedScreen} from './FailedScreen';
import {MenuPanel} from './MenuPanel';
import {menuScreens} from './menuScreens';
import {headerOf} from './screen';
import {screenOf} from './screenOf';

const Drawer = createDrawerNavigator<ParamListBase>();

/** The menu button, the tab's name and the search, where a screen has nothing else. */
const usual = {text: ({title}: MenuParams) => title, left: NavButtonType.Menu, right: NavButtonType.Search};

/** The event's menu with its screens: in a wide window it stays beside them, else they slide aside for it. */
export function MenuNavigator() {
  const {landscape} = useContext(ThemeContext);
  const tabs = useAppSelector(selMenuTabs);
  // Several tabs can lead to the same name, and a navigator refuses two screens of one name, hence
  // the Set. The table's names go in first, which makes Overview the screen that the drawer starts
  // on.
  const names = new Set([...Object.keys(menuScreens), ...tabs.map(tab => menuScreenOf(tab, tabs))]);
  return (
    <Drawer.Navigator
      backBehavior="none"
      screenLayout={holdScreen}
      drawerContent={props => (
        <Boundary name="The menu" fallback={tryAgain => <FailedScreen onRetry={tryAgain} />}>
          <MenuPanel {...props} />
        </Boundary>
      )}
      screenOptions={{
        drawerType: landscape ? 'permanent' : 'slide',
        drawerPosition: landscape ? besideMenu : undefined,
        drawerStyle: {width: APP_CONFIGS.sideMenuWidth, borderLeftWidth: 0, borderRightWidth: 0},
        overlayColor: 'transparent',
        swipeEdgeWidth: 0,
      }}
    >
      {[...names].map(name => {
        // The part before the first slash picks the row: "Schedule/12" gives "Schedule", and a
        // plain "Maps" gives itself. Screens of the same kind thus share one loader and one look.
        const [kind] = name.split('/') as [keyof typeof menuScreens];
        const entry = menuScreens[kind];
        // A name whose kind has no row in the table gets no screen.
        return (
          entry && (
            <Drawer.Screen
              key={name}
              name={name}
              getComponent={() => screenOf(entry.load())}
              // Another tab begins anew.
              getId={name === 'Overview' ? undefined : ({params}) => (params as MenuParams | undefined)?.navId}
              options={({route}) => ({
                headerTransparent: name === 'Overview',
                header: headerOf({...usual, ...entry.look}, route.params),
              })}
            />
          )
        );
      })}
    </Drawer.Navigator>
  );
}
