import {type ConnectivityModule} from './connectivity.types';

export declare const onConnectivityChange: ConnectivityModule['onConnectivityChange'];
