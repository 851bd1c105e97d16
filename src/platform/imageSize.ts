import {type ImageSizeModule} from './imageSize.types';

export declare const getImageSize: ImageSizeModule['getImageSize'];
