import {addEventListener} from '@react-native-community/netinfo';

import {type ConnectivityModule} from './connectivity.types';

export const onConnectivityChange: ConnectivityModule['onConnectivityChange'] = listener =>
  addEventListener(({isConnected, isInternetReachable}) =>
    listener({isConnected: isConnected ?? false, isInternetReachable}),
  );
