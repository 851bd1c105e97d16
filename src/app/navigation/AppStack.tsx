import {type ParamListBase} from '@react-navigation/native';
import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {type ComponentType, useContext} from 'react';

import {ThemeContext} from '@/core/theme/ThemeContext';
import {moveScreen} from '@/platform/screenMotion';
import {type Look, type Looks, optionsOf} from './headers';
import {screenOf} from './screenOf';

const Stack = createNativeStackNavigator<ParamListBase>();

type AppStackProps<List> = {
  /** The first is the one that shows at the start. */
  screens: {[Name in keyof List]?: () => ComponentType};
  looks: Looks<List>;
};

/** One stack of screens, each with the header that it begins with. */
export function AppStack<List>({screens, looks}: AppStackProps<List>) {
  // Headers are built anew with the colours.
  useContext(ThemeContext);
  return (
    <Stack.Navigator screenLayout={moveScreen}>
      {Object.entries(screens as Record<string, () => ComponentType>).map(([name, getComponent]) => (
        <Stack.Screen
          key={name}
          name={name}
          getComponent={() => screenOf(getComponent())}
          options={({route}) => optionsOf(looks[name as keyof List] as Look<object>, route.params)}
        />
      ))}
    </Stack.Navigator>
  );
}
