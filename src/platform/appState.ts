import {type AppStateModule} from './appState.types';

export declare const currentAppState: AppStateModule['currentAppState'];
export declare const onAppStateChange: AppStateModule['onAppStateChange'];
