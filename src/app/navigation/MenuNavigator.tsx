import {createDrawerNavigator, type DrawerNavigationOptions} from '@react-navigation/drawer';
import {type ParamListBase} from '@react-navigation/native';
import {useContext} from 'react';

import {APP_CONFIGS} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {type MenuParams, type MenuScreens} from '@/core/navigation/routes';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {Boundary} from '@/core/ui/Boundary';
import {besideMenu} from '@/platform/layoutDirection';
import {holdScreen} from '@/platform/screenMotion';
import {selMenuTabs} from '@/state/appEvent/appEventSelectors';
import {useAppSelector} from '@/state/hooks';
import {type HeaderRecord, navBarWithProps} from '@/ui/header/navBarWithProps';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {menuScreenOf} from '@/ui/navigation/menuTarget';
import {FailedScreen} from './FailedScreen';
import {MenuPanel} from './MenuPanel';
import {screenOf} from './screenOf';
import {menuScreens} from './screens';

const Drawer = createDrawerNavigator<ParamListBase>();

const withoutSearch = {right: NavButtonType.None};

/** How the headers differ from the usual one: the menu button, the tab's name and the search. */
const headers: {[Name in keyof MenuScreens]?: () => HeaderRecord} = {
  EventGuide: () => withoutSearch,
  Survey: () => withoutSearch,
  Maps: () => withoutSearch,
  Messages: () => ({text: LanguageText.dynamic.kMessagesText, right: NavButtonType.QR}),
  Itinerary: () => ({text: LanguageText.dynamic.kMyItinerary, ...withoutSearch}),
};

function optionsOf(name: string, params: Partial<MenuParams> = {}): DrawerNavigationOptions {
  return {
    headerTransparent: name === 'Overview',
    header: navBarWithProps({
      left: NavButtonType.Menu,
      text: params.title,
      right: NavButtonType.Search,
      ...headers[name as keyof MenuScreens]?.(),
    }),
  };
}

/** The event's menu with its screens: in a wide window it stays beside them, else they slide aside for it. */
export function MenuNavigator() {
  const {landscape} = useContext(ThemeContext);
  const tabs = useAppSelector(selMenuTabs);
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
        const [kind] = name.split('/') as [keyof typeof menuScreens];
        const getComponent = menuScreens[kind];
        return (
          getComponent && (
            <Drawer.Screen
              key={name}
              name={name}
              getComponent={() => screenOf(getComponent())}
              // Another tab begins anew.
              getId={name === 'Overview' ? undefined : ({params}) => (params as MenuParams | undefined)?.navId}
              options={({route}) => optionsOf(kind, route.params)}
            />
          )
        );
      })}
    </Drawer.Navigator>
  );
}
