import {type ShareModule} from './share.types';

export declare const shareFile: ShareModule['shareFile'];
export declare const shareText: ShareModule['shareText'];
