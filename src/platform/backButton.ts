import {type BackButtonModule} from './backButton.types';

export declare const onBackPress: BackButtonModule['onBackPress'];
export declare const leaveApp: BackButtonModule['leaveApp'];
