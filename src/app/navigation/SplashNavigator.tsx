import {useContext} from 'react';

import {LaterPartsContext} from '@/app/LaterPartsContext';
import {Splash} from '@/features/entry/Splash';
import {AppStack} from './AppStack';
import {splashLooks} from './headers';

/** The build's own event can ask for sign-in before the code for it is there. */
function Common() {
  const parts = useContext(LaterPartsContext);
  return parts && <parts.CommonNavigator />;
}

const screens = {Splash: () => Splash, Common: () => Common};

/** Shows while the app or an event starts. */
export function SplashNavigator() {
  return <AppStack screens={screens} looks={splashLooks} />;
}
