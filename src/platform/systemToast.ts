import {type SystemToastModule} from './systemToast.types';

export declare const showSystemToast: SystemToastModule['showSystemToast'];
