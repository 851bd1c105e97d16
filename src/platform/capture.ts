import {type CaptureModule} from './capture.types';

export declare const captureView: CaptureModule['captureView'];
