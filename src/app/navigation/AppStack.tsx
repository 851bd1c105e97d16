import {type ParamListBase} from '@react-navigation/native';
import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {useContext} from 'react';

import {ThemeContext} from '@/core/theme/ThemeContext';
import {moveScreen} from '@/platform/screenMotion';
import {headerOf, type ScreenTable} from './screen';
import {screenOf} from './screenOf';

const Stack = createNativeStackNavigator<ParamListBase>();

/** One stack of screens, each with the header that it begins with. The first is the one that shows at the start. */
export function AppStack({screens}: {screens: ScreenTable}) {
  // Headers are built anew with the colours.
  useContext(ThemeContext);
  return (
    <Stack.Navigator screenLayout={moveScreen}>
      {Object.entries(screens).map(([name, {load, look}]) => (
        <Stack.Screen
          key={name}
          name={name}
          getComponent={() => screenOf(load())}
          options={({route}) => ({header: headerOf(look, route.params), ...look.options})}
        />
      ))}
    </Stack.Navigator>
  );
}
