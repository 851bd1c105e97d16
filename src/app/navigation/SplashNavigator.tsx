import {useContext} from 'react';

import {LaterPartsContext} from '@/app/LaterPartsContext';
import {Splash} from '@/features/entry/Splash';
import {useAppSelector} from '@/state/hooks';
import {AppStack} from './AppStack';
import {screen} from './screen';
import {ScreenContainer} from './ScreenContainer';

/** The build's own event can ask for sign-in before the code for it is there. */
function Common() {
  const parts = useContext(LaterPartsContext);
  return parts && <parts.CommonNavigator />;
}

const screens = {
  Splash: screen(() => Splash, {options: {headerShown: false}}),
  Common: screen(() => Common, {options: {headerShown: false, animation: 'fade'}}),
};

/** Shows while the app or an event starts. */
export function SplashNavigator() {
  const insideEvent = useAppSelector(state => state.appEvent.insideEvent);
  // No screen opens over an event's splash, and the first frame comes sooner without a stack for one.
  if (insideEvent) return <Splash />;
  return (
    <ScreenContainer>
      <AppStack screens={screens} />
    </ScreenContainer>
  );
}
