import {addEventListener, configure} from '@react-native-community/netinfo';

import {buildValue} from './buildConfig';
import {type ConnectivityModule} from './connectivity.types';

let isProbeSet = false;

/**
 * Android asks an address of its own whether the internet can be reached. Where a venue or a country blocks that one,
 * the build names another, which must answer with the status 200.
 */
function setProbe(): void {
  const reachabilityUrl = buildValue('REACHABILITY_URL');
  if (isProbeSet || !reachabilityUrl) return;
  isProbeSet = true;
  configure({
    useNativeReachability: false,
    reachabilityUrl,
    reachabilityMethod: 'GET',
    reachabilityTest: async ({status}) => status === 200,
  });
}

export const onConnectivityChange: ConnectivityModule['onConnectivityChange'] = listener => {
  setProbe();
  let known = '';
  return addEventListener(({type, isConnected, isInternetReachable}) => {
    // At the start the library says the same several times, and each report has the whole event checked.
    const news = [type, isConnected, isInternetReachable].join();
    if (news === known) return;
    known = news;
    listener({isConnected: isConnected ?? false, isInternetReachable});
  });
};
