/*
 * Hands the app the link that started it, and passes on links that arrive while it runs. After a
 * restart the first counts as taken and comes back undefined.
 */
import {Linking} from 'react-native';

import {type DeepLinksModule} from './deepLinks.types';
import {isRestart, noteTakenLink} from './restart';

export const launchLink: DeepLinksModule['launchLink'] = async () => {
  noteTakenLink();
  return isRestart ? undefined : ((await Linking.getInitialURL()) ?? undefined);
};

export const onLink: DeepLinksModule['onLink'] = listener => {
  const subscription = Linking.addEventListener('url', listener);
  return () => subscription.remove();
};
